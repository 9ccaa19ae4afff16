/*
 * Forms the top of the rewards list: a banner for a sad state, the points available and pending, a
 * graph of what was earned, the rules for this month and the ways to earn. Two helpers turn the
 * policy and billing settings into sentences, and the component passes the rest of the company's
 * data to the graph and the earnings. It fetches nothing, so what it shows is bound to the fields
 * of the dashboard's query.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { openScreen } from "~/app/core/navigation";
import type { RewardsListQuery } from "~/generated/api";
import { ContextualBanner, formatUsCurrency, SentenceButton, StyledText, Text, useTheme } from "~/lumbrel/src";
import { pointsText } from "../pointsText";
import { Illustration } from "./Illustration";
import { startOfNextMonth } from "./months";
import { RewardsEarnings } from "./RewardsEarnings";
import { RewardsPointsEarnedGraph } from "./RewardsPointsEarnedGraph";
import type { SadState } from "./rewardsModel";
import { bannerOf } from "./sadStateTexts";

/**
 * The company with both nullable steps of the query removed. The dashboard has to check for a
 * company before it renders this header.
 */
export type RewardsCompany = NonNullable<NonNullable<RewardsListQuery["currentUser"]>["company"]>;

/** What is still to be done for this month's points, where the company must use a part of its credit for them. */
function pendingNote({ rewardsPolicy, unredeemablePoints, totalPoints }: RewardsCompany): string | undefined {
  // In cents. A missing amount counts as nothing left to spend.
  const remaining = rewardsPolicy?.remainingSpendRequiredForPointsThisMonth ?? 0;
  // The note applies only to a required usage of exactly 30, the same share that the sentence in
  // conditions names.
  if (rewardsPolicy?.requiredMinimumUsage !== 30) return;
  // This test comes before the one for remaining spend, so with no points pending the note speaks
  // of last month even if spend is still required. totalPoints covers the span that the query's
  // startAt and endBefore set.
  if (!unredeemablePoints) return `You accrued ${pointsText(totalPoints)} points last month.`;
  // Points are pending but no more spend is needed, so there is nothing to ask for.
  if (!remaining) return;
  const by = startOfNextMonth().format("MM/DD/YY");
  return `Spend and clear another ${formatUsCurrency(remaining)} by ${by} to earn your points.`;
}

/** The rules for this month's points. */
function conditions({ billingSettings, rewardsPolicy }: RewardsCompany): string {
  const frequency = billingSettings?.billingFrequency;
  // May hold 0 or undefined instead of a boolean, so it is only tested and never printed. Prepaid
  // companies are not told to use their credit line.
  const mustUseCredit = rewardsPolicy?.remainingSpendRequiredForPointsThisMonth && frequency !== "prepay";
  // If the next month starts on April 1, this gives April 6.
  const day = startOfNextMonth().add(5, "day").format("MM/DD/YYYY");
  // Only net25 gets a calendar date; the other frequencies are given a limit relative to their due
  // date.
  const payment =
    frequency === "net25"
      ? `pay your full balance by ${day}.`
      : "pay your full balance no more than five days past its due date.";
  // The optional part brings its own leading space, so both forms read well: "you must use 30% of
  // your credit line & pay" or "you must pay".
  return `To accrue your points this month you must${mustUseCredit ? " use 30% of your credit line &" : ""} ${payment}`;
}

/** How many points there are, why they can't be redeemed, and how this month earns more. */
export function RewardsDashboardHeader({ company, sadState }: { company: RewardsCompany; sadState?: SadState }) {
  const { colors } = useTheme();
  const { APM } = useFeatureAPM();
  // Logging in an effect with these dependencies records a sad state when it appears or changes,
  // not on each render.
  useEffect(() => {
    if (sadState) void APM.log.info(`Rewards Dashboard sad state ${sadState}`, { squad: "Harrowmint" });
  }, [sadState, APM]);
  const note = pendingNote(company);
  // Empty nodes are dropped here. Further down, days without a date are dropped too, while a day
  // without points stays in the graph as 0.
  const days = (company.timeAggregatedRewardPointsEarned?.edges ?? []).flatMap(({ node }) => node ?? []);
  return (
    <View style={styles.header}>
      {sadState && <ContextualBanner {...bannerOf(sadState, company)} />}
      <StyledText.TitleMediumEmphasis accessibilityRole="header">Points</StyledText.TitleMediumEmphasis>
      <View style={styles.row}>
        <View style={styles.fill}>
          <StyledText.BodySmall>Points available</StyledText.BodySmall>
          <Text.AmountLarge color={colors.action}>{pointsText(company.redeemablePoints)}</Text.AmountLarge>
          <StyledText.BodySmall style={styles.apart}>Points pending</StyledText.BodySmall>
          <Text.AmountMain>{pointsText(company.unredeemablePoints)}</Text.AmountMain>
          {note && <StyledText.CaptionLarge>{note}</StyledText.CaptionLarge>}
        </View>
        <Illustration name="celebrate_3" side={130} />
      </View>
      <RewardsPointsEarnedGraph
        days={days.flatMap(({ date, totalPointsEarned }) => (date ? { x: date, y: totalPointsEarned ?? 0 } : []))}
        pointsAccruing={company.unredeemablePoints ?? 0}
        isUnderMinimumUsage={Boolean(company.rewardsPolicy?.remainingSpendRequiredForPointsThisMonth)}
      />
      <StyledText.CaptionLarge>{conditions(company)}</StyledText.CaptionLarge>
      <StyledText.TitleMediumEmphasis accessibilityRole="header" style={styles.apart}>
        Reward earnings
      </StyledText.TitleMediumEmphasis>
      <RewardsEarnings accrualMultipliers={company.rewardsPolicy?.accrualMultipliers ?? []} hasTiles />
      <StyledText.CaptionLarge>
        Rewards points earned are based on your billing cycle schedule. Your current billing cycle schedule is{" "}
        <StyledText.CaptionLargeEmphasis>{company.billingSettings?.billingFrequency}.</StyledText.CaptionLargeEmphasis>
      </StyledText.CaptionLarge>
      <SentenceButton.Action isSmall style={styles.settings} onPress={() => openScreen("PaymentSettingsScreen")}>
        Payment Settings
      </SentenceButton.Action>
      <StyledText.TitleMediumEmphasis accessibilityRole="header" style={styles.apart}>
        Redemptions
      </StyledText.TitleMediumEmphasis>
    </View>
  );
}

/**
 * The row may wrap, so the illustration moves below the amounts when they don't fit side by side.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: 24, paddingVertical: 16, gap: 16 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center" },
  fill: { flexGrow: 1, flexShrink: 1, flexBasis: "12ch" as "auto" }, // in large letters the amounts need all of the line
  apart: { marginTop: 16 },
  settings: { alignSelf: "flex-end", paddingHorizontal: 0 },
});
