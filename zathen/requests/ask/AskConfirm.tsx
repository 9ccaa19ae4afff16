import { useRef } from "react";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import {
  BottomSheet,
  Divider,
  DividerVariant,
  FooterButton,
  FooterButtonType,
  NavigationButton,
  type OverlayHandle,
  SelectionField,
} from "~/lumbrel/src";
import { BalanceChange } from "../BalanceChange";

type AskConfirmProps = {
  budgetName: string;
  prevBalance: number;
  amount: number;
  isBudgetGroup?: boolean;
  /** The sheet has gone, and the request can go out. */
  onConfirm(): void;
};

/** Says what a request would change, before it goes out. */
function AskConfirm({
  title,
  budgetName,
  prevBalance,
  amount,
  isBudgetGroup,
  ...props
}: AskConfirmProps & { title: string }) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const close = async () => sheet.current?.dismiss();
  const confirm = async () => {
    if (await close()) props.onConfirm();
  };
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title={title}
        LeftComponent={<NavigationButton.Back onPress={() => void close()} />}
      />
      <SelectionField label={isBudgetGroup ? "Group" : "Budget"} value={budgetName} locked hideSeparator />
      <Divider variant={DividerVariant.INSET} />
      <BalanceChange labels={["Current balance", "New balance"]} before={prevBalance} amount={amount} />
      <FooterButton
        type={FooterButtonType.ACTION}
        label="Request"
        testID="request button confirm"
        onPress={() => void confirm()}
      />
    </BottomSheet>
  );
}

export const RequestFundsConfirm = (props: AskConfirmProps) => <AskConfirm {...props} title="Confirm request" />;
export const RequestLimitIncreaseConfirm = (props: AskConfirmProps) => <AskConfirm {...props} title="Confirm" />;
