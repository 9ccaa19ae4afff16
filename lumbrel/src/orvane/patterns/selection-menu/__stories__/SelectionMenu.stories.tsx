/*
 * Shows the selection menu open from the start, for either platform variant. The story holds what
 * the menu leaves to its caller, namely whether it is open and which id is chosen: choosing or
 * cancelling closes it, and the trigger opens it again.
 */
import { useState } from "react";
import { View } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { PickerChevronsIcon } from "../../../foundation/icon/icons/PickerChevronsIcon";
import { SelectionMenu } from "../SelectionMenu";

export default { title: "Orvane/patterns/SelectionMenu" };

/**
 * One item has a description and one ends a group, so the taller row and the break between groups
 * can both be seen.
 */
const items = [
  { id: "weekly", label: "Weekly", description: "Every Monday" },
  { id: "monthly", label: "Monthly", showDivider: true },
  { id: "never", label: "Never" },
];

function OpenMenu({ variant }: { variant: PlatformVariant }) {
  // Has to come before the menu renders, as the menu and its rows ask for the variant while they
  // render.
  setPlatformVariant(variant);
  const [isOpen, setOpen] = useState(true);
  const [selected, setSelected] = useState("monthly");
  const close = () => setOpen(false);
  return (
    <Page ground="surfaceBasePaper">
      <View style={{ alignSelf: "flex-end", margin: 24 }}>
        <SelectionMenu
          items={items}
          selectedItem={selected}
          opened={isOpen}
          onItemSelected={(id) => {
            close();
            setSelected(id);
          }}
          onCancel={close}
          trigger={<PickerChevronsIcon />}
          onTriggerPressed={() => setOpen(true)}
        />
      </View>
    </Page>
  );
}

export const _Default = () => <OpenMenu variant="ios" />;
export const OnAndroid = () => <OpenMenu variant="android" />;
