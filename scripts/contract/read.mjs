// Finds the API contract and the app's GraphQL documents.
import { readdirSync, readFileSync } from "node:fs";
import * as g from "graphql";

const folders = ["app", "authentication", "zathen"];

function filesIn(folder, ending) {
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && ending.test(entry.name))
    .map((entry) => `${entry.parentPath}/${entry.name}`)
    .sort();
}

/** The schema that all `sandbox/<feature>/*.graphql` files make together. */
export function readContract() {
  const sources = filesIn("sandbox", /\.graphql$/).map((file) => new g.Source(readFileSync(file, "utf8"), file));
  return g.buildASTSchema(g.concatAST(sources.map((source) => g.parse(source))));
}

/** `YourTransactionsQuery` is held in the constant `YOUR_TRANSACTIONS_QUERY`. */
const constantOf = (name) =>
  name
    .replace(/([a-z0-9])([A-Z])/g, "$1_$2")
    .replace(/([A-Z])([A-Z][a-z])/g, "$1_$2")
    .toUpperCase();

/** All documents written with the `gql` tag, and what is wrong with them. */
export function readDocuments(schema) {
  const documents = [];
  const problems = [];
  const existing = folders.filter((folder) => readdirSync(".").includes(folder));
  for (const file of existing.flatMap((folder) => filesIn(folder, /\.tsx?$/))) {
    const code = readFileSync(file, "utf8");
    for (const match of code.matchAll(/const (\w+) =\s*gql(?:<"(\w+)">)?`([^`]*)`/g)) {
      documents.push(readDocument(file, code.slice(0, match.index).split("\n").length, match, problems));
    }
  }
  checkEmbeddedFragments(documents, problems);
  checkPageSizes(documents, problems);
  const all = g.concatAST(documents.map(({ ast }) => ast));
  const rules = g.specifiedRules.filter((rule) => rule !== g.NoUnusedFragmentsRule);
  problems.push(...g.validate(schema, all, rules).map(String));
  return { documents, problems };
}

function readDocument(file, line, [, constant, typed, text], problems) {
  const source = new g.Source(text.replace(/\$\{\w+\}/g, ""), file, { line, column: 1 });
  const ast = g.parse(source);
  const definition = ast.definitions[0];
  const name = definition.name.value;
  if (ast.definitions.length > 1) problems.push(`${file}:${line}: one definition for each document`);
  if (typed !== name) problems.push(`${file}:${line}: write ${constant} = gql<"${name}">`);
  return {
    name,
    constant,
    definition,
    ast,
    place: `${file}:${line}`,
    embedded: [...text.matchAll(/\$\{(\w+)\}/g)].map((match) => match[1]),
  };
}

/** A document that spreads a fragment without embedding its constant fails only on the server; here it fails at once. */
function checkEmbeddedFragments(documents, problems) {
  const constants = new Map(documents.map(({ name, constant }) => [name, constant]));
  for (const { constant, ast, place, embedded } of documents) {
    const spread = new Set();
    g.visit(ast, {
      FragmentSpread: ({ name }) => void spread.add(constants.get(name.value) ?? constantOf(name.value)),
    });
    for (const fragment of spread) {
      if (!embedded.includes(fragment))
        problems.push(`${place}: ${constant} spreads a fragment and lacks \${${fragment}}`);
    }
    for (const fragment of embedded) {
      if (!spread.has(fragment)) problems.push(`${place}: ${constant} embeds \${${fragment}} and does not use it`);
    }
  }
}

/** A list is loaded anew with as many rows as it has, so that the number has to be a variable. */
function checkPageSizes(documents, problems) {
  for (const { constant, ast, place } of documents) {
    g.visit(ast, {
      Field({ name, arguments: given }) {
        const kindOf = (argument) => given.find(({ name }) => name.value === argument)?.value.kind;
        if (kindOf("after") === "Variable" && kindOf("first") !== "Variable")
          problems.push(`${place}: ${constant} asks for pages of ${name.value} and needs first: $first`);
      },
    });
  }
}
