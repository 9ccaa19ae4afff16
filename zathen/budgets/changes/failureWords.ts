import type { RequestError } from "~/app/core/graphql";

type Words = { title: string; message?: string };

/** What to say of a change that the backend has refused. Trying again helps nobody who has no right to it any more. */
export const failureWords = (error: RequestError, words: Words): Words =>
  error.reason === "notAuthorized" ? { ...words, message: "You don't have permission to make this change." } : words;
