import type { ProductAnalytics } from "../productAnalytics";
import { withoutParameters } from "../reportable";
import { loadScript } from "../scripts";

/** What the service's script puts into the page, as far as the app uses it. */
interface Agent {
  initialize(options: object): void;
  clearSession(): void;
  track(name: string, parameters: object): void;
}

export async function connectToPendo(apiKey: string, script: string): Promise<ProductAnalytics> {
  await loadScript(script);
  const { pendo } = globalThis as unknown as { pendo: Agent };
  return {
    startSession: ({ visitorId, accountId, visitorData, accountData }) =>
      pendo.initialize({
        apiKey,
        visitor: { ...visitorData, id: visitorId },
        account: { ...accountData, id: accountId },
        excludeAllText: true, // what the screens show is the company's own business
        sanitizeUrl: withoutParameters,
      }),
    endSession: () => pendo.clearSession(),
    track: (name, parameters) => pendo.track(name, parameters),
  };
}
