import { lookup } from "mrmime";

/** The media type that a file's name stands for, by its extension. */
export const mimeType = (fileName: string): string | undefined =>
  fileName.includes(".") ? lookup(fileName) : undefined;

export const isPicture = (type: string): boolean => /^image\/(?!svg)/.test(type);

export const isPdf = (type: string): boolean => type === "application/pdf";

/** Whether files of this type are shown without running anything that stands in them. */
export const isInert = (type = ""): boolean => isPicture(type) || isPdf(type);
