interface OneTimeCode extends Credential {
  code: string;
}

/**
 * Hands over the code of the text message that arrives next, once the user agrees. Where the browser can't read it,
 * nothing comes and the user types it. Returns the function that stops waiting.
 */
export function onSmsCode(listener: (code: string) => void): () => void {
  const waiting = new AbortController();
  if ("OTPCredential" in globalThis) {
    const request = { otp: { transport: ["sms"] }, signal: waiting.signal };
    navigator.credentials.get(request).then(
      (credential) => credential && !waiting.signal.aborted && listener((credential as OneTimeCode).code),
      () => {}, // refused or stopped
    );
  }
  return () => waiting.abort();
}
