/*
 * Holds the sheets that explain the rewards programme: how to earn, what a reward gives, and why
 * points were not earned or can't be redeemed. The short ones share `Explanation`, which sets a
 * title and text above a list of buttons, while the long guide builds its own scrolling sheet with
 * a back arrow. Data comes in through props, and the sheets change nothing themselves: their
 * buttons open another screen, call the caller's handler or just close.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { MINIMUM_REQUIRED_POINTS_TO_REDEEM } from "~/app/core/company";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import {
  BottomSheet,
  ButtonBottomSheet,
  formatUsCurrency,
  NavigationButton,
  type OverlayHandle,
  type SheetAction,
  StyledText,
  Text,
  useTheme,
} from "~/lumbrel/src";
import { PictureOn } from "~/lumbrel/src/vessra/resources/images/Picture";
import { type AccrualMultipliers, multiplierOf, RewardsEarnings } from "./RewardsEarnings";
import type { RewardTypeEntry } from "./rewardTypes";

/**
 * Formatted once for the texts. Sums need the number itself, so `RewardsUnableToRedeemDialog` goes
 * back to the constant.
 */
const minimum = MINIMUM_REQUIRED_POINTS_TO_REDEEM.toLocaleString("en");
/**
 * The handler is empty on purpose of its type: `SheetAction` is given a press handler, but closing
 * needs no work from the dialog, as the sheet has its own way out through `navigationDismiss`.
 */
const close = (label: string): SheetAction => ({ label, isNeutral: true, onPress() {} });

type SheetProps = React.PropsWithChildren<{ title: string; actions: SheetAction[] }>;

/** A few words, and what can be done about them. */
function Explanation({ title, actions, children }: SheetProps) {
  // Going back is what removes the sheet's screen from navigation, so it is handed to the sheet
  // rather than called here. The built-in cancel button is hidden, which is why each dialog that
  // uses this ends its actions with one from `close`.
  const { goBack } = useCoreNavigation();
  return (
    <ButtonBottomSheet navigationDismiss={goBack} hideCancel actions={actions}>
      <View style={styles.sheet}>
        <StyledText.TitleMediumEmphasis accessibilityRole="header">{title}</StyledText.TitleMediumEmphasis>
        {children}
      </View>
    </ButtonBottomSheet>
  );
}

type HowToEarnProps = {
  /** How often the company is billed. */
  billingCycle: string;
  /**
   * Feeds both the grid and the sentence on the "everything else" rate. In that sentence a BASE
   * rate that is absent, null or 0 falls back to 1, while NaN keeps its dash, since a dash is a
   * non-empty string and passes `||`.
   */
  accrualMultipliers: AccrualMultipliers;
};

/** How points are earned, and what it takes to redeem them. */
export function RewardsHowToEarnDialog({ billingCycle, accrualMultipliers }: HowToEarnProps) {
  // Two values of `billingCycle` change the text: an empty one drops the sentence that names the
  // schedule, and "prepay" drops the rule about using 30% of the credit line. Anything else is
  // printed as it is, so it must be fit to read.
  const { goBack } = useCoreNavigation();
  // The back arrow closes the sheet through this handle instead of calling `goBack` directly, so
  // the sheet handles its own dismissal. Until the sheet is mounted the handle is null and a press
  // does nothing.
  const sheet = useRef<OverlayHandle>(null);
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <SubPageHeader
        ignoreNotchPadding
        title="How rewards work"
        LeftComponent={<NavigationButton.BackArrow onPress={() => void sheet.current?.dismiss()} />}
      />
      <ScrollView contentContainerStyle={styles.sheet}>
        <View style={styles.centred}>
          <PictureOn
            name="money_pile_guy"
            ground="splotch_yellow"
            side={180}
            left={20}
            top={20}
            width={140}
            height={140}
          />
        </View>
        <StyledText.TitleMediumEmphasis accessibilityRole="header">
          How to earn & redeem your points.
        </StyledText.TitleMediumEmphasis>
        <StyledText.BodyMedium>Rewards points earned are based on your billing cycle schedule.</StyledText.BodyMedium>
        {billingCycle !== "" && (
          <StyledText.BodyMedium>
            Your current billing cycle schedule is{" "}
            <StyledText.BodyMediumEmphasis>{billingCycle}</StyledText.BodyMediumEmphasis>.
          </StyledText.BodyMedium>
        )}
        <StyledText.BodyMedium>
          This means that for every dollar spent you earn one point. These points can then be accelerated if you’re
          spending in the following categories:
        </StyledText.BodyMedium>
        <RewardsEarnings accrualMultipliers={accrualMultipliers} />
        <StyledText.BodyMedium>
          These accelerators only apply to the first $5,000 spent each month. Every point after that is accelerated at
          the "everything else" rate of {multiplierOf("BASE", accrualMultipliers) || 1}x.
        </StyledText.BodyMedium>
        <StyledText.BodyMediumEmphasis>To accrue rewards:</StyledText.BodyMediumEmphasis>
        {billingCycle !== "prepay" && (
          <StyledText.BodyMedium>• Use at least 30% of your credit line.</StyledText.BodyMedium>
        )}
        <StyledText.BodyMedium>
          • Pay your full balance no more than five days past its due date to earn the previous month’s rewards points.
        </StyledText.BodyMedium>
        <StyledText.CaptionLarge>Friendly note: Foreign transactions don't earn points.</StyledText.CaptionLarge>
        <StyledText.BodyMediumEmphasis>Want to redeem rewards?</StyledText.BodyMediumEmphasis>
        <StyledText.BodyMedium>
          • Make sure you've had a credit line with us for at least one year.
        </StyledText.BodyMedium>
        <StyledText.BodyMedium>• Accrue at least {minimum} points or more.</StyledText.BodyMedium>
        <StyledText.BodyMedium>• Redeem for Statement credit, Cash back, Gift cards or Travel.</StyledText.BodyMedium>
      </ScrollView>
    </BottomSheet>
  );
}

