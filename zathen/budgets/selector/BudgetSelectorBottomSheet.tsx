/*
 * Puts the budget lists into a bottom sheet and hands a chosen budget to the caller after the
 * sheet has been dismissed. Cancel and a choice both leave through the sheet's own dismiss,
 * reached by one ref; a choice also waits for it before calling onPress.
 */
import { type ReactNode, useRef } from "react";
import { SafeAreaView } from "react-native-safe-area-context";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { BottomSheet, NavigationButton, type OverlayHandle } from "~/lumbrel/src";
import { useWindowSize } from "~/platform/windowSize";
import { BudgetChoiceLists, type BudgetChoiceProps } from "./BudgetChoiceLists";

type SheetProps = BudgetChoiceProps & {
  /** Stands below the lists. */
  bottomContent?: ReactNode;
};

/** The same over the screen that a budget is chosen for. It is gone before the choice is told. */
export function BudgetSelectorBottomSheet({ onPress, bottomContent, ...choice }: SheetProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const { height } = useWindowSize();
  // onDone does nothing here because a choice already dismisses the sheet; going back once more
  // would take away the screen beneath it.
  return (
    <BottomSheet ref={sheet} height={height - 100} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title="Active budget"
        LeftComponent={<NavigationButton.Cancel onPress={() => void sheet.current?.dismiss()} />}
      />
      <BudgetChoiceLists
        {...choice}
        onPress={(budget) => sheet.current?.dismiss().then(() => onPress(budget))}
        onDone={() => {}}
      />
      {bottomContent && <SafeAreaView edges={["bottom"]}>{bottomContent}</SafeAreaView>}
    </BottomSheet>
  );
}
