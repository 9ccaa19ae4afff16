/*
 * These dialogs tell how a redemption ended. The one for a statement credit derives the balances
 * from the credit limit and the available amounts, then counts from the former figures to the new
 * ones beside a meter. The general one chooses its caption by fulfillment method through
 * getCaptionText. All they show comes in as props or fixed text. useRedeem opens the failure and
 * the credit dialog by screen name, after it has cleared its running flag.
 */
import { StyleSheet, View } from "react-native";
import { ProgramIcon } from "~/app/core/company";
import { ActionDialog } from "~/app/core/components";
import type { RewardRedemptionFulfillmentType } from "~/generated/api";
import {
  ChartAndLegend,
  Confetti,
  CurrencyInputField,
  formatUsCurrency,
  StyledText,
  Text,
  useTheme,
} from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import type { RewardTypeEntry } from "../points/rewardTypes";
import { useNumberAnimation } from "./useNumberAnimation";

/**
 * The action's handler is empty, so a press sends no second request from here; another attempt has
 * to go through redeem again.
 */
export const RedeemRewardsFailureDialog = () => (
  <ActionDialog
    title="Something went wrong"
    text="Please try to redeem again."
    actions={[{ label: "Try again", onPress() {} }]}
  />
);

type CreditProps = {
  /** Amounts in cents, as all here. */
  redeemedDollars: number;
  /**
   * Missing when the answer does not contain the program that was credited. useRedeem then also
   * passes 0 for the limit and the available balance.
   */
  networkName?: string | null;
  creditLimit: number;
  availableBalance: number;
  /** What there was before. */
  defaultAvailableBalance: number;
};

/**
 * In milliseconds, and shared by both counters so that they arrive together.
 */
const countingTime = 450;
/** From here on a line of credit is nearly used up, in percent. */
const highUse = 80;

/** Shows what a statement credit has done to the company's line of credit. */
export function RedeemRewardsStatementCreditSuccessDialog(props: CreditProps) {
  const { redeemedDollars, networkName, creditLimit, availableBalance, defaultAvailableBalance } = props;
  const { colors } = useTheme();
  // What is owed is not passed in but worked out. With a limit of 100,000, 30,000 available now
  // and 20,000 before, the balance counts down from 80,000 to 70,000 while the available amount
  // rises from 20,000 to 30,000.
  const balance = creditLimit - availableBalance;
  const formerBalance = creditLimit - defaultAvailableBalance;
  const shownBalance = useNumberAnimation(formerBalance, balance, countingTime);
  const shownAvailable = useNumberAnimation(defaultAvailableBalance, availableBalance, countingTime);
  // Multiplying avoids a division by a limit of 0. At a limit of 100,000, a balance of 80,000
  // gives 8,000,000 on both sides and is high, while 79,999 is not. Without the first condition, a
  // balance and a limit of 0 would compare as equal and turn red. The final balance is tested, not
  // the counting one, so the colours hold still during the animation.
  const isHigh = balance > 0 && balance * 100 >= highUse * creditLimit;
  const availableColor = isHigh ? colors.danger : colors.success;
  const row = { locked: true, amountColor: isHigh ? colors.danger : colors.basic };
  return (
    <ActionDialog
      title="Rewards redeemed!"
      text={
        <Text.BodyStandard style={styles.text}>
          A credit of <Text.BodyEmphasis>{formatUsCurrency(redeemedDollars)}</Text.BodyEmphasis> has been applied to
          your current balance.
        </Text.BodyStandard>
      }
      actions={[{ label: "Done", onPress() {} }]}
    >
      <View style={styles.program}>
        <Text.SectionHeader>{networkName}</Text.SectionHeader>
        <ProgramIcon networkName={networkName} />
      </View>
      <CurrencyInputField.Inline locked hideSeparator title="Credit limit" value={creditLimit} />
      <ChartAndLegend
        meterWidth={280}
        greatestVal={creditLimit}
        meterValues={[
          { value: balance, color: colors.basic, animate: true, startingValue: formerBalance },
          { value: creditLimit, color: availableColor },
        ]}
        legendRows={[
          <CurrencyInputField.InlineChart
            {...row}
            key="current_balance"
            title="Balance"
            circleColor={colors.basic}
            value={shownBalance}
          />,
          <CurrencyInputField.InlineChart
            {...row}
            key="available"
            title="Available"
            circleColor={availableColor}
            value={shownAvailable}
            hideSeparator
          />,
        ]}
      />
    </ActionDialog>
  );
}

/** When a reward arrives. */
function getCaptionText(method: RewardRedemptionFulfillmentType, isTravel: boolean, email: string) {
  if (method === "ACH") {
    return isTravel
      ? "Your reimbursement will be deposited within 10 business days."
      : "The amount above will be deposited into your bank account within 10 business days.";
  }
  // Travel gets an empty caption here; the caption element is drawn all the same.
  if (method === "STATEMENT_CREDIT") {
    return isTravel ? "" : "This adjustment will show up on your current monthly statement.";
  }
  if (method === "CHECK") {
    return "A check will mailed out to your company’s address on file within 10 business days.";
  }
  // Whatever has no branch above ends here. VIRTUAL_GIFT_CARD and PHYSICAL_GIFT_CARD are meant to,
  // but a method newly added to the API type would also be announced as an email from Tango until
  // it gets a branch of its own.
  return method === "GIFT_CARD" ? "" : `An email from Tango will be sent out within 10 business days to ${email}`;
}

type SuccessProps = {
  redeemedDollars: number;
  redeemRewardTypes: RewardTypeEntry;
  fulfillmentType: RewardRedemptionFulfillmentType;
  /**
   * Read only for the last sentence of getCaptionText, yet required whatever the method is.
   */
  email: string;
};

export function RedeemRewardsSuccessDialog(props: SuccessProps) {
  const { redeemRewardTypes: reward, fulfillmentType, email } = props;
  const { colors } = useTheme();
  // The confetti is a sibling of the dialog and not its child, so the dialog's layout does not
  // confine it.
  return (
    <>
      <ActionDialog
        title="Rewards redeemed!"
        text={
          <View style={styles.texts}>
            <Text.BodyStandard style={styles.text}>
              Congratulations on redeeming{" "}
              <Text.BodyEmphasis>{formatUsCurrency(props.redeemedDollars)}</Text.BodyEmphasis> for {reward.title}.
            </Text.BodyStandard>
            <StyledText.CaptionLarge style={styles.text}>
              {getCaptionText(fulfillmentType, reward.type === "CORVENA_TRAVEL", email)}
            </StyledText.CaptionLarge>
          </View>
        }
        image={<Picture name="money_girl" width={130} height={130} />}
        actions={[{ label: "Okay", onPress() {} }]}
      />
      <Confetti colors={[colors.danger, colors.warning, colors.action, colors.success]} />
    </>
  );
}

const styles = StyleSheet.create({
  texts: { gap: 8 },
  text: { textAlign: "center", paddingHorizontal: 24 },
  program: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 24,
    paddingTop: 24,
  },
});
