/*
 * Lets somebody enter an amount in cents, choose how it is delivered and go on to a confirmation
 * screen. The amount is checked against a limit, which comes from the travel query for travel and
 * from the points' worth for other rewards. Only when the form is complete is the amount turned
 * into points and packed into a redemption. Nothing is redeemed here until the confirmation screen
 * calls `onConfirm`.
 */
import { useState } from "react";
import { Keyboard } from "react-native";
import { FormScreen } from "~/app/core/components";
import { useFieldMessage } from "~/app/core/fields";
import { validateEmail } from "~/app/core/formatting";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { RedeemableCompanyFragment } from "~/generated/api";
import {
  CurrencyInputField,
  FooterButton,
  FooterButtonType,
  NavigationButton,
  PickerInputField,
  SentenceButton,
  StyledText,
  TextInputField,
  useKeyboard,
  useTheme,
} from "~/lumbrel/src";
import { getDollarAmountFromMultiplier, getDollarToPointsConversion } from "../points/conversions";
import { addressLine, defaultProgramOf, primaryAccountOf } from "../points/rewardsModel";
import type { RewardTypeEntry } from "../points/rewardTypes";
import { methodNames, methodsFor, targetOf } from "./fulfillment";
import { RewardsAvailableAmountBreakdown, RewardsRedeemTypeHeader } from "./RewardsRedeemTypeHeader";
import { travelRedemptionAmountToPoints, travelRedemptionRemainingSpend } from "./travelSplit";
import { type Redemption, useRedeem } from "./useRedeem";
import { useRedeemableTravelSpendQuery } from "./useRedeemableTravelSpend";

/** In cents. */
const MINIMUM_REQUIRED_DOLLARS_TO_REDEEM = 2_000;

/**
 * Zero gives no complaint, so an untouched form stays quiet; `isComplete` rejects it separately.
 * The minimum is tested before the limit: with 1,500 cents available, 1,800 is told about the
 * $20.00 minimum and 2,000 about the available amount.
 */
function complaintOf(amount: number, limit: number): string | undefined {
  if (!amount) return;
  if (amount < MINIMUM_REQUIRED_DOLLARS_TO_REDEEM) return "There is a $20.00 minimum limit to redeem.";
  if (amount > limit) return "The amount entered exceeds the available amount.";
}

type CreateProps = {
  redeemRewardTypes: RewardTypeEntry;
  company: RedeemableCompanyFragment;
  userEmail: string;
  setOnSuccess(isDone: boolean): void;
};

