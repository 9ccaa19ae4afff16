/*
 * Opens a reset link with a token in its query, checks that the token has left the address, and
 * that a reload shows the sign-in.
 */
import { expect, test } from "vitest";
import { openApp } from "./phone";

test("the secret of a link is gone from the page's address before the app shows", async () => {
  const page = await openApp("/login/reset-password?token=secret");
  expect(new URL(page.url()).href).not.toContain("secret");
  await page.getByText("Request expired").waitFor();
  expect(await page.title()).toBe("Corvena");
  await page.reload(); // what is left of the link asks for nothing
  await page.getByLabel("Email").waitFor();
});
