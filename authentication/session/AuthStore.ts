/** What the signed-in session holds beside the cache. */
class AuthStore {
  /** Where the backend sends this device's push messages, as registered for the signed-in person. */
  deviceToken = "";

  /** Whose messages those are. */
  deviceOwner: string | undefined;

  /** Another one for each person and company, which tells whether something was begun for the present ones. */
  session = Symbol("session");

  setDeviceToken(token: string, owner: string) {
    this.deviceToken = token;
    this.deviceOwner = owner;
  }

  startSession() {
    this.session = Symbol("session");
  }

  reset() {
    this.deviceToken = "";
    this.deviceOwner = undefined;
    this.startSession();
  }
}

export default new AuthStore();
