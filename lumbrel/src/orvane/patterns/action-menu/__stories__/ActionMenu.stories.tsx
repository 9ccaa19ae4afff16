import { useState } from "react";
import { View } from "react-native";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { OrvaneIcons } from "../../../foundation/icon";
import { useOrvaneTheme } from "../../../theme/orvaneTheme";
import { StyledText } from "../../styled-text/StyledText";
import { ActionMenu } from "../ActionMenu";
import { ActionMenuItemType } from "../ActionMenuItem";
import { MenuTriggerButton } from "../MenuTriggerButton";

export default { title: "Orvane/patterns/Action menu" };

function Menus({ variant }: { variant: PlatformVariant }) {
  const { colors } = useOrvaneTheme();
  const [chosen, setChosen] = useState("nothing");
  setPlatformVariant(variant);
  const groups = [
    {
      actionItems: [
        { text: "Edit", Icon: OrvaneIcons.Edit, onPress: () => setChosen("edit") },
        { text: "Share", Icon: OrvaneIcons.Share, onPress: () => setChosen("share") },
      ],
    },
    {
      actionItems: [
        {
          text: "Delete",
          Icon: OrvaneIcons.Delete,
          type: ActionMenuItemType.DANGER,
          onPress: () => setChosen("delete"),
        },
      ],
    },
  ];
  return (
    <View style={{ flex: 1, justifyContent: "space-between", padding: 16, backgroundColor: colors.surfaceBasePaper }}>
      <View style={{ flexDirection: "row", justifyContent: "space-between" }}>
        <ActionMenu itemGroups={groups} menuTrigger={<StyledText.BodyMedium>Actions</StyledText.BodyMedium>} />
        <ActionMenu itemGroups={groups} menuTrigger={MenuTriggerButton} />
      </View>
      <StyledText.BodyMedium>Chosen: {chosen}</StyledText.BodyMedium>
      <View style={{ alignItems: "flex-end" }}>
        <ActionMenu itemGroups={groups} menuTrigger={MenuTriggerButton} />
      </View>
    </View>
  );
}

export const OnIOS = () => <Menus variant="ios" />;
export const OnAndroid = () => <Menus variant="android" />;
