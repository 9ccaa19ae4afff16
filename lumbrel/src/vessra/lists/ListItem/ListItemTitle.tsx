import { isValidElement, type ReactNode } from "react";
import { Text, View } from "react-native";
import { useFittingText } from "~/platform/fittingText";
import { Line } from "~/platform/plain";
import { createVessraThemedStyles, useVessraTheme } from "../../theme/vessraTheme";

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
  const styles = useStyles();
  if (!title) return null;
  if (isValidElement(title)) return disabled ? <View style={{ opacity: 0.3 }}>{title}</View> : title;

  const isPlain = !disabled && zero && !isSelected;
  return (
    <Line
      isSingle={enforceSingleLineTitle}
      style={[isPlain ? styles.plain : styles.title, disabled && styles.disabled]}
      testID={isSelected ? `${testID} selected` : testID}
    >
      {title}
    </Line>
  );
}

/** For the few rows of a menu: on a narrow phone with large letters it is as small as its longest word needs to stay whole. */
export function MenuTitle({ text }: { text: string }) {
  const styles = useStyles();
  const { fontSize = 17 } = useVessraTheme().fonts.fieldValueStandard;
  return (
    <Text ref={useFittingText(text, fontSize)} style={styles.plain}>
      {text}
    </Text>
  );
}

const useStyles = createVessraThemedStyles(({ colors, fonts }) => ({
  title: { ...fonts.fieldValueSelected, color: colors.basic, marginRight: 16 },
  plain: { ...fonts.fieldValueStandard, color: colors.basic, marginRight: 24 },
  disabled: { color: colors.neutralSubNeutral },
}));
