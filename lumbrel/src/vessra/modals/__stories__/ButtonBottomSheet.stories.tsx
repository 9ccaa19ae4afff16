/*
 * Opens a sheet with a plain, a disabled and a destructive action, followed by the default Cancel
 * button. Without children it is labelled "Actions" and has no divider above the first button.
 */
import { logPress } from "~/lumbrel/stories/logPress";
import { OpenedBy } from "~/lumbrel/stories/OpenedBy";
import { ButtonBottomSheet } from "../ButtonBottomSheet";

export default { title: "Vessra/ButtonBottomSheet" };

export const Example = () => (
  <OpenedBy label="Open">
    {(close) => (
      <ButtonBottomSheet
        navigationDismiss={close}
        actions={[
          { label: "Edit budget", onPress: logPress },
          { label: "Archive", disabled: true, onPress: logPress },
          { label: "Delete budget", isDestructive: true, onPress: logPress },
        ]}
      />
    )}
  </OpenedBy>
);
