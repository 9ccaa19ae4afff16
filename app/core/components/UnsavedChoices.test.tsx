/*
 * Checks that a step back from a form asks first while `UnsavedChoices` is mounted, and leaves at
 * once while it isn't. The small form mounts it only after a choice, so one screen serves both
 * cases.
 */
import { useState } from "react";
import { Text, View } from "react-native";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, shown } from "~/testing/screen";
import { stepBack } from "../../navigation/stepBack";
import { featureScreens } from "../navigation/screens";
import { currentRoute, openCoreApp } from "../testing/openCoreApp";
import { openRoute } from "../testing/openRoute";
import { UnsavedChoices } from "./UnsavedChoices";

function Flowers() {
  const [chosen, choose] = useState<string>();
  return (
    <View>
      <Text role="button" onPress={() => choose("Roses")}>
        Roses
      </Text>
      {chosen && <UnsavedChoices />}
    </View>
  );
}

test("a step back asks for what was chosen, and for nothing else", async () => {
  await openSignedInPhone();
  await openCoreApp(<View />, { screens: featureScreens("garden", { flowers: { Component: Flowers } }) });
  openRoute("flowers");
  await expect.element(button("Roses")).toBeVisible();
  stepBack();
  // Nothing was chosen, so the route is back at the first screen without a question.
  await expect.poll(currentRoute).toBe("screen");

  openRoute("flowers");
  // The choice mounts the marker, and that makes the next step back ask.
  await button("Roses").click();
  stepBack();
  await shown("Discard your changes?");
  await button("Keep editing").click();
  await expect.element(page.getByText("Roses")).toBeVisible();
});
