/*
 * Lays out a page where a developer makes a choice and confirms it with one button. The caller
 * owns the choice, passes its rows as children and says through `disabled` when it can't be
 * confirmed. The page itself remembers just whether an apply is under way. The button stands
 * outside the scroll view, so it stays in reach however long the list is.
 */
import { type PropsWithChildren, type ReactNode, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { FooterButton } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { ListItem } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { NavArrowMode } from "~/lumbrel/src/vessra/lists/ListItem/settings";
import { Divider } from "~/lumbrel/src/vessra/misc/Divider";
import { Text } from "~/lumbrel/src/vessra/text/Text";

type Props = PropsWithChildren<{
  title: string;
  /** The button that makes the choice hold. The app ends with it, unless `onApply` fails. */
  label: string;
  disabled?: boolean;
  onApply(): Promise<void>;
}>;

/** A choice that takes effect with the next start of the app. */
export function GatewayPage({ title, label, disabled, onApply, children }: Props) {
  const [isApplying, setApplying] = useState(false);
  function apply() {
    setApplying(true);
    // A rejection alone enables the button again. After success it stays disabled, so a second
    // press can't start the same work while the app is ending.
    onApply().catch(() => setApplying(false));
  }
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled">
        <Text.SubPageHeader style={styles.title}>{title}</Text.SubPageHeader>
        {children}
      </ScrollView>
      <FooterButton label={label} disabled={disabled || isApplying} onPress={apply} />
    </>
  );
}

type ChoiceProps = { title: string; tag?: ReactNode; disabled?: boolean; onPress(): void };

/**
 * The row takes every prop but `tag`, which becomes its value and decides whether the arrow makes
 * room for one.
 */
export const Choice = ({ tag, ...row }: ChoiceProps) => (
  <>
    <ListItem.Small {...row} value={tag} navArrowMode={tag ? NavArrowMode.VisibleWithValue : NavArrowMode.Visible} />
    <Divider inset={16} />
  </>
);

const styles = StyleSheet.create({ title: { textAlign: "center", margin: 24 } });
