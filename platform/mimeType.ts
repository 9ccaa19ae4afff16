import { lookup } from "mrmime";

/** The media type that a file's name stands for, by its extension. */
export const mimeType = (fileName: string): string | undefined =>
  fileName.includes(".") ? lookup(fileName) : undefined;
