/*
 * Draws a pressable tile with a network's logo above a line of text. The logo's background follows
 * the pressed state, which Pressable hands to its render function.
 */
import { Pressable, type PressableProps, StyleSheet, View } from "react-native";
import { ProgramIcon } from "~/app/core/company";
import { Text, useTheme } from "~/lumbrel/src";

/**
 * Style and children are left out because the tile sets both itself.
 */
type CompanyProgramButtonActionProps = Omit<PressableProps, "style" | "children"> & {
  /**
   * Optional in PressableProps, but required here.
   */
  accessibilityLabel: string;
  /** Under the logo. */
  actionText: string;
  /** The network's name. */
  program?: string | null;
};

/** One of the company's lines, with its network's logo. */
export function CompanyProgramButtonAction({ actionText, program, ...props }: CompanyProgramButtonActionProps) {
  const { colors, spacing } = useTheme();
  // The role stands before the spread props, so a caller can replace it; the style stands after
  // them and can't be replaced.
  return (
    <Pressable accessibilityRole="button" {...props} style={styles.tile}>
      {({ pressed }) => (
        <>
          <View
            style={[
              styles.logo,
              {
                borderRadius: spacing.spacing3x,
                backgroundColor: pressed
                  ? colors.vorlTileInteractiveColorBackgroundPressed
                  : colors.vorlTileInteractiveColorBackgroundDefault,
              },
            ]}
          >
            <ProgramIcon networkName={program} mcSize={40} visaSize={50} ignoreDarkMode />
          </View>
          <Text.ButtonLabelSmallSentence color={colors.action} style={styles.label}>
            {actionText}
          </Text.ButtonLabelSmallSentence>
        </>
      )}
    </Pressable>
  );
}

/**
 * At 45% width two tiles fill 90% of a row, and a third wraps.
 */
const styles = StyleSheet.create({
  tile: { width: "45%", gap: 8 },
  logo: { height: 80, alignItems: "center", justifyContent: "center" },
  label: { textAlign: "center" },
});
