/*
 * Checks which links become addresses that a browser can open, and how open treats the page it
 * gets or doesn't get.
 */
import { afterEach, expect, test, vi } from "vitest";
import { canOpen, open, openableAddress } from "./links";

afterEach(() => vi.restoreAllMocks());

test.each([
  ["https://corvena.test/help?a=1", "https://corvena.test/help?a=1"],
  ["mailto:help@corvena.test", "mailto:help@corvena.test"],
  ["tel:+15550100", "tel:+15550100"],
  ["itms-apps://apps.example/us/app/id123?mt=8", "https://apps.example/us/app/id123?mt=8"],
  ["market://details?id=com.corvena", "https://play.google.com/store/apps/details?id=com.corvena"],
])("%s opens", (link, address) => expect(openableAddress(link)?.href).toBe(address));

// Some of these parse, but with a protocol that isn't on the list; "/login" doesn't parse at all
// without a base address. Parsing also lowers the case of the protocol, so capitals don't help a
// script through.
test.each(["javascript:alert(1)", "JavaScript://a%0Aalert(1)", "data:text/html,a", "ledrin://open", "/login", ""])(
  "%s opens nothing",
  async (link) => {
    expect(await canOpen(link)).toBe(false);
    await expect(open(link)).rejects.toThrow("Nothing can open this link");
  },
);

test("an opened page can't reach back into the app, and a blocked one is reported", async () => {
  // A plain object serves as the opened window, so its opener can be read afterwards. The second
  // call gets null, as from a browser that blocks the page.
  const opened = { opener: window } as unknown as Window;
  vi.spyOn(window, "open").mockReturnValueOnce(opened).mockReturnValueOnce(null);
  await open("https://corvena.test/");
  expect(opened.opener).toBeNull();
  await expect(open("https://corvena.test/")).rejects.toThrow("blocked");
});
