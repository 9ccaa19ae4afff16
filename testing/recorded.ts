import { recordedCalls } from "~/platform/outsideService";

/** What the app has told an outside service since the last question: each call's operation, then its values. */
export function takeRecorded(service: string): unknown[][] {
  const calls = recordedCalls.filter((call) => call.service === service);
  for (const call of calls) recordedCalls.splice(recordedCalls.indexOf(call), 1);
  return calls.map(({ operation, values }) => [operation, ...values]);
}
