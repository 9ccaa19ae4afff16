/*
 * Shows the searched text beside a button that creates it as a value of the field. A press sends
 * the text as it was typed, the button is disabled while the request runs, and a toast tells how
 * it ended. The created value goes to onCreated, which leaves choosing or saving it to the screen
 * around it.
 */
import { StyleSheet, View } from "react-native";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { useShowToast } from "../alerts";
import { useIsMounted } from "../screenHooks/useIsMounted";
import type { TagValueModel } from "./tagFieldModels";
import { createdValueIn, useCreateTagValue } from "./useCreateTagValue";

/**
 * onCreated is called at most once for each press, and not at all after a failure.
 */
type OwnTagValueProps = { tagTypeId: string; text: string; onCreated(value: TagValueModel): void };

/** Offers to add what somebody has searched for to the field's values. */
export function OwnTagValue({ tagTypeId, text, onCreated }: OwnTagValueProps) {
  const { spacing } = useTheme();
  const showToast = useShowToast();
  const isMounted = useIsMounted();
  const [createValue, { loading }] = useCreateTagValue();

  function add() {
    const onFailure = () => showToast({ text: "Failed to create field option." });
    createValue(
      { tagTypeId, value: text },
      {
        onSuccess({ data }) {
          const value = createdValueIn(data);
          // A request can succeed without a value in its answer. That counts as a failure, since
          // there would be nothing to choose.
          if (!value) return onFailure();
          showToast({ text: "Created field option." });
          // The row is gone once the search is cleared or the screen is left. The toast still
          // appears then, but the value is no longer chosen for somebody who has moved on.
          if (isMounted()) onCreated(value);
        },
        onFailure,
      },
    );
  }
  return (
    <View style={[styles.row, { paddingLeft: spacing.spacing3x }]}>
      <StyledText.BodyMedium numberOfLines={1} style={styles.text}>
        {text}
      </StyledText.BodyMedium>
      <CommonButton.Action disabled={loading} onPress={add}>
        + Add
      </CommonButton.Action>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", height: 56 },
  text: { flex: 1 },
});
