/*
 * Lays out the steps in a row of equal columns, each with a mark on a connecting line and its name
 * below. The position of the current step decides everything: earlier steps get a check, later
 * ones an open circle.
 */
import { StyleSheet, View } from "react-native";
import { CheckIcon } from "../../orvane/foundation/icon/icons/CheckIcon";
import { CircleCloseIcon } from "../../orvane/foundation/icon/icons/CircleCloseIcon";
import { CircleOpenIcon } from "../../orvane/foundation/icon/icons/CircleOpenIcon";
import { Text } from "../text/Text";
import { useVessraTheme } from "../theme/vessraTheme";

/**
 * Ids must be unique, since they serve as React keys and the first match counts as current. They
 * are compared strictly, so 2 doesn't find "2".
 */
type Step = { id: string | number; stepName: string };

/** The steps of something that takes its time, and how far it has come. */
export function Stepper({ steps, currentStepId }: { steps: readonly Step[]; currentStepId?: Step["id"] }) {
  const { colors } = useVessraTheme();
  // A missing or unknown id gives -1, which puts all steps after the current one, so each shows as
  // open. With id "b" among "a", "b" and "c" this is 1: "a" is checked and "c" open.
  const current = steps.findIndex(({ id }) => id === currentStepId);
  // The outer ends of the first and last column use the same style without a colour, an unseen
  // spacer that keeps their marks centred.
  const line = <View style={[styles.line, { backgroundColor: colors.neutralSoft }]} />;
  return (
    <View style={styles.steps}>
      {steps.map(({ id, stepName }, index) => {
        const Name = index === current ? Text.BodySmallEmphasis : Text.BodySmall;
        return (
          <View key={id} style={styles.step} accessible aria-current={index === current ? "step" : undefined}>
            <View style={styles.track}>
              {index > 0 ? line : <View style={styles.line} />}
              <View style={styles.mark}>
                {index < current && <CheckIcon size={15} />}
                {index === current && <CircleCloseIcon />}
                {index > current && <CircleOpenIcon fill={colors.iconSecondary} />}
              </View>
              {index < steps.length - 1 ? line : <View style={styles.line} />}
            </View>
            <Name style={styles.name}>{stepName}</Name>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { flexDirection: "row", width: "100%", paddingHorizontal: 8 },
  step: { flex: 1 },
  track: { flexDirection: "row", alignItems: "center" },
  line: { flex: 1, height: 1 },
  mark: { width: 48, height: 32, alignItems: "center", justifyContent: "center" },
  name: { textAlign: "center", paddingHorizontal: 3 },
});