/** Asks how much somebody wants to redeem, and how it is to reach the company. */
export function CreateRewardsRedemption({ redeemRewardTypes: reward, company, userEmail, setOnSuccess }: CreateProps) {
  const { colors } = useTheme();
  const { isShown: isKeyboardShown } = useKeyboard();
  const { goBack } = useCoreNavigation();
  const [amount, setAmount] = useState(0);
  const [email, setEmail] = useState(userEmail);
  const [emailMessage, showEmailMessage] = useFieldMessage();
  // Preselects the first method listed for the reward. Each reward type that can reach this form
  // needs an entry with at least one method, or reading it throws on the first render.
  const [method, setMethod] = useState(methodsFor[reward.type]![0]!);

  const isTravel = reward.type === "CORVENA_TRAVEL";
  // Hooks must run on every render, so this one is called for all rewards and told by its second
  // argument whether travel is wanted.
  const travel = useRedeemableTravelSpendQuery(company.id, isTravel);
  const program = defaultProgramOf(company);
  // Without a matching default program undefined is passed on, while a program that lacks credit
  // info counts as having a balance of 0.
  const redeem = useRedeem(
    setOnSuccess,
    program ? { uuid: program.uuid, availableBalance: program.creditInfo?.availableBalance ?? 0 } : undefined,
  );

  const multipliers = company.rewardsPolicy?.redemptionMultipliers ?? [];
  const points = company.redeemablePoints ?? 0;
  // For rewards other than travel this is the worth of all points, rounded up to a cent: 6,169
  // points at 0.01 allow 6,169 cents.
  const limit = isTravel ? travel.cents : getDollarAmountFromMultiplier(reward.type, points, multipliers);
  // The text is shown under the method and again on the confirmation screen, and `isMissing` keeps
  // the form from being sent. A company without a mailing address passes an empty string here.
  const target = targetOf(method, {
    lastFour: primaryAccountOf(company)?.bankAccountNumberLastFour,
    address: addressLine(company.mailingAddress),
  });
  const isGift = reward.type === "GIFT_CARD";
  const complaint = complaintOf(amount, limit);
  // The email counts only for gift cards. For other rewards its field isn't shown, so a bad
  // address must not block the button.
  const isComplete = amount > 0 && !complaint && !target.isMissing && (!isGift || validateEmail(email));

  // Travel can become two parts, any other reward exactly one. For example, 2,500 cents of cash
  // back at 0.0125 take 2,000 points, or all available points if there are fewer.
  function partsOf(): Redemption["parts"] {
    if (!isTravel) {
      return [
        { redemptionType: reward.type, points: getDollarToPointsConversion(reward.type, amount, points, multipliers) },
      ];
    }
    const { partnerPoints, nonPartnerPoints } = travelRedemptionAmountToPoints(
      amount,
      travel.partner,
      travel.nonPartner,
    );
    const both: Redemption["parts"] = [
      { redemptionType: "PARTNER_TRAVEL", points: partnerPoints },
      { redemptionType: "NON_PARTNER_TRAVEL", points: nonPartnerPoints },
    ];
    // A side of the split that takes no points is dropped, so an amount covered by one kind of
    // travel is sent as a single part.
    return both.filter((part) => part.points > 0);
  }

  function review() {
    Keyboard.dismiss();
    // Built once, before the screen opens. The same object is displayed and later redeemed, so
    // what is confirmed is exactly what was shown.
    const redemption: Redemption = {
      companyId: company.id,
      amount,
      fulfillmentType: method,
      giftCardEmail: isGift ? email.trim() : undefined,
      parts: partsOf(),
    };
    openScreen("rewardsRedemptionReview", {
      redeemRewardTypes: reward,
      redemption,
      redemptionMultipliers: multipliers,
      fulfillmentTypeSub: target.text,
      onConfirm: () => redeem(redemption),
    });
  }

  function changeEmail(text: string) {
    setEmail(text);
    // An emptied field isn't called wrong while typing, though `isComplete` still keeps a gift
    // card from going on without a valid address.
    const isWrong = text !== "" && !validateEmail(text);
    showEmailMessage(isWrong ? "Must be a valid email address" : undefined, isWrong);
  }

  const learnMore = () => {
    Keyboard.dismiss();
    // The travel entry has no `learnMore` texts, so the general dialog would have nothing to say
    // about it.
    if (isTravel) openScreen("rewardsHowCorvenaTravelWorksDialog");
    else openScreen("rewardsLearnMoreDialog", { redeemRewardTypes: reward });
  };

  const header = (
    <SubPageHeader
      title="Rewards"
      subtitle={isKeyboardShown ? reward.title : undefined}
      LeftComponent={<NavigationButton.Back onPress={goBack} />}
    />
  );
  // Stands after all the hooks, so that their order is the same whether or not the form is
  // replaced. The header stays, which keeps the way back.
  if (travel.instead) {
    return (
      <>
        {header}
        {travel.instead}
      </>
    );
  }
  // Worked out again on each render, so the breakdown follows the amount as it is typed. Only
  // travel shows the result.
  const { remainingPartnerSpend, remainingNonPartnerSpend } = travelRedemptionRemainingSpend(
    amount,
    travel.partner.amountInCentsAvailable,
    travel.nonPartner.amountInCentsAvailable,
  );
  return (
    <FormScreen
      header={header}
      footer={
        <>
          <SentenceButton.Action accessibilityHint="Learn more about this reward redemption type" onPress={learnMore}>
            {isTravel ? "How travel reimbursement works" : "Learn more"}
          </SentenceButton.Action>
          <FooterButton type={FooterButtonType.ACTION} label="Review" disabled={!isComplete} onPress={review} />
        </>
      }
    >
      <RewardsRedeemTypeHeader
        redeemRewardTypes={reward}
        redeemablePoints={isTravel ? travel.points : points}
        redeemableDollars={limit}
        showKeyboardView={isKeyboardShown}
        isFirstTravel={isTravel && !travel.hasRedeemedForTravel}
      />
      {isTravel && (
        <RewardsAvailableAmountBreakdown
          partnerSpendInCents={remainingPartnerSpend}
          nonPartnerSpendInCents={remainingNonPartnerSpend}
        />
      )}
      <CurrencyInputField.Detailed
        title="Amount to redeem"
        enforceSingleLineTitle={false}
        subtitle={complaint && <StyledText.CaptionLarge color={colors.danger}>{complaint}</StyledText.CaptionLarge>}
        rightSubTitle
        value={amount || undefined}
        onChangeCurrency={setAmount}
      />
      {isGift && (
        <TextInputField.Standard
          label="Send gift card link to"
          required={!email}
          autoCapitalize="none"
          autoComplete="email"
          keyboardType="email-address"
          value={email}
          onChangeText={changeEmail}
          onBlur={() => email && !validateEmail(email) && showEmailMessage("Must be a valid email address")}
          validationMessage={emailMessage}
        />
      )}
      {reward.type !== "STATEMENT_CREDIT" && (
        <PickerInputField
          isCompact
          hideSeparator
          label="Fulfillment method"
          value={<StyledText.BodyMediumEmphasis>{methodNames[method]}</StyledText.BodyMediumEmphasis>}
          subValue={target.text}
          subValueNumberOfLines={2}
          onPress={() =>
            openScreen("rewardsFulfillmentTypeSelector", {
              rewardType: reward.type,
              selectedFulfillmentType: method,
              onSelected: setMethod,
            })
          }
        />
      )}
    </FormScreen>
  );
}
