/** NaN stands for points that the backend has failed to tell. */
export const pointsText = (points: number | null | undefined): string =>
  Number.isNaN(points) ? "–" : (points ?? 0).toLocaleString("en");
