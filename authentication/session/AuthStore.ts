/** What the signed-in session holds beside the cache. */
class AuthStore {
  /** Where the backend sends this device's push messages, as registered for the signed-in person. */
  deviceToken = "";

  setDeviceToken(token: string) {
    this.deviceToken = token;
  }

  reset() {
    this.deviceToken = "";
  }
}

export default new AuthStore();
