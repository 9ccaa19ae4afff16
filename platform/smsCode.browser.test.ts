/*
 * Checks when a code reaches its listener, with a stubbed `OTPCredential` and a `get` whose
 * promises the test resolves by hand.
 */
import { afterEach, expect, test, vi } from "vitest";
import { onSmsCode } from "./smsCode";

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test("hands over the code, and nothing once the screen is gone", async () => {
  vi.stubGlobal("OTPCredential", class {});
  const messages: ((credential: Credential) => void)[] = [];
  vi.spyOn(navigator.credentials, "get").mockImplementation(() => new Promise((arrive) => messages.push(arrive)));
  const arrive = (code: string) => messages.shift()?.({ id: "", type: "otp", code } as Credential);

  const codes: string[] = [];
  onSmsCode((code) => codes.push(code));
  const stop = onSmsCode((code) => codes.push(code));
  // Requests are answered in the order of the calls: 123456 goes to the first listener, 654321 to
  // the second, stopped one.
  arrive("123456");
  stop();
  arrive("654321");
  await vi.waitFor(() => expect(codes).toEqual(["123456"]));
  await Promise.resolve();
  expect(codes).toEqual(["123456"]);
});
