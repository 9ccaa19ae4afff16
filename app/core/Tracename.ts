/** Names of the monitoring spans. */
export enum Tracename {
  /**
   * The text is the enum's value at run time, so rewording it renames the span, while renaming the
   * member doesn't.
   */
  UPLOAD_FILE = "Upload File",
  VIEW_ACTIVE_BUDGET = "View active budget",
  CHANGE_BUDGET = "Change Budget",
  REQUEST_FUNDS = "Request funds",
  POW_CHALLENGE = "POW Challenge Time",
  POW_CHALLENGE_NETWORK = "POW Challenge Network Time",
  CODEPUSH_UPDATE_TIME = "Time it takes to check for codepush update",
  LOGIN_REAUTH_LOADING = "LoginReauthLoadingIndicator",
}
