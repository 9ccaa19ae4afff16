/*
 * Offers two sources of money for a card, each with the amount available, and reports the one that
 * was pressed. Options and the cancel button all close the sheet through its handle, and the sheet
 * in turn leaves the route through `goBack`. The choice is passed on only after the sheet has been
 * dismissed.
 */
import { useRef } from "react";
import { StyleSheet } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { CardFundType } from "~/app/core/schemaEnums";
import {
  BottomSheet,
  Divider,
  formatUsCurrency,
  NavigationButton,
  type OverlayHandle,
  StyledText,
} from "~/lumbrel/src";
import { PressableHighlight } from "~/lumbrel/src/interaction/PressableHighlight";

type CardTypeBottomSheetProps = {
  /** In cents. */
  budgetFunds: number;
  /**
   * In cents as well, and shown beside the member card option.
   */
  memberFunds: number;
  /**
   * Not called when somebody cancels, so the caller's former fund type stands.
   */
  onChange(fundType: CardFundType): void;
};

/** Asks whether the budget pays for a new card or its maker's part of it. */
export function CardTypeBottomSheet({ budgetFunds, memberFunds, onChange }: CardTypeBottomSheetProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  // Waits for the dismissal before telling the caller, whose form would otherwise change while the
  // sheet is still open. If the handle is missing or the dismissal yields a false value, the
  // choice is dropped.
  const choose = async (fundType: CardFundType) => {
    if (await sheet.current?.dismiss()) onChange(fundType);
  };
  // A plain function that returns elements, so both options share one layout and differ in type
  // and text. `void` marks the promise of `choose` as deliberately not awaited.
  const option = (fundType: CardFundType, title: string, description: string) => (
    <PressableHighlight onPress={() => void choose(fundType)} style={styles.option}>
      <StyledText.BodyMediumEmphasis>{title}</StyledText.BodyMediumEmphasis>
      <StyledText.BodySmall>{description}</StyledText.BodySmall>
    </PressableHighlight>
  );
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <SubPageHeader
        ignoreNotchPadding
        title="Card type"
        LeftComponent={<NavigationButton.Cancel onPress={() => void sheet.current?.dismiss()} />}
      />
      <StyledText.BodySmall style={styles.question}>What type of card would you like to create?</StyledText.BodySmall>
      {option(
        CardFundType.BUDGET,
        `Vendor card - ${formatUsCurrency(budgetFunds)} available`,
        "Uses funds from the pool of available budget funds. Visible at the budget level.",
      )}
      <Divider />
      {option(
        CardFundType.MEMBER,
        `Member card - ${formatUsCurrency(memberFunds)} available`,
        "Uses funds personally assigned to you. Visible to you only in your wallet.",
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  question: { paddingHorizontal: 24, paddingBottom: 8 },
  option: { paddingHorizontal: 24, paddingVertical: 13 },
});
