import { expect, test } from "vitest";
import { openPhone } from "./testing/openPhone";

test("a PIN unlocks the session after a restart, and a wrong one doesn't", async () => {
  const phone = await openPhone();
  await phone.start("loggedOut");
  await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
  await phone.secureWith("PIN", "1379");
  const { idToken } = phone.context;

  await phone.start("needsSecondaryAuth");
  await expect(phone.enterPin("1378")).rejects.toThrow("Decrypt failed");
  await phone.enterPin("1379");
  await phone.until("loadingApp");
  expect(phone.context.idToken).not.toBe(idToken);
  expect(phone.context.username).toBe("member@corvena.test");
});
