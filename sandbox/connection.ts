import { GraphQLError } from "graphql";

type Page = { first?: number | null; after?: string | null; last?: number | null; before?: string | null };

/** An item's place in its list, compared part by part. Ends with what no other item has, such as the id. */
export type Rank = readonly (string | number)[];

function compareRanks(one: Rank, other: Rank): number {
  for (const [index, part] of one.entries()) {
    const against = other[index] ?? 0;
    const difference = typeof part === "number" ? part - Number(against) : part.localeCompare(String(against));
    if (difference) return difference;
  }
  return 0;
}

/** The Base64 form of "arrayconnection:" and the item's number. What follows it names the item's place for good. */
const writeCursor = (offset: number, rank?: Rank) =>
  btoa(`arrayconnection:${offset}${rank ? `:${encodeURIComponent(JSON.stringify(rank))}` : ""}`);

function readCursor(cursor: string): { offset: number; rank?: Rank } {
  try {
    const [, offset, rank] = /^arrayconnection:(-?\d+)(?::(.+))?$/.exec(atob(cursor))!;
    return { offset: Number(offset), rank: rank ? JSON.parse(decodeURIComponent(rank)) : undefined };
  } catch {
    throw new GraphQLError(`"${cursor}" isn't a cursor`);
  }
}

/**
 * One page of a list, forward from `after` or backward from `before`. With ranks the list is sorted by them, and no
 * item is skipped or repeated when others come or go between two pages, even the one that the cursor came with.
 */
export function connection<T>(
  nodes: readonly T[],
  { first, after, last, before }: Page = {},
  rankOf?: (node: T) => Rank,
) {
  const ranked = rankOf
    ? nodes.map((node) => ({ node, rank: rankOf(node) })).sort((one, other) => compareRanks(one.rank, other.rank))
    : nodes.map((node) => ({ node, rank: undefined }));
  const placeOf = (cursor: string, isPassed: (difference: number) => boolean, step: number) => {
    const { offset, rank } = readCursor(cursor);
    if (!rank || !rankOf) return Math.min(Math.max(offset + step, 0), ranked.length);
    const next = ranked.findIndex((item) => !isPassed(compareRanks(item.rank!, rank)));
    return next < 0 ? ranked.length : next;
  };
  const from = after ? placeOf(after, (difference) => difference <= 0, 1) : 0;
  const to = before ? placeOf(before, (difference) => difference < 0, 0) : ranked.length;
  const isBackward = last != null || Boolean(before);
  const start = isBackward && last != null ? Math.max(from, to - last) : from;
  const end = isBackward ? to : Math.min(to, from + (first ?? ranked.length));
  const edges = ranked
    .slice(start, end)
    .map(({ node, rank }, index) => ({ node, cursor: writeCursor(start + index, rank) }));
  return {
    totalCount: ranked.length,
    edges,
    pageInfo: {
      startCursor: edges[0]?.cursor ?? null,
      endCursor: edges.at(-1)?.cursor ?? null,
      hasPreviousPage: start > 0,
      hasNextPage: end < ranked.length,
    },
  };
}

/** What a connection holds, to page through it anew. */
export const nodesOf = <T>(list: { edges?: readonly { node?: T | null }[] } | null | undefined): T[] =>
  (list?.edges ?? []).flatMap(({ node }) => node ?? []);
