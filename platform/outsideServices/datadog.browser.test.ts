/*
 * Loads the Datadog connection over a stubbed fetch and beacon, lets requests and errors with
 * secrets in them happen, and searches all that would have been sent.
 */
import { expect, test, vi } from "vitest";

/** What a backend or a storage may say when something fails, and what stands in a signed address. */
const secrets = ["Ada Quillen", "DE89370400440532013000", "4111 1111 1111 1111", "signature"];

test("nothing leaves the phone of what failed answers hold, of signed addresses and card numbers", async () => {
  const sent: string[] = [];
  vi.spyOn(navigator, "sendBeacon").mockImplementation((_, data) => {
    void new Response(data).text().then((text) => sent.push(text));
    return true;
  });
  vi.stubGlobal("fetch", async (address: string, options: RequestInit = {}) => {
    // Only what goes to Datadog is kept; each request, whatever its address, is answered with the
    // secrets and status 500.
    if (new URL(address).host.includes("datadog")) sent.push(String(options.body));
    return new Response(secrets.join(), { status: 500 });
  });
  const { connectToDatadog } = await import("./datadog"); // which takes hold of `fetch` as it loads
  const monitoring = connectToDatadog({
    clientToken: "token",
    applicationId: "application",
    environment: "test",
    version: "1",
    backend: "https://corvena.test/gw",
    isReportedByApp: () => false,
  });
  monitoring.startView("Home");
  monitoring.log("info", "A log of the app's own", {});
  await fetch("https://files.test/7.png?signature=1");
  await fetch("https://corvena.test/gw/graphql", { method: "POST" });
  const refusal = new Error("4111 1111 1111 1111 is refused");
  // The second error has the card number only in its cause.
  for (const error of [refusal, new Error("The payment failed", { cause: refusal })]) {
    window.onerror?.(error.message, "", 1, 1, error);
  }
  await new Promise((resolve) => setTimeout(resolve, 1500)); // it reads answers first
  // Leaving the page makes the library send what it has gathered; it ignores events made by
  // scripts unless they carry this mark.
  dispatchEvent(Object.assign(new Event("beforeunload"), { __ddIsTrusted: true }));

  // These come first: with nothing sent, the search for secrets would pass as well.
  for (const text of ["A log of the app's own", "[REDACTED_CREDIT_CARD_PAN] is refused"]) {
    await vi.waitFor(() => expect(sent.join("\n")).toContain(text));
  }
  expect(secrets.filter((secret) => sent.join("\n").includes(secret))).toEqual([]);
});
