import { isValidElement, type ReactNode } from "react";
import { View } from "react-native";
import { Line } from "~/platform/plain";
import { useVessraTheme } from "../../theme/vessraTheme";

export type ListItemTitleProps = {
  title?: ReactNode;
  enforceSingleLineTitle?: boolean;
  isSelected?: boolean;
  disabled?: boolean;
  /** In the standard style until the row is selected. */
  zero?: boolean;
  testID?: string;
};

export function ListItemTitle(props: ListItemTitleProps) {
  const { title, enforceSingleLineTitle, isSelected, disabled, zero, testID = "title" } = props;
  const { colors, fonts } = useVessraTheme();
  if (!title) return null;
  if (isValidElement(title)) return disabled ? <View style={{ opacity: 0.3 }}>{title}</View> : title;

  const isPlain = !disabled && zero && !isSelected;
  return (
    <Line
      isSingle={enforceSingleLineTitle}
      style={[
        isPlain ? fonts.fieldValueStandard : fonts.fieldValueSelected,
        { color: disabled ? colors.neutralSubNeutral : colors.basic, marginRight: isPlain ? 24 : 16 },
      ]}
      testID={isSelected ? `${testID} selected` : testID}
    >
      {title}
    </Line>
  );
}
