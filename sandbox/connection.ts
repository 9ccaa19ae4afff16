type Page = { first?: number | null; after?: string | null; last?: number | null; before?: string | null };

/** One page of a list, forward from `after` or backward from `before`. A cursor is the number of items up to its own. */
export function connection<T>(nodes: readonly T[], { first, after, last, before }: Page = {}) {
  const backward = last != null || before != null;
  const end = backward ? Number(before ?? nodes.length + 1) - 1 : Number(after ?? 0) + (first ?? nodes.length);
  const start = backward ? Math.max(0, end - (last ?? end)) : Number(after ?? 0);
  const edges = nodes.slice(start, end).map((node, index) => ({ node, cursor: String(start + index + 1) }));
  return {
    totalCount: nodes.length,
    edges,
    pageInfo: {
      startCursor: edges[0]?.cursor ?? null,
      endCursor: edges.at(-1)?.cursor ?? null,
      hasPreviousPage: start > 0,
      hasNextPage: end < nodes.length,
    },
  };
}
