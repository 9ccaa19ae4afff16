/*
 * Checks that a `CoreApp` mounted inside another takes `navigationRef` for itself, and that
 * `closeOverlays` hands it back to the outer app while the inner one is still mounted.
 */
import { useState } from "react";
import { Pressable, Text } from "react-native";
import { expect, test } from "vitest";
import { closeOverlays } from "~/lumbrel/src/overlay/closeOverlays";
import { button, shown } from "~/testing/screen";
import { navigationRef } from "../navigation/navigationRef";
import { CoreApp } from "./CoreApp";
import { openCoreApp } from "./openCoreApp";

function Gallery() {
  const [isOpen, setOpen] = useState(false);
  return isOpen ? (
    <CoreApp>
      <Text>A story of the app</Text>
    </CoreApp>
  ) : (
    <Pressable role="button" onPress={() => setOpen(true)}>
      <Text>Open</Text>
    </Pressable>
  );
}

test("a lock covers the whole app, also while the gallery shows a story of it", async () => {
  await openCoreApp(<Gallery />);
  const app = navigationRef.current;
  await button("Open").click();
  await shown("A story of the app");
  // Waits until the story's container has replaced the reference; otherwise the last assertion
  // would hold even if nothing had been taken over.
  await expect.poll(() => navigationRef.current).not.toBe(app);
  closeOverlays(); // which each lock begins with
  expect(navigationRef.current).toBe(app);
});
