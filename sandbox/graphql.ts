/*
 * Answers GraphQL operations from the sandbox's store, with a schema and resolvers gathered from
 * the features. For each operation, time passes first, then the features settle, then the guards
 * may refuse, and only then does graphql run. One field resolver serves every field: it calls a
 * feature's resolver if there is one, and otherwise reads the property of the source. Mutations
 * run inside store.change and settle the features once more.
 */
import {
  buildSchema,
  type FieldNode,
  GraphQLError,
  type GraphQLFieldResolver,
  type GraphQLOutputType,
  graphql,
  isAbstractType,
  isEnumType,
  isListType,
  isNonNullType,
  isScalarType,
  parse,
  TypeInfo,
  visit,
  visitWithTypeInfo,
} from "graphql";
import { visibilityFor } from "./company/visibility";
import { type AsksOnlyFor, type Context, type Feature, features } from "./features";

const contract = import.meta.glob<string>("./*/*.graphql", { import: "default", eager: true });
const schema = buildSchema(Object.values(contract).join("\n"));

type Resolver = GraphQLFieldResolver<Record<string, unknown>, Context>;
const resolvers: { [type: string]: { [field: string]: Resolver } } = {};
for (const { fields = {} } of features()) {
  // Merged field by field, so that several features can add to Mutation. For the same field the
  // later feature wins.
  for (const [type, added] of Object.entries(fields)) resolvers[type] = { ...resolvers[type], ...(added as object) };
}

/**
 * Merged by whole type, unlike the resolvers: if two features list the same type, only the later
 * list remains.
 */
const plainFields: { [type: string]: readonly string[] } = Object.assign({}, ...features().map(({ plain }) => plain));

/**
 * Types without a list hide nothing. On the others, a field outside the list needs the entity to
 * be visible to the user.
 */
const isHidden: GraphQLFieldResolver<object, Context, unknown, boolean> = (entity, _, context, info) => {
  const plain = plainFields[info.parentType.name];
  return plain !== undefined && !plain.includes(info.fieldName) && !visibilityFor(context)(entity);
};

const fieldResolver: Resolver = (source, args, context, info) => {
  const resolver = resolvers[info.parentType.name]?.[info.fieldName];
  if (info.parentType.name === "Mutation") {
    // An unwritten mutation must not look like one that worked.
    if (!resolver) throw new GraphQLError(`The sandbox lacks the mutation ${info.fieldName}`);
    // What is meant for a company mustn't reach the one that somebody has switched to meanwhile.
    const { actingOnCompany = null } = args.input ?? {};
    if (actingOnCompany !== null && actingOnCompany !== context.user.company?.id) {
      throw new GraphQLError("not_authorized");
    }
    // Settling belongs to the same change and follows the resolver, which must have finished its
    // work when it returns: a promise would not be awaited here.
    return context.store.change(() => {
      const answer = resolver(source, args, context, info);
      settle(context.store, context.user);
      return answer;
    });
  }
  // A hidden field looks just like an unfilled one, and a non-null type doesn't make the operation
  // fail.
  if (isHidden(source, args, context, info)) return emptyValue(info.returnType);
  const value = resolver ? resolver(source, args, context, info) : source[info.fieldName];
  return value instanceof Promise ? value : (value ?? emptyValue(info.returnType));
};

const settle: NonNullable<Feature["settle"]> = (store, by) => {
  for (const feature of features()) feature.settle?.(store, by);
};

/** What a field yields that no seed fills. */
function emptyValue(type: GraphQLOutputType): unknown {
  if (!isNonNullType(type)) return null;
  const { ofType } = type;
  if (isListType(ofType)) return [];
  if (isEnumType(ofType)) return ofType.getValues()[0]?.value;
  // Int! yields 0 and Boolean! false. Scalars that the table lacks take the fallback.
  if (isScalarType(ofType)) return { Int: 0, Float: 0, Boolean: false }[ofType.name] ?? "";
  // The fields of an empty object come back through fieldResolver and are filled in the same way.
  // An abstract type must name a concrete one, or graphql can't tell which fields apply.
  return isAbstractType(ofType) ? { __typename: schema.getPossibleTypes(ofType)[0]?.name } : {};
}

/** Reads an operation's fields when a guard wants to know them, which is seldom. */
function fieldsAskedBy(query: string): AsksOnlyFor {
  return (fields) => {
    const types = new TypeInfo(schema);
    const asked = new Set<string>();
    // The void matters: visit takes a returned value as a replacement for the node, and add
    // returns the set.
    const note = ({ name }: FieldNode) => void asked.add(`${types.getParentType()?.name}.${name.value}`);
    visit(parse(query), visitWithTypeInfo(types, { Field: note }));
    // The whole document counts, fragments and unchosen operations included.
    return [...asked].every((field) => field.endsWith(".__typename") || fields.includes(field));
  };
}

type Operation = { query: string; variables?: Record<string, unknown>; operationName?: string };

export async function answerOperation({ query, variables, operationName }: Operation, context: Context) {
  for (const { passTime } of features()) passTime?.(context.store);
  settle(context.store, null);
  try {
    for (const { guard } of features()) guard?.(fieldsAskedBy(query), context);
  } catch (error) {
    // A guard's refusal, or a syntax error met while parsing for it, becomes an ordinary answer.
    // Other errors go on to the caller.
    if (error instanceof GraphQLError) return { data: null, errors: [error.toJSON()] };
    throw error;
  }
  // The root value is an empty object because fieldResolver reads properties of its source, even
  // at the top.
  return graphql({
    schema,
    source: query,
    variableValues: variables,
    operationName,
    rootValue: {},
    contextValue: context,
    fieldResolver,
  });
}
