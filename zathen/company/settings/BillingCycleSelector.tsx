/*
 * A bottom sheet that lists billing cycles and reports the one pressed through onSelect; it saves
 * nothing itself. The list is filtered so that an old cycle is seen only by a company that started
 * with it. Both a choice and Cancel end by dismissing the sheet, which is given goBack as its
 * navigationDismiss.
 */
import { Fragment, useRef } from "react";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { BottomSheet, Divider, ListItem, NavigationButton, type OverlayHandle, StyledText } from "~/lumbrel/src";
import {
  DAILY_BILLING_CYCLE,
  MONTHLY_BILLING_CYCLE,
  NET25_BILLING_CYCLE,
  TWICE_MONTHLY_BILLING_CYCLE,
  WEEKLY_BILLING_CYCLE,
} from "./billingCycles";

/**
 * The order here is the order on screen. For a company whose initial cycle is Net 25 the filter
 * leaves Net 25, Weekly, Twice a month and Once a month.
 */
const cycles = [
  { id: DAILY_BILLING_CYCLE, name: "Daily", isOld: true },
  { id: NET25_BILLING_CYCLE, name: "Net 25", isOld: true },
  { id: WEEKLY_BILLING_CYCLE, name: "Weekly" },
  { id: TWICE_MONTHLY_BILLING_CYCLE, name: "Twice a month" },
  { id: MONTHLY_BILLING_CYCLE, name: "Once a month" },
];

type BillingCycleSelectorProps = {
  /**
   * This only marks a row. As the filter goes by the initial cycle, an old one stays on offer
   * after another has been picked.
   */
  selectedBillingCycle?: string;
  /** The company's present one: the old cycles are kept by those alone that have them. */
  initialBillingCycleType?: string;
  onSelect(billingCycle: string): void;
};

/** A billing cycle to choose within a form. */
export function BillingCycleSelector(props: BillingCycleSelectorProps) {
  const { selectedBillingCycle, initialBillingCycleType, onSelect } = props;
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const close = () => void sheet.current?.dismiss();
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <SubPageHeader
        ignoreNotchPadding
        title="Billing cycle"
        LeftComponent={<NavigationButton.Cancel onPress={close} />}
      />
      <StyledText.BodySmall style={{ paddingHorizontal: 24, paddingBottom: 8 }}>
        Shipping fees will be applied to your current statement under the fees section.
      </StyledText.BodySmall>
      {cycles
        .filter(({ id, isOld }) => !isOld || id === initialBillingCycleType)
        .map(({ id, name }) => (
          <Fragment key={id}>
            <ListItem.Small
              title={name}
              zero
              isSelected={id === selectedBillingCycle}
              onPress={() => {
                onSelect(id);
                close();
              }}
            />
            <Divider />
          </Fragment>
        ))}
    </BottomSheet>
  );
}
