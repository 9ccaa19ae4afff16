/*
 * Shows the drawings of the icon index on three Storybook pages: a list at their own sizes, a
 * sheet for comparing them, and the two card patterns in frames shaped like a card. The pages read
 * the names from the index itself, so a new export turns up without a change here. Both icon pages
 * look in `special` first and fall back to the plain export.
 */
import type { ComponentType, ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Text } from "../../../text/Text";
import { useVessraTheme } from "../../../theme/vessraTheme";
import * as drawings from "..";

export default { title: "Vessra/Icons" };

/**
 * The patterns are drawn in boxes of a set height instead, so they are taken out here. `IconName`
 * and both icon pages then leave them out too.
 */
const { CardPattern, TesmerCardPattern, ...icons } = drawings;
type IconName = keyof typeof icons;

/** Drawings that are too small, or can't be seen, as they come. */
const special: { [name in IconName]?: () => ReactNode } = {
  // The entries take no props, so a size given by a page doesn't reach the drawing: this one stays
  // at 40 in `SideBySide` as well.
  BudgetIcon: () => <icons.BudgetIcon size={40} />,
  BudgetsIcon: () => <icons.BudgetsIcon size={40} />,
  BudgetLimitIncreaseIcon: () => <icons.BudgetLimitIncreaseIcon size={40} />,
  EmailLockIcon: () => <icons.EmailLockIcon size={30} />,
  PinIcon: () => <icons.PinIcon size={30} />,
  // A hook may be called here because the pages render the entry as a component, `<Icon />`, and
  // don't call it as a function.
  InfoIcon: () => <icons.InfoIcon color={useVessraTheme().colors.basic} />,
  UnUsedBalanceIcon: () => <icons.UnUsedBalanceIcon width={15} />,
};

const Row = ({
  title,
  backgroundColor,
  children,
}: {
  title: string;
  backgroundColor?: string;
  children: ReactNode;
}) => (
  <View style={[styles.row, { backgroundColor }]}>
    <Text.BodyStandard style={styles.title}>{title}</Text.BodyStandard>
    {children}
  </View>
);

/** Each drawing as large as it comes. */
export const _Icons = () => (
  <ScrollView contentContainerStyle={styles.list}>
    {(Object.keys(icons) as IconName[]).map((name) => {
      // Rendered without props, so a drawing that can't do without one needs an entry in
      // `special`. An undefined background leaves the row as it is.
      const Icon: ComponentType = special[name] ?? icons[name];
      return (
        <Row key={name} title={name} backgroundColor={name === "RavadurLogoWordmark" ? "lightgray" : undefined}>
          <View style={styles.icon}>
            <Icon />
          </View>
        </Row>
      );
    })}
    {Object.entries({ CardPattern, TesmerCardPattern }).map(([name, Pattern]) => (
      <Row key={name} title={name}>
        <View style={styles.pattern}>
          <Pattern />
        </View>
      </Row>
    ))}
  </ScrollView>
);

/** All at one size: one that is heavier or smaller than its neighbours stands out. */
export const SideBySide = () => (
  <ScrollView contentContainerStyle={styles.sheet}>
    {(Object.keys(icons) as IconName[])
      .filter((name) => !/Logo[A-Z]/.test(name))
      .map((name) => {
        // Names with a capital after "Logo", such as `RavadurLogoWordmark`, have been filtered out
        // by now. The label below drops the ending: `BudgetIcon` reads "Budget".
        const Icon = (special[name] ?? icons[name]) as ComponentType<{ size?: number }>;
        return (
          <View key={name} style={styles.cell}>
            <View style={styles.drawing}>
              <Icon size={48} />
            </View>
            <Text.GraphAxisLabel numberOfLines={1} style={styles.name}>
              {name.replace(/Icon$/, "")}
            </Text.GraphAxisLabel>
          </View>
        );
      })}
  </ScrollView>
);

/** As card faces have them. */
export function CardPatterns() {
  const { colors } = useVessraTheme();
  return (
    <View style={styles.cards}>
      {[CardPattern, TesmerCardPattern].map((Pattern) => (
        <View key={Pattern.name} style={[styles.card, { borderColor: colors.neutralSoft }]}>
          <Pattern />
        </View>
      ))}
    </View>
  );
}

/**
 * `drawing` cuts off what is larger than 72 by 52, so a wide icon can't run into its neighbour,
 * and `card` clips the pattern to its rounded corners.
 */
const styles = StyleSheet.create({
  list: { padding: 20 },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 20, marginBottom: 10 },
  title: { flexShrink: 1, minWidth: 120 },
  icon: { alignItems: "center", justifyContent: "center" },
  pattern: { height: 200, flex: 1 },
  sheet: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", padding: 8 },
  cell: { width: 90, alignItems: "center", paddingVertical: 8, gap: 4 },
  drawing: { width: 72, height: 52, alignItems: "center", justifyContent: "center", overflow: "hidden" },
  name: { alignSelf: "stretch", textAlign: "center" },
  cards: { alignItems: "center", gap: 24, padding: 24 },
  card: { width: 304, height: 206, borderRadius: 14, borderWidth: 1, overflow: "hidden" },
});
