import dayjs from "dayjs";

/** When something happened, which the backend tells in seconds. One that it has failed to tell isn't 1970. */
export const timeText = (seconds: number | null | undefined, format: string): string =>
  seconds ? dayjs.unix(seconds).format(format) : "–";
