import { CombinedGraphQLErrors } from "@apollo/client/errors";
import { type DocumentNode, Kind, type OperationDefinitionNode, visit } from "graphql";
import { isRefusal } from "~/authentication/graphql/graphQLErrors";

type Path = readonly (string | number)[];

const valueAt = (data: unknown, path: Path) =>
  path.reduce<unknown>((value, key) => (value as { [key: string | number]: unknown } | null | undefined)?.[key], data);

const isMissing = (value: unknown) => value == null || Number.isNaN(value);

/** Leads to all that is missing because the backend has failed: not because there is none, nor because it is refused. */
function lostParts(data: unknown, error: Error | undefined): string[] {
  if (!data || !CombinedGraphQLErrors.is(error)) return [];
  return error.errors.flatMap(({ message, path = [] }) => {
    if (isRefusal(message)) return [];
    // Where a field may not be null, what holds it is.
    const depth = path.findIndex((_, index) => isMissing(valueAt(data, path.slice(0, index + 1))));
    if (depth < 0) return [];
    // A list that has lost all its rows would look empty.
    const list = [depth - 1, depth - 2].find((place) => path[place] === "edges");
    const edges = list !== undefined && (valueAt(data, path.slice(0, list + 1)) as ({ node?: unknown } | null)[]);
    const isLeft = !edges || edges.some((edge) => edge?.node);
    return path.slice(0, isLeft ? depth + 1 : list).join(".");
  });
}

/** Whether a field is a list that comes in pages, or what holds one. */
function bringsPages(query: DocumentNode, field: string | undefined): boolean {
  let isFound = false;
  visit(query, {
    Field(node) {
      if ((node.alias ?? node.name).value !== field) return;
      visit(node, {
        Argument({ value }) {
          isFound ||= value.kind === "Variable" && value.name.value === "cursor";
        },
      });
    },
  });
  return isFound;
}

/** Whether it is what a query asks for by its id. */
const isRecord = ({ definitions }: DocumentNode, path: string): boolean =>
  (definitions[0] as OperationDefinitionNode).selectionSet.selections.some(
    (field) => field.kind === Kind.FIELD && field.name.value === "node" && (field.alias ?? field.name).value === path,
  );

/**
 * Whether the backend has failed to bring what a screen is about, and would call "$0.00", "none" or "gone": a list that
 * comes in pages, a record or its own amount, or what it `needs` besides. One amount in a row takes no list away.
 */
export const lacksNeeded = (
  query: DocumentNode,
  data: unknown,
  error: Error | undefined,
  needs: readonly string[],
): boolean =>
  lostParts(data, error).some(
    (path) =>
      isRecord(query, path.replace(/\.amount$/, "")) ||
      bringsPages(query, path.split(".").at(-1)) ||
      needs.some((end) => `.${path}`.endsWith(`.${end}`)),
  );
