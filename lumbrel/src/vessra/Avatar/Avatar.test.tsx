/*
 * Checks the avatars on a page in the browser. One test follows where a press ends up, the other
 * which value wins when a record and the caller's props both offer one. Both find elements by the
 * names that BaseAvatar derives from `testID`, such as `still initials` or
 * `editable-TouchableArea`, so a change to those suffixes breaks them.
 */
import { type ReactNode, useState } from "react";
import { Pressable, Text, View } from "react-native";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "~/testing/render";
import { ThemeProvider, themeLight } from "../../theme/theme";
import { Avatar } from "./Avatar";

const show = (avatar: ReactNode) => render(<ThemeProvider theme={themeLight}>{avatar}</ThemeProvider>);

/**
 * Hands its children a function that adds one to the count, so that the row and the avatar inside
 * it report to the same number.
 */
function Pressed({ children }: { children: (press: () => void) => ReactNode }) {
  const [count, setCount] = useState(0);
  return (
    <View>
      {children(() => setCount((before) => before + 1))}
      <Text>pressed {count}</Text>
    </View>
  );
}

test("a press on an avatar reaches its row, unless the avatar is there to be pressed", async () => {
  const user = { firstName: "ada", lastName: "north" };
  show(
    <Pressed>
      {(press) => (
        <>
          <Pressable onPress={press}>
            <Avatar.UserAvatar user={user} testID="still" />
          </Pressable>
          <Avatar.UserAvatar user={user} testID="editable" editable onPress={press} />
        </>
      )}
    </Pressed>,
  );
  // Neither editable nor enabled, this avatar is a plain view, so the click goes on to the
  // Pressable around it and 0 becomes 1.
  await page.getByTestId("still initials").click();
  await expect.element(page.getByText("pressed 1")).toBeVisible();
  // An editable avatar is a touchable with an `onPress` of its own, and it stands outside the row,
  // so the count rises by one.
  await page.getByTestId("editable-TouchableArea").click();
  await expect.element(page.getByText("pressed 2")).toBeVisible();
  // The record gives `an`; the capitals come from BaseAvatar.
  await expect.element(page.getByTestId("still initials")).toHaveTextContent(/^AN$/);
});

test("a record decides what its avatar shows", async () => {
  show(
    <>
      <Avatar.MerchantAvatar testID="merchant" text="X" darkMode={false} transaction={{ merchantName: "bakery" }} />
      <Avatar.CardAvatar testID="card" cardName="Ads" displayCardIcon />
      <Avatar.UserAvatar
        testID="picture"
        displayCardIcon
        user={{ avatarUrl: "data:image/gif;base64,R0lGODlhAQABAAAAACw=" }}
      />
      <Avatar.UserAvatar testID="upload" uploadProgress={0} />
    </>,
  );
  await expect.element(page.getByTestId("merchant initials")).toHaveTextContent(/^B$/);
  // MerchantAvatar sets `darkMode` after the caller's props, so the `false` above has no effect.
  await expect
    .element(page.getByTestId("merchant-TouchableArea"))
    .toHaveStyle({ backgroundColor: themeLight.colors.invertedAccent });
  await expect.element(page.getByTestId("card CardSVG")).toBeVisible();
  await expect.element(page.getByTestId("picture Image")).toBeVisible();
  await expect.element(page.getByText("0%")).toBeVisible();
  // Zero is still a number, so the indicator takes the place of the whole disc.
  expect(page.getByTestId("upload-TouchableArea").query()).toBeNull();
});
