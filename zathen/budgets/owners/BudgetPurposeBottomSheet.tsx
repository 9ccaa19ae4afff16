/*
 * Shows a budget's purpose in a sheet of fixed height, where long text scrolls. An Edit button
 * appears only if a handler is given, and pressing it closes the sheet before the handler runs.
 */
import { useRef } from "react";
import { ScrollView } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { BottomSheet, CommonButton, type OverlayHandle, StyledText, useTheme } from "~/lumbrel/src";

type BudgetPurposeBottomSheetProps = {
  description: string;
  /** Runs when the sheet has gone. Missing where nobody may change the purpose. */
  onEdit?(): void;
};

/** Shows what a budget is for, however long that is. */
export function BudgetPurposeBottomSheet({ description, onEdit }: BudgetPurposeBottomSheetProps) {
  const { goBack } = useCoreNavigation();
  const { spacing } = useTheme();
  const sheet = useRef<OverlayHandle>(null);
  const edit = async () => {
    // Waits for the dismissal and goes on only if it reports success, so that whatever onEdit
    // opens doesn't meet this sheet still on screen. Without a mounted sheet the result is
    // undefined, and nothing is edited.
    if (await sheet.current?.dismiss()) onEdit?.();
  };
  return (
    <BottomSheet ref={sheet} height={300} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title="Budget purpose"
        RightComponent={onEdit && <CommonButton.Action onPress={() => void edit()}>Edit</CommonButton.Action>}
      />
      <ScrollView
        contentContainerStyle={{
          paddingHorizontal: spacing.spacing3x,
          paddingTop: spacing.spacing4x,
          paddingBottom: 40,
        }}
      >
        <StyledText.BodyMedium>{description}</StyledText.BodyMedium>
      </ScrollView>
    </BottomSheet>
  );
}
