import { isValidElement, type ReactNode } from "react";
import { View } from "react-native";
import { Text } from "../../text/Text";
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
  const { colors } = useVessraTheme();
  if (!title) return null;
  if (isValidElement(title)) return disabled ? <View style={{ opacity: 0.3 }}>{title}</View> : title;

  const isPlain = !disabled && zero && !isSelected;
  const Title = isPlain ? Text.FieldValueStandard : Text.FieldValueSelected;
  return (
    <Title
      color={disabled ? colors.neutralSubNeutral : undefined}
      numberOfLines={enforceSingleLineTitle ? 1 : undefined}
      style={{ marginRight: isPlain ? 24 : 16 }}
      testID={isSelected ? `${testID} selected` : testID}
    >
      {title}
    </Title>
  );
}
