import { uuid } from "~/platform/cryptography";
import { type Attributes, redactCardNumbers, reportableAttributes } from "~/platform/reportable";

export enum ApmErrorSource {
  CUSTOM = "custom",
  SOURCE = "source",
}

export enum RumActionType {
  CUSTOM = "custom",
}

type Log = (message: string, context?: object) => Promise<void>;

/** Where the app's logs, actions and timings go. */
export interface Monitor {
  log: { debug: Log; info: Log; warn: Log; error: Log };
  trackAction(name: string, context?: Attributes, type?: RumActionType): Promise<void>;
  /** Resolves to the id with which the span is stopped. */
  startSpan(name: string, context?: Attributes): Promise<string>;
  stopSpan(id: string, context?: Attributes): Promise<void>;
  /** Returns the key with which the resource is stopped. */
  startTrackResource(name: string, context: Attributes): string;
  stopTrackResource(key: string, status: number, size: number, context?: Attributes): void;
  recordErrorEvent(message: string, stack?: string, source?: ApmErrorSource): Promise<void>;
  recordBreadcrumb(message: string, metadata: Attributes): void;
  addAppContext(attributes: Attributes): Promise<void>;
}

export interface Apm extends Monitor {
  /** The same for one feature, whose name every entry then bears. */
  forFeature(featureName: string): Apm;
}

const nothing = async () => {};

const silentMonitor: Monitor = {
  log: { debug: nothing, info: nothing, warn: nothing, error: nothing },
  trackAction: nothing,
  startSpan: async () => "APM disabled",
  stopSpan: nothing,
  startTrackResource: uuid,
  stopTrackResource: () => {},
  recordErrorEvent: nothing,
  recordBreadcrumb: () => {},
  addAppContext: nothing,
};

let installed = silentMonitor;

/** Everything that was or will be bound to a feature uses this one from now on. */
export function setAPM(monitor: Monitor): void {
  installed = monitor;
}

function monitorFor(feature: Attributes): Apm {
  const attributes = (context?: object): Attributes => ({ ...feature, ...reportableAttributes(context) });
  const logAt =
    (level: keyof Monitor["log"]): Log =>
    (message, context) =>
      installed.log[level](redactCardNumbers(message), attributes(context));
  return {
    log: { debug: logAt("debug"), info: logAt("info"), warn: logAt("warn"), error: logAt("error") },
    trackAction: (name, context, type) => installed.trackAction(name, attributes(context), type),
    startSpan: (name, context) => installed.startSpan(name, attributes(context)),
    stopSpan: (id, context) => installed.stopSpan(id, attributes(context)),
    startTrackResource: (name, context) => installed.startTrackResource(name, attributes(context)),
    stopTrackResource: (key, status, size, context) =>
      installed.stopTrackResource(key, status, size, attributes(context)),
    recordErrorEvent: (message, stack, source) =>
      installed.recordErrorEvent(redactCardNumbers(message), stack && redactCardNumbers(stack), source),
    recordBreadcrumb: (message, metadata) =>
      installed.recordBreadcrumb(redactCardNumbers(message), attributes(metadata)),
    addAppContext: (context) => installed.addAppContext(reportableAttributes(context)),
    forFeature: (featureName) => monitorFor({ featureName }),
  };
}

/** Where every part of the app logs and measures. Nothing that goes through it bears a card number. */
export const APM = monitorFor({});
