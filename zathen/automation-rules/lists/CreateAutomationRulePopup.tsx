/*
 * Offers one or two kinds of rule in a bottom sheet and runs the callback of the one pressed. It
 * creates nothing itself: the screen that opens the popup decides what each choice does. The
 * budget choice is there only if its callback was given.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useCoreNavigation } from "~/app/core/navigation";
import { BottomSheet, FancyButton, type OverlayHandle, useThemeImages } from "~/lumbrel/src";

type CreateAutomationRulePopupProps = { createBudgetRuleSelected?(): void; createMerchantRuleSelected(): void };

/** Asks which kind of rule somebody wants to make. */
export function CreateAutomationRulePopup(props: CreateAutomationRulePopupProps) {
  const { createBudgetRuleSelected, createMerchantRuleSelected } = props;
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const images = useThemeImages().automationRules;
  // Waits until the sheet is dismissed before it calls create, since create opens another screen
  // and would otherwise do so while the sheet is still closing.
  const closeAnd = (create: () => void) => async () => {
    await sheet.current?.dismiss();
    create();
  };
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <View style={styles.choices}>
        {createBudgetRuleSelected && (
          <FancyButton.Title
            imageSrc={images?.createBudgetRule}
            title="Budget rule"
            subtitle="These rules adjust fields for all transactions in your selected budget."
            onPress={closeAnd(createBudgetRuleSelected)}
          />
        )}
        <FancyButton.Title
          imageSrc={images?.createMerchantRule}
          title="Merchant rule"
          subtitle="These rules adjust fields based on the merchant name."
          onPress={closeAnd(createMerchantRuleSelected)}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ choices: { gap: 16, padding: 24 } });
