/** The screen that tells somebody where their identity check stands, or begins it. */
type SecurityRoute = { screen: string; params: { ofacStatus?: string } };

export const OfacHandler = (ofacStatus: string): SecurityRoute =>
  ofacStatus === "FAILED"
    ? { screen: "ofacIntroduction", params: {} }
    : { screen: "ofacStatusInfo", params: { ofacStatus } };
