/** What the signed-in session holds beside the cache. */
class AuthStore {
  /** Where the backend sends this device's push messages, as registered for the signed-in person. */
  deviceToken = "";

  /** Another one for each session, which tells whether something was begun in this one. */
  session = Symbol("session");

  setDeviceToken(token: string) {
    this.deviceToken = token;
  }

  reset() {
    this.deviceToken = "";
    this.session = Symbol("session");
  }
}

export default new AuthStore();
