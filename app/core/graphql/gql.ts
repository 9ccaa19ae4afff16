import type { TypedDocumentNode } from "@apollo/client";
import type { DefinitionNode, DocumentNode } from "graphql";
import type { Documents } from "~/generated/api";

type Parser = (text: string) => readonly DefinitionNode[];

let parse: Parser;

/** Whoever sends documents brings the parser too: the start of the app does without both. */
export function setParser(parser: Parser) {
  parse = parser;
}

/**
 * A GraphQL document with the fragments that it embeds. The constant bears the document's name in upper snake case,
 * and the type argument repeats it: `npm run types` checks both against the API contract and writes the types
 * from which Apollo's hooks infer everything else. Its text is parsed at the first use.
 */
export function gql<Name extends keyof Documents>(
  text: TemplateStringsArray,
  ...fragments: TypedDocumentNode<unknown, never>[]
): Documents[Name] {
  let definitions: DefinitionNode[] | undefined;
  const document = {
    kind: "Document",
    get definitions() {
      // Two fragments may embed the same third one; a document may hold it only once.
      definitions ??= [...new Set([...parse(text.join("")), ...fragments.flatMap((fragment) => fragment.definitions)])];
      return definitions;
    },
  };
  return document as DocumentNode as Documents[Name];
}
