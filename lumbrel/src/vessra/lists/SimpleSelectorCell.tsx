/*
 * Draws one row of a choice and handles no presses itself; `SelectorRow` wraps it in the pressable
 * part and passes down whether it is selected.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CheckIcon } from "../../orvane/foundation/icon/icons/CheckIcon";
import { Avatar } from "../Avatar/Avatar";
import { AvatarSize } from "../Avatar/AvatarSize";
import { Text } from "../text/Text";
import { TextOrElement } from "../text/TextOrElement";
import { useVessraTheme } from "../theme/vessraTheme";

export type SimpleSelectorCellProps = {
  text?: string;
  subtitleText?: ReactNode;
  avatarUrl?: string | null;
  showAvatar?: boolean;
  isSelected?: boolean;
  /**
   * Only greys the texts; the avatar and the check mark aren't told of it.
   */
  disabled?: boolean;
  testID?: string;
};

/** A row to choose: a text, perhaps a face in front of it, and a check mark when it is chosen. */
export function SimpleSelectorCell(props: SimpleSelectorCellProps) {
  const { text, isSelected = false, testID = "SimpleSelectorCell" } = props;
  const { colors } = useVessraTheme();
  const color = props.disabled ? colors.neutralSubNeutral : undefined;
  // Selection shows in the text style, the check mark and the label's test id: "x" becomes "x
  // selected", so an exact search for "x" no longer finds a chosen row's label.
  const Label = isSelected ? Text.FieldValueSelected : Text.FieldValueStandard;
  return (
    <View style={styles.cell}>
      {props.showAvatar && (
        <Avatar.UserAvatar size={AvatarSize.Standard} user={{ avatarUrl: props.avatarUrl, displayName: text }} />
      )}
      <View style={styles.texts}>
        <Label color={color} testID={isSelected ? `${testID} selected` : testID}>
          {text}
        </Label>
        <TextOrElement as={Text.FieldValueSub} color={color}>
          {props.subtitleText}
        </TextOrElement>
      </View>
      {isSelected && <CheckIcon />}
    </View>
  );
}

/**
 * `texts` takes up the free width, which pushes the check mark to the right edge.
 */
const styles = StyleSheet.create({
  cell: { flexDirection: "row", alignItems: "center", paddingHorizontal: 18, paddingVertical: 12 },
  texts: { flex: 1, marginLeft: 8 },
});
