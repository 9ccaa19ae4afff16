import type { Page } from "playwright-core";

export async function logIn(page: Page, email: string, password = "corvena-demo") {
  await page.getByLabel("Email").fill(email);
  await page.getByLabel("Password", { exact: true }).fill(password);
  await page.getByRole("button", { name: "Log In" }).tap();
}

/** Types as soon as the screen takes it. */
export async function enterPin(page: Page, title: string, pin: string) {
  await page.locator(`input[aria-label="${title}"]:focus`).waitFor({ state: "attached" });
  await page.keyboard.type(pin);
}

export async function choosePin(page: Page, pin: string) {
  await page.getByText("Create a PIN").tap();
  await enterPin(page, "Choose 4-digit PIN", pin);
  await enterPin(page, "Re-enter your PIN", pin);
}

/** Waits until the home page greets somebody by their first name. */
export const seeHome = (page: Page, name: string) =>
  page.getByRole("heading", { name: new RegExp(`^Good .*${name}$`) }).waitFor();
