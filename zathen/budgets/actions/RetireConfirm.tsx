/*
 * Provides the sheets that ask for confirmation before a budget or group is retired or brought
 * back. The retire sheets print the counts they are given and report the answer through a
 * callback. The unretire sheet keeps two choices in its own state and hands them over on
 * confirmation. None of them changes any budget itself: that work, and the counting, belongs to
 * the caller.
 */
import { type ComponentType, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ConfirmSheet } from "~/app/core/components";
import { OrvaneIcons, StyledText, Switch, Text } from "~/lumbrel/src";

/**
 * Icon is a component, not an element, and is rendered without props, so it has to manage with its
 * defaults.
 */
type AffectedProps = { Icon: ComponentType; name: string; count: number; text: string };

/**
 * Puts the count in parentheses after the name, so "Owners" with 2 reads "Owners (2)". A count of
 * 0 is printed as well: a part with nothing in it isn't hidden.
 */
const Affected = ({ Icon, name, count, text }: AffectedProps) => (
  <View style={styles.affected}>
    <Icon />
    <View style={styles.texts}>
      <StyledText.BodyMediumEmphasis>{`${name} (${count})`}</StyledText.BodyMediumEmphasis>
      <StyledText.BodySmall>{text}</StyledText.BodySmall>
    </View>
  </View>
);

/**
 * userCount is printed under "Members" and ownerCount under "Owners", so a caller that includes
 * owners in userCount would show them twice.
 */
type RetireProps = { cardCount: number; userCount: number; ownerCount: number; onConfirmRetire(): void };

/**
 * The warnings are fixed texts that don't depend on the counts: with a cardCount of 0 the sheet
 * still says that vendor cards will be frozen.
 */
export const BudgetRetireConfirm = ({ cardCount, userCount, ownerCount, onConfirmRetire }: RetireProps) => (
  <ConfirmSheet
    title="Retire budget?"
    text="You are about to retire a budget. Vendor cards associated with this budget will be frozen and member cards will be permanently deleted. Users will no longer be able to spend out of this budget."
    answer="Retire Budget"
    isDangerous
    onConfirm={onConfirmRetire}
  >
    <Text.SectionHeader accessibilityRole="header">Affected Parts Of Budget</Text.SectionHeader>
    <Affected
      Icon={OrvaneIcons.Cards}
      name="Vendor cards"
      count={cardCount}
      text="Vendor cards associated with this budget will be frozen and member cards will be permanently deleted"
    />
    <Affected
      Icon={OrvaneIcons.Owner}
      name="Owners"
      count={ownerCount}
      text="Owners will no longer be able to manage this budget."
    />
    <Affected
      Icon={OrvaneIcons.Staff}
      name="Members"
      count={userCount}
      text="Members will no longer be able to spend out of this budget."
    />
  </ConfirmSheet>
);

/**
 * Takes the number of budgets on top of the counts of the budget sheet. It is printed as passed,
 * and the text beside it speaks of subgroups too, so the caller settles how deep to count.
 */
export const GroupRetireConfirm = ({
  budgetCount,
  cardCount,
  userCount,
  ownerCount,
  onConfirmRetire,
}: RetireProps & { budgetCount: number }) => (
  <ConfirmSheet
    title="Retire Group?"
    text="You are about to retire a group. All children budgets and subgroups will also be retired. Vendor cards associated with these budgets will be frozen and member cards will be permanently deleted. Users will no longer be able to spend out of these budgets."
    answer="Retire Group"
    isDangerous
    onConfirm={onConfirmRetire}
  >
    <Text.SectionHeader accessibilityRole="header">Affected Parts Of Group</Text.SectionHeader>
    <Affected
      Icon={OrvaneIcons.Cards}
      name="Budgets"
      count={budgetCount}
      text="All budgets that receive their funds from this group and their subgroups will be automatically retired."
    />
    <Affected
      Icon={OrvaneIcons.Cards}
      name="Vendor cards"
      count={cardCount}
      text="Vendor cards associated with this group will be frozen and member cards will be permanently deleted"
    />
    <Affected
      Icon={OrvaneIcons.Owner}
      name="Owners"
      count={ownerCount}
      text="Owners will no longer be able to manage this group."
    />
    <Affected
      Icon={OrvaneIcons.Staff}
      name="Members"
      count={userCount}
      text="Members will no longer be able to spend out of retired budgets."
    />
  </ConfirmSheet>
);

type UnretireConfirmProps = {
  /** Otherwise it is a group. */
  isBudget: boolean;
  /**
   * Both arguments are booleans, so swapping them would still compile: funds come first, cards
   * second.
   */
  onConfirmUnretire(restoreFunds: boolean, unfreezeCards: boolean): void;
};

/**
 * Both choices start switched off, so confirming at once calls onConfirmUnretire(false, false).
 * They live in this component's state, so a sheet that is mounted anew starts from off again.
 */
export function UnretireConfirm({ isBudget, onConfirmUnretire }: UnretireConfirmProps) {
  const [restoresFunds, setRestoresFunds] = useState(false);
  const [unfreezesCards, setUnfreezesCards] = useState(false);
  // For use within sentences. The title and the button need a capital and so choose their word
  // separately.
  const noun = isBudget ? "budget" : "group";
  return (
    <ConfirmSheet
      title={`Unretire ${isBudget ? "Budget" : "Group"}`}
      text={`You are about to un-retire a ${noun}. You may choose if you want to unfreeze all associated cards and allow users to spend again.`}
      answer={`Unretire ${isBudget ? "Budget" : "Group"}`}
      onConfirm={() => onConfirmUnretire(restoresFunds, unfreezesCards)}
    >
      <Choice label={`Restore ${noun} member spend ability`} value={restoresFunds} onChange={setRestoresFunds} />
      <Choice label="Un-freeze all vendor cards" value={unfreezesCards} onChange={setUnfreezesCards} />
    </ConfirmSheet>
  );
}

type ChoiceProps = { label: string; value: boolean; onChange(value: boolean): void };

/**
 * The switch keeps no value of its own: it shows the one passed in and reports each change to the
 * parent. The label is also given to the switch itself, because the text beside it isn't tied to
 * it for a screen reader.
 */
const Choice = ({ label, value, onChange }: ChoiceProps) => (
  <View style={styles.choice}>
    <StyledText.LabelSmall>{label}</StyledText.LabelSmall>
    <Switch accessibilityLabel={label} value={value} onValueChange={onChange} />
  </View>
);

/**
 * flex: 1 gives the texts the width left beside the icon, so that long ones wrap within the row.
 * The choices align at the start, so the switch sits under the beginning of its label.
 */
const styles = StyleSheet.create({
  affected: { flexDirection: "row", gap: 16 },
  texts: { flex: 1 },
  choice: { alignItems: "flex-start", gap: 8 },
});
