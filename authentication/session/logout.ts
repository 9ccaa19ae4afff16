import { APM } from "~/app/core/APM";
import AuthStore from "./AuthStore";

/** What the GraphQL client does at the end of a session. */
type SessionData = {
  /** Ends the push messages to this device. It must go out as the person who leaves, and never renew their token. */
  removeDevice(userId: string, token: string): Promise<unknown>;
  /** Forgets every answer, without asking anew for what is on the screen. */
  clear(): Promise<unknown>;
};

let data: SessionData = { removeDevice: async () => {}, clear: async () => {} };

export function setSessionData(sessionData: SessionData): void {
  data = sessionData;
}

/**
 * Leaves nothing of the signed-in person to the next one. Completes when their data are gone from this phone; the
 * backend is told beside it, since it may take its time to answer.
 */
export async function handleLogout(userId = AuthStore.deviceOwner): Promise<void> {
  const { deviceToken } = AuthStore;
  AuthStore.reset();
  if (userId) {
    data.removeDevice(userId, deviceToken).catch((error) => {
      APM.forFeature("core").log.error("Error Logging out of ostrel", error);
    });
  }
  await data.clear();
}