/** What somebody gets for their points, and when. */
export function RewardsLearnMoreDialog({ redeemRewardTypes: reward }: { redeemRewardTypes: RewardTypeEntry }) {
  // Rewards that are fulfilled elsewhere get an extra button that leads there. The keys must match
  // the `type` values of the reward entries, and as they are plain strings the compiler won't
  // notice a misspelt one.
  const partner: { [type: string]: SheetAction } = {
    CORVENA_TRAVEL: {
      label: "Go to TravelPerk",
      onPress: () => openScreen("connectToTravelPartner", { linkToWeb: true }),
    },
    GIFT_CARD: { label: "View gift card options", onPress: () => openScreen("connectToGiftCardPartnerDialog") },
  };
  // The index signature makes this look always present, yet CASH_BACK and STATEMENT_CREDIT have no
  // entry and yield undefined. Hence the test before it is spread into the actions; those sheets
  // show "Done" alone.
  const action = partner[reward.type];
  return (
    <Explanation title={reward.title} actions={[...(action ? [action] : []), close("Done")]}>
      {reward.learnMore?.map((text) => (
        <StyledText.BodyMedium key={text}>{text}</StyledText.BodyMedium>
      ))}
    </Explanation>
  );
}

export const RewardsForeignTransactionDialog = () => (
  <Explanation title="No rewards earned" actions={[close("Close")]}>
    <StyledText.BodyMedium>Unfortunately, foreign transactions don’t earn rewards points.</StyledText.BodyMedium>
  </Explanation>
);

type PastDueProps = {
  amountPastDue: number;
  totalBalance: number;
  /** Left out for a company that can't pay now. */
  navigateToPaymentPortal?(): void;
  /**
   * Has an effect only together with `navigateToPaymentPortal`, as there is no payment button
   * without it.
   */
  paymentButtonLabel?: string;
};

export function RewardsPaymentPastDueDialog(props: PastDueProps) {
  const { colors } = useTheme();
  // Renamed to `onPress` so that it fits straight into a `SheetAction`. When it is absent, the
  // payment button is left out and "Close" is the only action.
  const { navigateToPaymentPortal: onPress, paymentButtonLabel = "Make a payment" } = props;
  return (
    <Explanation
      title="Account is past due"
      actions={[...(onPress ? [{ label: paymentButtonLabel, onPress }] : []), close("Close")]}
    >
      <StyledText.BodyMedium>
        We're sorry, you can't redeem your rewards until your past due account balance is paid.
      </StyledText.BodyMedium>
      <StyledText.BodyMedium>
        Please bring your account up to date by making a payment. Once your payment clears you'll be able to redeem your
        rewards points.
      </StyledText.BodyMedium>
      <View>
        <StyledText.BodySmall>Amount past due</StyledText.BodySmall>
        <Text.AmountLarge color={colors.danger}>{formatUsCurrency(props.amountPastDue)}</Text.AmountLarge>
        <StyledText.BodySmall>{formatUsCurrency(props.totalBalance)} total balance</StyledText.BodySmall>
      </View>
    </Explanation>
  );
}

/**
 * Expects fewer points than the minimum, since the difference is printed without a lower bound.
 * With a minimum of 5,000 and 4,200 accrued it asks for 800 more.
 */
export const RewardsUnableToRedeemDialog = ({ pointsAccrued }: { pointsAccrued: number }) => (
  <Explanation
    title="You are unable to redeem your rewards."
    actions={[{ label: "View rewards", onPress: () => openScreen("rewardsDashboard") }, close("Dismiss")]}
  >
    <StyledText.BodyMedium>
      You must accrue at least {minimum} points to redeem. Accrue{" "}
      {(MINIMUM_REQUIRED_POINTS_TO_REDEEM - pointsAccrued).toLocaleString("en")} more to redeem your rewards.
    </StyledText.BodyMedium>
    <View>
      <StyledText.BodySmall>Points accrued</StyledText.BodySmall>
      <Text.AmountLarge>{pointsAccrued.toLocaleString("en")}</Text.AmountLarge>
    </View>
  </Explanation>
);

/**
 * `sheet` spaces both the short explanations and the scrolling guide, so a change here moves them
 * all.
 */
const styles = StyleSheet.create({
  sheet: { padding: 24, gap: 16 },
  centred: { alignItems: "center" },
});
