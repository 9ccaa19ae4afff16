/*
 * Draws the settings row for low balance autopay. A hindrance, if there is one, takes over the
 * caption and disables the row; otherwise the caption tells what the active autopay does, or
 * recommends it. The On or Off beside it comes from autoPay alone, so it can read On while the row
 * is disabled.
 */
import { openScreen } from "~/app/core/navigation";
import { AutodraftPreference } from "~/app/core/schemaEnums";
import { formatUsCurrency, StyledText } from "~/lumbrel/src";
import { SettingRow } from "./SettingRow";
import type { PaymentSettings } from "./usePaymentSettings";

type Settings = Pick<PaymentSettings, "isGFH" | "isAutodraft" | "autodraftPreference" | "autoPay">;
type LowBalanceAutopayBlockProps = Settings & {
  /** Each payment is the whole balance (`AUTOPAY_PAY_OFF_QUERY`). */
  payOffBalance: boolean;
};

/** Leads to what the company pays by itself whenever little credit is left. */
export function LowBalanceAutopayBlock({ payOffBalance, ...settings }: LowBalanceAutopayBlockProps) {
  const hindrance = hindranceIn(settings);
  // autoPay may be absent; active is then undefined and the row reads Off.
  const { active, autoPayThreshold, autoPayAmount } = settings.autoPay ?? {};
  return (
    <SettingRow
      title="Low balance autopay"
      value={active ? "On" : "Off"}
      caption={
        <StyledText.BodySmall>
          {hindrance ??
            (active ? (
              <>
                If your available credit dips below{" "}
                <StyledText.BodySmallEmphasis>{`${autoPayThreshold ?? 0}%`}</StyledText.BodySmallEmphasis>, a payment of{" "}
                <StyledText.BodySmallEmphasis>
                  {payOffBalance ? "your total balance" : formatUsCurrency(autoPayAmount ?? 0)}
                </StyledText.BodySmallEmphasis>{" "}
                will be made automatically.
              </>
            ) : (
              "Recommended"
            ))}
        </StyledText.BodySmall>
      }
      disabled={!!hindrance}
      onPress={() => openScreen("LowBalanceAutopayScreen")}
    />
  );
}

/**
 * Gives the reason why the row can't be used, or undefined when there is none, which lets ?? fall
 * through to the usual caption.
 */
function hindranceIn({ isGFH, isAutodraft, autodraftPreference }: Settings) {
  if (isGFH) return "Not available";
  // Both are needed: a preference for the deposit is no hindrance while automatic payments are
  // off.
  if (isAutodraft && autodraftPreference === AutodraftPreference.DEPOSIT)
    return "This setting is not available when automatic payments are set to pull from your security deposit account.";
}
