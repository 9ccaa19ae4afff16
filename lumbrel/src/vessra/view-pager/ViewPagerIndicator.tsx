import { range } from "es-toolkit";
import { StyleSheet, View } from "react-native";
import { movingTime } from "~/platform/motion";
import { useVessraTheme } from "../theme/vessraTheme";

type Props = { numberOfPages: number; currentPage: number; testID?: string };

const dotSize = 12;

/** The more pages there are, the closer the dots stand. */
function marginFor(numberOfPages: number) {
  if (numberOfPages < 9) return 13;
  return numberOfPages < 13 ? 8 : 3;
}

/** A dot for each page, and one that slides to the page that is shown. */
export function ViewPagerIndicator({ numberOfPages, currentPage, testID }: Props) {
  const { colors } = useVessraTheme();
  const marginHorizontal = marginFor(numberOfPages);
  const slot = dotSize + 2 * marginHorizontal;
  return (
    <View
      testID={testID}
      role="img"
      accessibilityLabel={`Page ${currentPage + 1} of ${numberOfPages}`}
      style={styles.column}
    >
      <View testID="container" style={styles.row}>
        {range(numberOfPages).map((page) => (
          <View key={page} testID="indicator" style={[styles.dot, { marginHorizontal, borderColor: colors.basic }]} />
        ))}
        <View
          testID="active-indicator"
          style={[
            styles.dot,
            styles.active,
            {
              marginHorizontal,
              borderColor: colors.action,
              backgroundColor: colors.action,
              transform: [{ translateX: slot * currentPage }],
              transitionDuration: `${movingTime(100)}ms`,
            },
          ]}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: "center", justifyContent: "center", paddingTop: 16 },
  row: { flexDirection: "row" },
  dot: { width: dotSize, height: dotSize, borderRadius: dotSize / 2, borderWidth: 1.5 },
  active: { position: "absolute", left: 0, transitionProperty: "transform", transitionTimingFunction: "linear" },
});
