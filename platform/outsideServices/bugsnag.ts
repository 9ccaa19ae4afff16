import Bugsnag, { type NotifiableError } from "@bugsnag/js";
import type { CrashReporting } from "../crashReporting";
import { redactCardNumbers, reportable, reportableAttributes, withoutParameters } from "../reportable";

export function connectToBugsnag(options: {
  apiKey: string;
  appVersion: string;
  codeBundleId: string;
}): CrashReporting {
  const { apiKey, appVersion, codeBundleId } = options;
  const client = Bugsnag.start({
    apiKey,
    appVersion,
    logger: null,
    autoDetectErrors: false, // the app reports them itself, also those from before this code was loaded
    // The others would tell what was tapped on and which addresses were asked, with all that these hold.
    enabledBreadcrumbTypes: ["error", "manual", "state"],
    onError(event) {
      for (const error of event.errors) error.errorMessage = redactCardNumbers(error.errorMessage);
      event.app.codeBundleId = codeBundleId;
      if (event.request.url) event.request.url = withoutParameters(event.request.url);
    },
  });
  return {
    setUser: (id, email, name) => client.setUser(id, email, name),
    addMetadata: (section, key, value) => client.addMetadata(section, key, reportable(value)),
    notify: (error, unhandled = false) =>
      client.notify(error as NotifiableError, (event) => {
        event.unhandled = unhandled;
      }),
    breadcrumb: (message, metadata) =>
      client.leaveBreadcrumb(redactCardNumbers(message), reportableAttributes(metadata)),
  };
}
