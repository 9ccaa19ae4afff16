/*
 * Drives the provider through a small consumer that prints status and token as one text, so each
 * press is checked by what is rendered. No operation is called directly.
 */
import { Pressable, Text } from "react-native";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "~/testing/render";
import { AuthStateProvider, useAuthStateContext } from "./AuthStateProvider";

function Status() {
  const { state, tokenData, onLoginBegin, onLoginComplete } = useAuthStateContext();
  return (
    <>
      <Text>{`${state} ${tokenData}`}</Text>
      <Pressable onPress={() => onLoginComplete("token")}>
        <Text>Complete</Text>
      </Pressable>
      <Pressable onPress={onLoginBegin}>
        <Text>Begin</Text>
      </Pressable>
    </>
  );
}

test("a new login forgets the former one's token", async () => {
  render(
    <AuthStateProvider>
      <Status />
    </AuthStateProvider>,
  );
  await expect.element(page.getByText("logged_out null")).toBeVisible();
  await page.getByText("Complete").click();
  await expect.element(page.getByText("logged_in token")).toBeVisible();
  // The token was on screen just before, so the null that follows shows it was dropped, not merely
  // never set.
  await page.getByText("Begin").click();
  await expect.element(page.getByText("authenticating null")).toBeVisible();
});
