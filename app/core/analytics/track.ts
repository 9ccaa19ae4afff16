import { pick } from "es-toolkit";
import { ProductAnalytics } from "../../configuration/registries";

/** What the events of the app may tell beside their time. */
interface Details {
  amount: number | string;
  count: number;
  dateOfStatement: unknown;
  enabled: boolean;
  expiresAt: unknown;
  type: unknown;
}

/** An event that tells the named details and nothing else of what it is given. */
export const event =
  <Name extends keyof Details = never>(name: string, ...told: Name[]) =>
  (...[details]: [Name] extends [never] ? [] : [details: Pick<Details, Name>]): void =>
    ProductAnalytics.track(name, { timestamp: Date.now(), ...(details && pick(details, told)) });

/** An event that tells all that it is given. */
export const openEvent = (name: string) => (details: Record<string, unknown>) =>
  ProductAnalytics.track(name, { timestamp: Date.now(), ...details });

/** An event that can be stored and sent later, with the time at which it happened. */
export function TrackAsync(name: string, parameters: Record<string, unknown>, isDeferred = false) {
  const track = () => ProductAnalytics.track(name, parameters);
  if (!isDeferred) track();
  return { event: { name, parameters }, track };
}

export const deferrableEvent = (name: string) => (isDeferred?: boolean) =>
  TrackAsync(name, { timestamp: Date.now() }, isDeferred);
