import { isEqual } from "es-toolkit";
import type { DocumentNode } from "graphql";
import AuthStore from "~/authentication/session/AuthStore";

type Sent = { input: unknown; session: unknown; answer: Promise<unknown> };

/** The latest change of each kind, as long as its answer is on the way. */
const underway = new Map<DocumentNode, Sent>();

/**
 * Whoever asks again for the change that is on its way, from the same screen or another one, hears what becomes of that.
 * A switch that is turned back and forth isn't asked for the same twice in a row.
 */
export function sendOnce<Answer>(kind: DocumentNode, input: unknown, send: () => Promise<Answer>): Promise<Answer> {
  const { session } = AuthStore;
  const before = underway.get(kind);
  if (before?.session === session && isEqual(before.input, input)) return before.answer as Promise<Answer>;
  const answer = send();
  const sent = { input, session, answer };
  underway.set(kind, sent);
  const forget = () => void (underway.get(kind) === sent && underway.delete(kind));
  answer.then(forget, forget);
  return answer;
}
