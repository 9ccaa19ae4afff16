/*
 * Sends links through two ways into the running app, a hash change of the page's own address and a
 * direct call of followLink. The first test changes the real address and puts it back when it
 * finishes.
 */
import { expect, onTestFinished, test } from "vitest";
import { followLink, onLinkOpened } from "./address";

test("a link reaches the app whole, while its secret leaves the address", async () => {
  const start = location.href;
  onTestFinished(() => history.replaceState(history.state, "", start));
  const link = new Promise<string>((resolve) => onTestFinished(onLinkOpened(resolve)));
  // replaceState fires no hashchange, so the listener hears nothing until the next line sets the
  // hash.
  history.replaceState(history.state, "", "/verify-device?token=secret&companyId=7");
  location.hash = "#now";
  expect(await link).toBe(`${location.origin}/verify-device?token=secret&companyId=7#now`);
  expect(location.href).toBe(`${location.origin}/verify-device?companyId=7#now`);
});

test("a link that arrives in another way is followed until the subscription ends", () => {
  const links: string[] = [];
  const end = onLinkOpened((link) => links.push(link));
  followLink("/Wallet");
  end();
  followLink("/Budgets");
  expect(links).toEqual(["/Wallet"]);
});
