import { buildValue } from "./buildConfiguration";
import { outsideService, recorder } from "./outsideService";
import type { Attributes } from "./reportable";

interface ProductAnalyticsSession {
  visitorId: string;
  /** Empty for a user without a company. */
  accountId: string;
  visitorData: Attributes;
  accountData: Attributes;
}

export interface ProductAnalytics {
  startSession(session: ProductAnalyticsSession): void;
  endSession(): void;
  track(name: string, parameters: Attributes): void;
}

const { service, connect } = outsideService<ProductAnalytics>();

export const productAnalytics = service;

/** Without a key nothing is sent; a local recorder takes the service's place. */
export function setUpProductAnalytics(key: string | undefined): void {
  const script = buildValue("PENDO_SCRIPT");
  connect(
    key && script
      ? import("./outsideServices/pendo").then(({ connectToPendo }) => connectToPendo(key, script))
      : recorder<ProductAnalytics>("productAnalytics"),
  );
}
