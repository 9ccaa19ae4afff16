import { useRef } from "react";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { usePermittedActions } from "~/app/core/permissions";
import {
  BottomSheet,
  CurrencyInputField,
  Divider,
  DividerVariant,
  FooterButton,
  FooterButtonType,
  ListItem,
  NavigationButton,
  type OverlayHandle,
  Text,
} from "~/lumbrel/src";

type RequestReimbursementConfirmProps = { budgetName: string; amount: number; onConfirm(): void };

/** Says once more what is about to be asked for. */
export function RequestReimbursementConfirmBottomSheet(props: RequestReimbursementConfirmProps) {
  const { budgetName, amount, onConfirm } = props;
  const { goBack } = useCoreNavigation();
  const { permittedActions } = usePermittedActions();
  const sheet = useRef<OverlayHandle>(null);
  const close = async () => sheet.current?.dismiss();
  const confirm = async () => {
    if (await close()) onConfirm();
  };
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title="Confirm request"
        LeftComponent={<NavigationButton.Back onPress={() => void close()} />}
      />
      {permittedActions?.viewBudgets && (
        <>
          <ListItem.Small title="Budget" value={budgetName} />
          <Divider variant={DividerVariant.INSET} isEmphasis />
        </>
      )}
      <CurrencyInputField.Inline title="Total" value={amount} emphasized locked testID="sum amount" />
      <Text.Caption style={{ textAlign: "center", padding: 24 }}>
        *This amount will be reimbursed to you after approval
      </Text.Caption>
      <FooterButton
        label="Request"
        amount={amount}
        type={FooterButtonType.ACTION}
        onPress={() => void confirm()}
        testID="reimbursement request button confirm"
      />
    </BottomSheet>
  );
}
