import { openScreen } from "~/app/core/navigation";
import { Text, useTheme } from "~/lumbrel/src";
import { WireACHTabType } from "./transferTypes";

/** The two ways to pay without waiting for a bank payment, to stand within a sentence. */
export function TransferLinks() {
  const { colors } = useTheme();
  const link = (label: string, selectedTab: WireACHTabType) => (
    <Text.Caption color={colors.action} onPress={() => openScreen("OtherWaysToPay", { selectedTab })}>
      {label}
    </Text.Caption>
  );
  return (
    <>
      {link("Wire transfer", WireACHTabType.WireTransfer)}
      {" or "}
      {link("ACH transfer", WireACHTabType.ACHDeposit)}
    </>
  );
}
