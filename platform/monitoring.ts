import { outsideService, recorder } from "./outsideService";
import type { Attributes } from "./reportable";
import { type Navigation, onScreenChange } from "./screens";

export interface Monitoring {
  log(level: "debug" | "info" | "warn" | "error", message: string, attributes: Attributes): void;
  addAction(type: "custom", name: string, attributes: Attributes): void;
  addError(message: string, source: string, stack: string): void;
  startSpan(id: string, name: string, attributes: Attributes): void;
  finishSpan(id: string, attributes: Attributes): void;
  startResource(key: string, method: string, name: string, attributes: Attributes): void;
  stopResource(key: string, status: number, size: number, attributes: Attributes): void;
  setUser(user: { id?: string }): void;
  setAttributes(attributes: Attributes): void;
  startView(name: string): void;
}

export interface MonitoringOptions {
  /** Without it nothing is sent; a local recorder takes the service's place. */
  clientToken: string;
  applicationId: string;
  environment: string;
  version: string;
  /** Requests to its host carry the headers that tie them to what happens in the backend. */
  backend: string;
  /** Requests that the app reports itself. */
  isReportedByApp(address: string): boolean;
}

const { service, connect } = outsideService<Monitoring>();

export const monitoring = service;

/** Resolves when entries are being sent. */
export async function initializeMonitoring(options: MonitoringOptions): Promise<void> {
  const connection = options.clientToken
    ? import("./outsideServices/datadog").then(({ connectToDatadog }) => connectToDatadog(options))
    : Promise.resolve(recorder<Monitoring>("monitoring"));
  connect(connection);
  await connection;
}

let stopFollowing: (() => void) | undefined;

export function startViewTracking(navigation: Navigation): void {
  stopFollowing ??= onScreenChange(navigation, monitoring.startView);
}

export function stopViewTracking(): void {
  stopFollowing?.();
  stopFollowing = undefined;
}
