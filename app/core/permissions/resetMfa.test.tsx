import { ApolloProvider } from "@apollo/client/react";
import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { getOstrelClient } from "~/authentication/graphql/client";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { AlertsProvider } from "../alerts";
import { useResetMfa } from "./useResetMfa";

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
  renderThemed(
    <ApolloProvider client={getOstrelClient()}>
      <AlertsProvider>
        <ResetButton userId={userId} />
      </AlertsProvider>
    </ApolloProvider>,
  );
  const requests = vi.mocked(fetch).mock.calls.length;
  await page.getByText("Set up anew").click();
  await expect.element(page.getByRole("button", { name: "Reset MFA" })).toBeVisible();
  expect(vi.mocked(fetch).mock.calls.length).toBe(requests); // nothing happens unasked
  await page.getByRole("button", { name: "Reset MFA" }).click();
  await expect.element(page.getByText(says)).toBeVisible();
});
