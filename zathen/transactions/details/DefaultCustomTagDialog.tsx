/*
 * Asks whether a value should become the default and passes the answer to one of three callbacks.
 * A button doesn't call its callback: it stores it and dismisses the dialog, and the before-remove
 * hook runs what was stored. Buttons and other ways of leaving thus end in the same place, once
 * the screen is on its way out.
 */
import { useRef, useState } from "react";
import { View } from "react-native";
import { useCoreNavigation } from "~/app/core/navigation";
import { useBeforeRemove } from "~/app/core/screenHooks";
import { Divider, InterruptDialog, type OverlayHandle, SentenceButton, Text } from "~/lumbrel/src";

type DefaultCustomTagDialogProps = {
  /** What was just chosen. */
  selectedValue: string;
  onYes(): void;
  /** Also when somebody leaves without an answer: the value itself is saved all the same. */
  onNo(): void;
  onDontAsk(): void;
};

/** Offers to fill in future purchases with the value that was just chosen for one. */
export function DefaultCustomTagDialog({ selectedValue, onYes, onNo, onDontAsk }: DefaultCustomTagDialogProps) {
  const dialog = useRef<OverlayHandle & { show(): void }>(null);
  const { goBack } = useCoreNavigation();
  const [isExplained, setIsExplained] = useState(false);
  // A ref and not state, so that the hook's callback reads the latest answer at the moment it
  // runs, without waiting for another render.
  const answer = useRef<() => void>(undefined);
  useBeforeRemove(() => (answer.current ?? onNo)());

  // The keys double as button labels, and Object.entries keeps their order, so the order here is
  // the order on screen.
  const answers = { Yes: onYes, No: onNo, "No, don't ask again": onDontAsk };
  return (
    <InterruptDialog
      ref={dialog}
      navigationDismiss={goBack}
      title={`Always use ${selectedValue} in future transactions?`}
      actions={Object.entries(answers).map(([label, report]) => (
        <View key={label}>
          <Divider />
          <SentenceButton.Neutral
            onPress={() => {
              // The first press counts. If somebody presses Yes and then No while the dialog is
              // closing, onYes stays stored.
              answer.current ??= report;
              void dialog.current?.dismiss();
            }}
          >
            {label}
          </SentenceButton.Neutral>
        </View>
      ))}
    >
      <View style={{ alignItems: "center", gap: 16, paddingTop: 16, paddingHorizontal: 24, paddingBottom: 32 }}>
        <SentenceButton.Action onPress={() => setIsExplained(!isExplained)}>
          {`Learn ${isExplained ? "Less" : "More"}`}
        </SentenceButton.Action>
        {isExplained && (
          <Text.Caption style={{ textAlign: "center" }}>
            Let us do some of the work for you. Setting up a default custom field will help you categorize your
            transactions a lot faster. You can always change this in your settings.
          </Text.Caption>
        )}
      </View>
    </InterruptDialog>
  );
}
