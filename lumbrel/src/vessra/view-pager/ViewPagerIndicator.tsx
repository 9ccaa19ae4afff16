/*
 * Draws a row of hollow dots, one for each page, and lays a filled dot of the same size over them.
 * The page count alone decides how wide the row asks to be; the current page only moves the filled
 * dot. To assistive technology the whole is one image with a name such as "Page 2 of 5", one above
 * the zero-based index.
 */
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
  // A dot with its margin on both sides: 12 + 2 × 13 = 38 for up to eight pages, 28 for nine to
  // twelve, 18 from thirteen on.
  const slot = dotSize + 2 * marginFor(numberOfPages);
  // Both measures are relative, so the filled dot still meets its slot when the row is squeezed.
  // With five pages it is 20% of the row wide, and index 2 moves it by 200% of that, two slots.
  const place = {
    width: `${100 / numberOfPages}%`,
    transform: [{ translateX: `${100 * currentPage}%` }], // of its own width
    transitionDuration: `${movingTime(100)}ms`,
  } as const;
  return (
    <View
      testID={testID}
      role="img"
      accessibilityLabel={`Page ${currentPage + 1} of ${numberOfPages}`}
      style={styles.column}
    >
      <View testID="container" style={[styles.row, { width: slot * numberOfPages }]}>
        {range(numberOfPages).map((page) => (
          <View key={page} style={styles.slot}>
            <View testID="indicator" style={[styles.dot, { borderColor: colors.basic }]} />
          </View>
        ))}
        <View style={[styles.active, place]}>
          <View
            testID="active-indicator"
            style={[styles.dot, { borderColor: colors.action, backgroundColor: colors.action }]}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: "center", justifyContent: "center", paddingTop: 16 },
  row: { flexDirection: "row", maxWidth: "100%" }, // a narrow phone moves the dots closer together
  slot: { flex: 1, alignItems: "center" },
  dot: { width: dotSize, height: dotSize, borderRadius: dotSize / 2, borderWidth: 1.5 },
  active: {
    position: "absolute",
    left: 0,
    alignItems: "center",
    transitionProperty: "transform",
    transitionTimingFunction: "linear",
  },
});
