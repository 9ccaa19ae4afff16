import { CombinedGraphQLErrors, ServerError } from "@apollo/client/errors";
import { updateDemand } from "./updateDemand";

/** What the backend says of a failed operation beside the message. */
type Extensions = {
  ofacStatus?: string;
  response?: { status?: number; body?: { message?: string } };
};

/** What others may know of a message that the backend has written: its codes, but no sentence that may name somebody. */
export const codeOf = (message: string): string => (/^\S*$/.test(message) ? message : "[REDACTED_TEXT]");

/** The backend answers that there is no such record, or not for this person. */
export const isRefusal = (message: string): boolean => /^not_(authorized|found)$/.test(message);

/** An error's GraphQL errors, also those in the body of an answer that isn't a 200. */
function errorsIn(error: unknown): readonly { extensions?: Extensions }[] {
  if (CombinedGraphQLErrors.is(error)) return error.errors as readonly { extensions?: Extensions }[];
  if (!ServerError.is(error)) return [];
  try {
    return JSON.parse(error.bodyText).errors ?? [];
  } catch {
    return [];
  }
}

type Demands = {
  /** This version of the app is too old. */
  needsUpdate: boolean;
  /** The person's identity has to be checked first. */
  ofacStatus?: string;
  /** The id token has expired. */
  isUnauthorized: boolean;
};

/** What the backend demands before it answers. */
export function demandsOf(error: unknown): Demands {
  const demands: Demands = { needsUpdate: false, isUnauthorized: ServerError.is(error) && error.statusCode === 401 };
  for (const { extensions: { ofacStatus, response } = {} } of errorsIn(error)) {
    if (response?.status === 400 && response.body?.message === updateDemand) demands.needsUpdate = true;
    else if (ofacStatus) return { ...demands, ofacStatus };
    else if (response?.status === 401) return { ...demands, isUnauthorized: true };
  }
  return demands;
}
