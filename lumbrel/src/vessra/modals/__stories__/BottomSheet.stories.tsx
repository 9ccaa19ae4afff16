/*
 * Opens a sheet with a fixed height of 400, twice that of its red content, so the space left over
 * can be seen.
 */
import { View } from "react-native";
import { OpenedBy } from "~/lumbrel/stories/OpenedBy";
import { BottomSheet } from "../BottomSheet";

export default { title: "Vessra/BottomSheet" };

export const Example = () => (
  <OpenedBy label="hello">
    {(close) => (
      <BottomSheet navigationDismiss={close} doneButton height={400}>
        <View style={{ height: 200, backgroundColor: "red" }} />
      </BottomSheet>
    )}
  </OpenedBy>
);
