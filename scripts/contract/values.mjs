// Writes what the app needs of the contract while it runs: the enums' values and what its cache must know of types.
import * as g from "graphql";

/** Objects that no other query can write over: roots, answers to mutations, and what only lists hold. */
const isNeverShared = ({ name }) => /(Edge|Payload)$|^(Query|Mutation)$/.test(name);

function enumMembers(type) {
  const { name, description } = type;
  const values = type.getValues().map(({ name }) => `"${name}"`);
  return [
    ...(description ? [`/** ${description} */`] : []),
    `export const ${name} = members(${values.join(", ")});`,
    `export type ${name} = keyof typeof ${name};`,
  ].join("\n");
}

/** The names under which documents ask for numbers. */
function numbersIn(schema, documents) {
  const types = new g.TypeInfo(schema);
  const names = new Set();
  const note = ({ name, alias = name }) =>
    void (/^(Int|Float)$/.test(g.getNamedType(types.getType())) && names.add(alias.value));
  for (const { ast } of documents) g.visit(ast, g.visitWithTypeInfo(types, { Field: note }));
  return [...names].sort();
}

export function valuesOf(schema, documents) {
  const types = Object.values(schema.getTypeMap()).filter(({ name }) => !name.startsWith("__"));
  const withoutId = types.filter((type) => g.isObjectType(type) && !type.getFields().id && !isNeverShared(type));
  const possibleTypes = types
    .filter(g.isAbstractType)
    .map((type) => [type.name, schema.getPossibleTypes(type).map(({ name }) => name)]);
  return [
    "// Written by scripts/contract.mjs from the API contract.",
    `import { members } from "~/app/core/members";`,
    "",
    ...types.filter(g.isEnumType).map(enumMembers),
    "",
    "/** Objects without an id, of which each query may read other fields. */",
    `export const typesWithoutId = ${JSON.stringify(withoutId.map(({ name }) => name))};`,
    "",
    "/** The fields of answers that hold numbers. */",
    `export const numberFields = ${JSON.stringify(numbersIn(schema, documents))};`,
    "",
    "/** What a fragment on an interface or a union can meet. */",
    `export const possibleTypes = ${JSON.stringify(Object.fromEntries(possibleTypes))};`,
    "",
  ].join("\n");
}
