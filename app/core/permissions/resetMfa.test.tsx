/*
 * Presses a button wired to useResetMfa as different signed-in users, confirms the dialog and
 * waits for the toast. Two users succeed for user 3; the member is refused for user 1.
 */
import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, shown } from "~/testing/screen";
import { openCoreApp } from "../testing/openCoreApp";
import { useResetMfa } from "./useResetMfa";

/**
 * Hooks run only inside a component, hence this small one.
 */
function ResetButton({ userId }: { userId: string }) {
  return <Text onPress={useResetMfa(userId)}>Set up anew</Text>;
}

const member = btoa("User:3");

test.each([
  { by: "member@corvena.test", userId: member, says: "MFA successfully reset." },
  { by: "admin@corvena.test", userId: member, says: "MFA successfully reset." },
  { by: "member@corvena.test", userId: btoa("User:1"), says: "Unable to reset MFA." },
])("$by resets $userId: $says", async ({ by, userId, says }) => {
  await openSignedInPhone(by);
  await openCoreApp(<ResetButton userId={userId} />);
  // Signing in may already have sent requests, so they are counted first. vi.mocked changes only
  // the type: fetch must be a mock by now.
  const requests = vi.mocked(fetch).mock.calls.length;
  await page.getByText("Set up anew").click();
  await expect.element(button("Reset MFA")).toBeVisible();
  expect(vi.mocked(fetch).mock.calls.length).toBe(requests); // nothing happens unasked
  await button("Reset MFA").click();
  await shown(says);
});
