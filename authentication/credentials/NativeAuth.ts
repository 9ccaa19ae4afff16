import { customText } from "~/app/configuration/registries";
import { type BiometryFailure, biometryType } from "~/platform/biometry";
import { onNewsOfOtherTabs, tellOtherTabs } from "~/platform/otherTabs";
import { secureStore } from "~/platform/secureStore";
import { formatError } from "../errors/errorText";
import { type ErrorType, TypedError } from "../errors/TypedError";
import { CredsStorageType } from "../machine/vocabulary";

const services = {
  refreshToken: "CORVENA_REFRESH_TOKEN_KEYCHAIN_SERVICE",
  credsType: "CORVENA_CREDS_TYPE_KEYCHAIN_SERVICE",
};

/** Where a new credential proves itself before it replaces the one that works. */
const candidate = {
  refreshToken: `${services.refreshToken}_CANDIDATE`,
  credsType: `${services.credsType}_CANDIDATE`,
};

const changed = "credential changed";

const failures: { [message in BiometryFailure]: ErrorType } = {
  "User canceled the operation.": "BIOMETRIC_CANCELED",
  "The user name or passphrase you entered is not correct.": "BIOMETRIC_CANCELED",
  "code: 13, msg: Cancel": "BIOMETRIC_CANCELED",
  "code: 10, msg: Fingerprint operation canceled by user.": "BIOMETRIC_CANCELED",
  "code: 7, msg: Too many attempts. Try again later.": "TOO_MANY_BIOMETRIC_AUTH_ATTEMPTS",
  "code: 9, msg: Too many attempts. Fingerprint sensor disabled.": "BIOMETRIC_SENSOR_DISABLED",
};

const isBiometric = (type: CredsStorageType) => type === "FACE" || type === "FINGERPRINT";

async function remove(names: typeof services) {
  try {
    await secureStore.remove(names.credsType);
    await secureStore.remove(names.refreshToken);
  } catch {
    // What can't be removed can't be read either, and signing out goes on without it.
  }
}

/** Keeps the renewal credential on the phone, and what protects it. */
class NativeAuthentication {
  get authenticationPrompt() {
    return { title: `Log in to ${customText.appNameVerbose}`, subtitle: "Confirm to continue" };
  }

  /** Replaces the stored credential, unless its owner is refused or something else fails: then the old one stays. */
  async storeCredsWithType(type: CredsStorageType, token: string, verify = true): Promise<void> {
    try {
      await secureStore.write(candidate.credsType, "CredsType", type);
      await secureStore.write(candidate.refreshToken, "RefreshToken", token, { biometric: isBiometric(type) });
      if (verify) await secureStore.read(candidate.refreshToken, this.authenticationPrompt);
      await secureStore.move(
        { from: candidate.credsType, to: services.credsType },
        { from: candidate.refreshToken, to: services.refreshToken },
      );
      tellOtherTabs(changed);
    } catch (error) {
      await remove(candidate);
      const failure = this.identifyErrors(formatError(error));
      // There is no sensor to blame, and nothing that says so by itself.
      throw type === "PIN" ? new TypedError("UNKNOWN_ERROR", failure.message, { cause: error }) : failure;
    }
  }

  /** The credential; a biometric one only after the phone has recognised its owner. */
  async storedCreds(): Promise<string> {
    const record = await secureStore.read(services.refreshToken, this.authenticationPrompt).catch((error) => {
      throw this.identifyErrors(formatError(error));
    });
    if (record) return record.secret;
    await this.clearCreds();
    throw new TypedError("UNABLE_TO_RETRIEVE_CREDS", "no creds found");
  }

  identifyErrors(error: Error): TypedError {
    if (error instanceof TypedError) return error;
    const type = failures[error.message as BiometryFailure] ?? "UNABLE_TO_RETRIEVE_CREDS";
    return new TypedError(type, error.message, { cause: error });
  }

  /** One read may fail where the next doesn't, as on a phone that is short of memory. */
  async storedCredsType(retries = 2): Promise<string> {
    try {
      return (await secureStore.read(services.credsType))?.secret ?? CredsStorageType.NONE;
    } catch (error) {
      if (!retries) throw error;
      await new Promise((resolve) => setTimeout(resolve, 300));
      return this.storedCredsType(retries - 1);
    }
  }

  async clearCreds() {
    await remove(services);
    tellOtherTabs(changed);
  }

  /** The phone has one credential for all tabs. The listener hears when another one replaced or cleared it. */
  onChangedElsewhere = (listener: () => void) => onNewsOfOtherTabs(changed, listener);

  /** Every phone takes a PIN, also one that can't say what else it has. */
  async availableSecondaryAuthenticationMethods(): Promise<CredsStorageType[]> {
    const sensor = await biometryType().catch(() => "none");
    if (sensor === "faceId" || sensor === "face") return ["PIN", "FACE"];
    return sensor === "fingerprint" ? ["PIN", "FINGERPRINT"] : ["PIN"];
  }
}

export default new NativeAuthentication();
