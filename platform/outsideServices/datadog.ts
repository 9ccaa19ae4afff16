import { datadogLogs } from "@datadog/browser-logs";
import { datadogRum, type RumEvent } from "@datadog/browser-rum";
import type { Monitoring, MonitoringOptions } from "../monitoring";
import { redactCardNumbers, withoutParameters } from "../reportable";

type Context = ReturnType<typeof datadogRum.getGlobalContext>;

export function connectToDatadog(options: MonitoringOptions): Monitoring {
  const { clientToken, applicationId, environment: env, version, backend, isReportedByApp } = options;
  const shared = { clientToken, env, version, site: "datadoghq.com" as const, service: "corvena" };

  datadogLogs.init({
    ...shared,
    forwardErrorsToLogs: false, // with all that failed answers hold; the app says itself what went wrong
    beforeSend(event) {
      event.view.url = withoutParameters(event.view.url);
      return true;
    },
  });
  datadogRum.init({
    ...shared,
    applicationId,
    sessionSampleRate: 100,
    sessionReplaySampleRate: 0,
    trackUserInteractions: true,
    trackResources: true,
    trackViewsManually: true,
    // What people tap on bears names, amounts and the digits of their PIN.
    defaultPrivacyLevel: "mask",
    enablePrivacyForActionName: true,
    allowedTracingUrls: [new URL(backend, location.href).origin],
    beforeSend(event) {
      // A picture may be a face, a receipt or the part of a map where somebody lives.
      if (event.type === "resource" && (event.resource.type === "image" || isReportedByApp(event.resource.url))) {
        return false;
      }
      removeSecrets(event);
      return !hasSecretCause(event);
    },
  });

  return {
    log: (level, message, attributes) => datadogLogs.logger.log(message, attributes, level),
    addAction(type, name, context) {
      datadogRum.startAction(name, { type, context });
      datadogRum.stopAction(name);
    },
    addError: (message, source, stack) => datadogRum.addError(Object.assign(new Error(message), { stack }), { source }),
    // What has a key is found by it alone when it ends.
    startSpan: (vitalKey, name, context) => datadogRum.startDurationVital(name, { vitalKey, context }),
    finishSpan: (vitalKey, context) => datadogRum.stopDurationVital(vitalKey, { context }),
    startResource: (resourceKey, method, name, context) =>
      datadogRum.startResource(name, { resourceKey, type: "xhr", method, context: context as Context }),
    stopResource: (resourceKey, statusCode, size, context) =>
      datadogRum.stopResource(resourceKey, { type: "xhr", statusCode, size, context: context as Context }),
    setUser(user) {
      datadogRum.setUser(user);
      datadogLogs.setUser(user);
    },
    setAttributes(attributes) {
      datadogRum.setGlobalContext(attributes as Context);
      datadogLogs.setGlobalContext(attributes);
    },
    startView: (name) => datadogRum.startView(name),
  };
}

function removeSecrets(event: RumEvent) {
  event.view.url = withoutParameters(event.view.url);
  if (event.view.referrer) event.view.referrer = withoutParameters(event.view.referrer);
  if (event.type === "resource") event.resource.url = withoutParameters(event.resource.url);
  if (event.type === "error") {
    if (event.error.resource) event.error.resource.url = withoutParameters(event.error.resource.url);
    event.error.message = redactCardNumbers(event.error.message);
    event.error.stack &&= redactCardNumbers(event.error.stack);
  }
}

/** The service lets nobody change the causes of an error. The crash report has it too, without their secrets. */
const hasSecretCause = (event: RumEvent) =>
  event.type === "error" &&
  event.error.causes?.some(({ message, stack = "" }) => redactCardNumbers(message + stack) !== message + stack);
