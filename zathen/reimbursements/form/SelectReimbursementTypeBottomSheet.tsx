/*
 * Offers three ways to ask for money back: a purchase, a trip from the map, or a trip with typed
 * miles. What useMayFile answers decides whether the buttons, a refusal or its own substitute is
 * shown. A press first closes the sheet and only then begins the form, so the two steps must keep
 * their order.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { customText } from "~/app/configuration/registries";
import { useCoreNavigation } from "~/app/core/navigation";
import { ReimbursementType } from "~/app/core/schemaEnums";
import { BottomSheet, FancyButton, type OverlayHandle, StyledText, useThemeImages } from "~/lumbrel/src";
import { begin, type ReimbursementInputMethod, useMayFile } from "./start";

type SelectReimbursementTypeProps = {
  /**
   * Kept apart from the other props, since begin takes it as a second argument, even when it is
   * null or missing.
   */
  budgetId?: string | null;
  userId: string;
  createdFromReimbursementsScreen?: boolean;
};

/** The kinds of expenses that somebody can ask back. */
export function SelectReimbursementTypeBottomSheet({ budgetId, ...start }: SelectReimbursementTypeProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const { reimbursements: pictures } = useThemeImages();
  const { mayFile, instead } = useMayFile();
  const { outOfPocketSubTitle, fromMapsSubTitle, manualAddSubTitle } =
    customText.reimbursements.reimbursementTypeDialog;
  // Called while rendering, it only returns the handler for a button; nothing is dismissed or
  // begun before the press.
  const choose = (type: ReimbursementType, inputMethod?: ReimbursementInputMethod) => async () => {
    // Nothing begins if dismiss resolves to something falsy, or if the sheet is no longer mounted
    // and the ref is null.
    if (await sheet.current?.dismiss()) void begin({ ...start, type, inputMethod }, budgetId);
  };
  // Undefined and false are told apart strictly: a plain falsy test would show the refusal before
  // there is an answer.
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <ScrollView contentContainerStyle={styles.content}>
        {mayFile === undefined && instead}
        {mayFile === false && (
          <StyledText.BodyMedium>You can't request reimbursements at the moment.</StyledText.BodyMedium>
        )}
        {mayFile && (
          <>
            <FancyButton.Title
              title="Out of pocket"
              subtitle={outOfPocketSubTitle(customText.appName)}
              imageSrc={pictures?.createPurchase}
              onPress={choose(ReimbursementType.PURCHASE)}
            />
            <FancyButton.Title
              title="Mileage from maps"
              subtitle={fromMapsSubTitle}
              imageSrc={pictures?.createFromMap}
              onPress={choose(ReimbursementType.MILEAGE, "MAPS")}
            />
            <FancyButton.Title
              title="Mileage manual add"
              subtitle={manualAddSubTitle}
              imageSrc={pictures?.createMileage}
              onPress={choose(ReimbursementType.MILEAGE, "MANUAL")}
            />
          </>
        )}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ content: { gap: 16, padding: 24 } });
