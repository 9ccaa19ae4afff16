// Writes TypeScript types for the contract's types and for what each document reads.
import * as g from "graphql";

const scalars = {
  ID: "string",
  String: "string",
  Int: "number",
  Float: "number",
  Boolean: "boolean",
  UnixTime: "number",
};
/**
 * A scalar that isn't listed above counts as a string. An enum keeps its name, which
 * `contractTypes` declares in the same generated file.
 */
const leafType = (type) => (g.isScalarType(type) ? (scalars[type.name] ?? "string") : type.name);

/** The TypeScript type of a GraphQL type; `named` says what stands for the innermost one. */
function typeOf(type, named) {
  // GraphQL allows null wherever there is no `!`, so that `[Int]` becomes `Array<number | null> |
  // null` and `[Int!]!` becomes `Array<number>`.
  return g.isNonNullType(type) ? present(type.ofType, named) : `${present(type, named)} | null`;
}

/**
 * Items go back through `typeOf`, since they have a `!` of their own, apart from the list's.
 */
function present(type, named) {
  return g.isListType(type) ? `Array<${typeOf(type.ofType, named)}>` : named(type);
}

/**
 * A default makes even a required value optional for the caller: `Int! = 20` may be left out, but
 * may not be null.
 */
const isOptional = ({ type, defaultValue }) => !g.isNonNullType(type) || defaultValue !== undefined;

/**
 * Serves variables, input objects and arguments alike, as all three have a name, a type and a
 * default. `first: Int` becomes `first?: number | null`.
 */
function inputType(fields) {
  return `{ ${fields.map((field) => `${field.name}${isOptional(field) ? "?" : ""}: ${typeOf(field.type, leafType)}`).join("; ")} }`;
}

export function typesOf(schema, documents) {
  // Gathered from all documents beforehand, so that a spread finds its fragment in whichever file
  // it stands.
  const fragments = new Map(
    documents
      .filter(({ definition }) => definition.kind === "FragmentDefinition")
      .map(({ name, definition }) => [name, definition]),
  );
  return [
    "// Written by scripts/contract.mjs from the API contract and the app's documents.",
    `import type { TypedDocumentNode } from "@apollo/client";`,
    "",
    ...documentTypes(schema, documents, fragments),
    ...contractTypes(schema),
    "",
  ].join("\n");
}

function documentTypes(schema, documents, fragments) {
  const results = [];
  const members = [];
  for (const { name, definition } of documents) {
    const { operation, typeCondition, variableDefinitions = [], selectionSet } = definition;
    // An operation reads from a root type, a fragment from the type after its `on`.
    const type = operation ? schema.getRootType(operation) : schema.getType(typeCondition.name.value);
    const variables = variableDefinitions.map(({ variable, type, defaultValue }) => ({
      name: variable.name.value,
      type: g.typeFromAST(schema, type),
      defaultValue,
    }));
    results.push(`export type ${name} = ${selectedType(schema, fragments, type, [selectionSet])};`);
    members.push(
      `  ${name}: TypedDocumentNode<${name}, ${variables.length ? inputType(variables) : "Record<string, never>"}>;`,
    );
  }
  return [...results, "/** Every document of the app by its name. */", "export interface Documents {", ...members, "}"];
}

/**
 * What selections read from a type. Where they read more of some kinds of objects than of all, each of those is a variant
 * with its `__typename`, which the client always asks for. One variant stands for the rest, by the name "%other".
 */
