import type { TypedDocumentNode } from "@apollo/client";
import { type DefinitionNode, type DocumentNode, parse } from "graphql";
import type { Documents } from "~/generated/api";

/**
 * A GraphQL document with the fragments that it embeds. The constant bears the document's name in upper snake case,
 * and the type argument repeats it: `npm run types` checks both against the API contract and writes the types
 * from which Apollo's hooks infer everything else.
 */
export function gql<Name extends keyof Documents>(
  text: TemplateStringsArray,
  ...fragments: TypedDocumentNode<unknown, never>[]
): Documents[Name] {
  const own = parse(text.join(""), { noLocation: true }).definitions;
  // Two fragments may embed the same third one; a document may hold it only once.
  const definitions = new Set<DefinitionNode>([...own, ...fragments.flatMap((fragment) => fragment.definitions)]);
  return { kind: "Document", definitions: [...definitions] } as DocumentNode as Documents[Name];
}
