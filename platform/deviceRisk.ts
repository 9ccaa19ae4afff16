/**
 * Starts telling the risk service what it needs to know this device by. It has no product for browsers,
 * so that the session's id alone tells it of the login.
 */
export function startDeviceProfiling(sessionId: string, organisationId: string, onLog: (text: string) => void): void {
  onLog(`No device profile for session ${sessionId} of ${organisationId}: the browser offers none`);
}