function selectedType(schema, fragments, type, selectionSets) {
  const fieldsOf = (object) => collectFields(schema, fragments, object, selectionSets);
  const objects = g.isAbstractType(type) ? schema.getPossibleTypes(type) : [type];
  // For an interface or union, this counts only what is read from every kind of object; `... on
  // User` doesn't apply to the abstract type itself.
  const shared = fieldsOf(type).size;
  const isMixed = objects.some((object) => fieldsOf(object).size > shared);
  const variants = objects.map((object) => {
    const fields = fieldsOf(object);
    // With `{ id ... on User { email } }` on an interface, one field is shared and User has two.
    // User becomes a variant with `__typename: "User"`, and the others have only `id` and
    // "%other".
    const kind = isMixed && fields.size === shared ? "%other" : object.name;
    if (isMixed) fields.set("__typename", { name: "__typename" });
    const members = [...fields].map(([key, { name, optional, selectionSets }]) => {
      // An object's fields are read by the same rules one level down, from all its selections
      // together.
      const read = (named) =>
        g.isLeafType(named) ? leafType(named) : selectedType(schema, fragments, named, selectionSets);
      const value = name === "__typename" ? `"${kind}"` : typeOf(object.getFields()[name].type, read);
      return `${key}${optional ? "?" : ""}: ${value}`;
    });
    return members.length ? `{ ${members.join("; ")} }` : "{}";
  });
  // Variants with the same text fall into one, which is how all the "%other" ones become a single
  // variant.
  return [...new Set(variants)].join(" | ");
}

/** The fields that selections read from one kind of object, fragments included, merged by their keys. */
function collectFields(schema, fragments, object, selectionSets) {
  const fields = new Map();
  const collect = (selectionSet, conditional) => {
    for (const node of selectionSet.selections) {
      // A condition on a fragment reaches every field inside it, since it is handed down as
      // `conditional`.
      const optional = conditional || node.directives.some(({ name }) => ["include", "skip"].includes(name.value));
      if (node.kind === "Field") {
        const key = node.alias?.value ?? node.name.value;
        const before = fields.get(key) ?? { name: node.name.value, optional: true, selectionSets: [] };
        fields.set(key, {
          ...before,
          optional: before.optional && optional,
          selectionSets: node.selectionSet ? [...before.selectionSets, node.selectionSet] : before.selectionSets,
        });
      } else {
        const part = node.kind === "FragmentSpread" ? fragments.get(node.name.value) : node;
        const on = part.typeCondition ? schema.getType(part.typeCondition.name.value) : object;
        // A fragment counts when it is on this very type or on an interface or union that contains
        // it; others can't match the object.
        if (on === object || (g.isAbstractType(on) && schema.isSubType(on, object)))
          collect(part.selectionSet, optional);
      }
    }
  };
  for (const selectionSet of selectionSets) collect(selectionSet, false);
  return fields;
}

/** The contract's own types: enums and inputs for everybody, objects and arguments for the sandbox. */
function contractTypes(schema) {
  const declarations = [];
  const objects = [];
  const parameters = [];
  // Objects are named and not written out, so that types which refer to each other don't lead to
  // endless nesting. An interface or union becomes its possible objects, or `never` if there are
  // none.
  const heldType = (type) => {
    if (g.isLeafType(type)) return leafType(type);
    if (g.isObjectType(type)) return `Types["${type.name}"]`;
    return schema.getPossibleTypes(type).map(heldType).join(" | ") || "never";
  };
  for (const type of Object.values(schema.getTypeMap())) {
    // Names with two underscores belong to GraphQL's own introspection.
    if (type.name.startsWith("__")) continue;
    if (g.isEnumType(type)) {
      declarations.push(
        `export type ${type.name} = ${type
          .getValues()
          .map(({ name }) => `"${name}"`)
          .join(" | ")};`,
      );
    } else if (g.isInputObjectType(type)) {
      declarations.push(`export type ${type.name} = ${inputType(Object.values(type.getFields()))};`);
    } else if (g.isObjectType(type)) {
      // Each field may be missing here, whatever the contract says, so that the sandbox can hold
      // an object with only some of them.
      const fields = Object.values(type.getFields());
      objects.push(
        `  ${type.name}: { __typename?: "${type.name}"; ${fields.map(({ name, type }) => `${name}?: ${typeOf(type, heldType)}`).join("; ")} };`,
      );
      for (const { name, args } of fields) {
        if (args.length) parameters.push(`  "${type.name}.${name}": ${inputType(args)};`);
      }
    }
  }
  return [
    ...declarations,
    "/** Every object type of the contract, as the sandbox holds it. */",
    "export interface Types {",
    ...objects,
    "}",
    "/** The arguments of each field that takes some. */",
    "export interface Arguments {",
    ...parameters,
    "}",
  ];
}
