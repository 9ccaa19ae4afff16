import { lookup } from "mrmime";

/** The media type that a file's name stands for, by its extension. */
export const mimeType = (fileName: string): string | undefined =>
  fileName.includes(".") ? lookup(fileName) : undefined;

/** Whether files of this type are shown without running anything that stands in them. */
export const isInert = (type = ""): boolean => /^(application\/pdf$|image\/(?!svg))/.test(type);
