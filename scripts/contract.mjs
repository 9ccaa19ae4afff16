// Checks every GraphQL document of the app against the API contract (sandbox/*/*.graphql)
// and writes their types to generated/api.ts, the contract's values to generated/contract.ts.
// Runs before start, type check and tests.
import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { GraphQLError } from "graphql";
import { readContract, readDocuments } from "./contract/read.mjs";
import { typesOf } from "./contract/types.mjs";
import { valuesOf } from "./contract/values.mjs";

try {
  const schema = readContract();
  const { documents, problems } = readDocuments(schema);
  if (problems.length) fail(problems.join("\n\n"));
  writeWhenChanged("generated/api.ts", typesOf(schema, documents));
  writeWhenChanged("generated/contract.ts", valuesOf(schema, documents));
} catch (error) {
  // A GraphQL error prints the place in the file; its stack says nothing.
  fail(error instanceof GraphQLError ? error.toString() : error.stack);
}

function fail(message) {
  console.error(message);
  process.exit(1);
}

/** An unchanged file keeps its time, so that a running development server doesn't reload for nothing. */
function writeWhenChanged(file, text) {
  mkdirSync("generated", { recursive: true });
  let before = "";
  try {
    before = readFileSync(file, "utf8");
  } catch {}
  if (text !== before) writeFileSync(file, text);
}
