/*
 * Shows a company with its own reward terms how much it has spent, what rate that earns and when
 * the money is paid. The query result is turned by agreementOf into one Agreement, and everything
 * beneath works from that object and not from the raw data. Details picks between a graph with
 * tier requirements and a single calculation line, depending on the kind of agreement. The footer
 * follows in both cases and leads to the full terms.
 */
import dayjs from "dayjs";
import { ScrollView, StyleSheet, View } from "react-native";
import { gql, useQuery } from "~/app/core/graphql";
import { MainPageProfileHeader } from "~/app/core/headers";
import { openScreen } from "~/app/core/navigation";
import { useScrollToTopScrollView } from "~/app/core/screenHooks";
import {
  Divider,
  FieldSection,
  formatUsCurrency,
  ListItem,
  SentenceButton,
  StyledText,
  Tag,
  Text,
  TextInputField,
} from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { type Agreement, agreementOf, getCashbackCalculation, getPercentage, methodInText, nounOf } from "./agreement";
import { CustomRewardsSpendGraph } from "./CustomRewardsSpendGraph";

/**
 * The input of agreementOf, so a field that it reads has to be selected here. The spend figures
 * come as strings, both the total and the daily amounts. The billing frequency sits on the
 * company's billing settings and not on the policy, which is why both branches are fetched.
 */
export const REWARD_PROFILE_FRAGMENT = gql<"RewardProfileFragment">`
  fragment RewardProfileFragment on Company {
    id
    billingSettings {
      id
      billingFrequency
    }
    rewardProfile {
      id
      type
      customAgreementData {
        id
        currentPeriodSpendString
        currentCashbackRate
        aggregateSpendByDay {
          date
          amountString
        }
      }
      customAgreementsPolicy {
        id
        policyType
        requiredBillingCycle
        spendPeriod
        spendPeriodBeginOn
        spendPeriodEndOn
        payoutFrequency
        nextPayoutOn
        fulfillmentType
        rewardPolicyPillars {
          pillarType
          isProrated
          rewardPolicyPillarTiers {
            minimumSpendToQualify
            rewardBps
          }
        }
      }
    }
  }
`;

/**
 * Goes through the signed-in user, so it needs no variables.
 */
export const CUSTOM_REWARDS_DASHBOARD_DETAILS_QUERY = gql<"CustomRewardsDashboardDetailsQuery">`
  query CustomRewardsDashboardDetailsQuery {
    currentUser {
      id
      company {
        id
        ...RewardProfileFragment
      }
    }
  }
  ${REWARD_PROFILE_FRAGMENT}
`;

/** The cash back of a company that has terms of its own: what it has reached, and what earns more. */
export function CustomRewardsDashboard() {
  const { data, instead } = useQuery(CUSTOM_REWARDS_DASHBOARD_DETAILS_QUERY);
  // Undefined until data has come, and also when there is no user or company; `instead` then takes
  // the place of the content.
  const company = data?.currentUser?.company;
  // Called outside the condition below, as hooks must be, although the ref is attached only once
  // there is a company.
  const scrollView = useScrollToTopScrollView();
  // The header stands outside the scroll view and so stays in place while the content moves.
  return (
    <View style={styles.fill}>
      <MainPageProfileHeader title="Rewards" />
      {company ? (
        <ScrollView ref={scrollView} contentContainerStyle={styles.content}>
          <Details agreement={agreementOf(company)} />
        </ScrollView>
      ) : (
        instead
      )}
    </View>
  );
}

function Details({ agreement }: { agreement: Agreement }) {
  const { type, isByBilling, isProrated, spent, rate, period, tiers } = agreement;
  // Tiers matter only if the agreement is not by billing and has more than one rate. An agreement
  // by billing gets the plain calculation even when its type names several tiers.
  const hasTiers = !isByBilling && type !== "SINGLE_TIER";
  // The period is capitalised for display only, "monthly" to "Monthly". The graph gets the
  // original word because it compares it with "monthly" in lower case. The prorated tag depends on
  // the type and not on hasTiers, so it can also appear on an agreement by billing.
  return (
    <>
      <View style={styles.top}>
        <View style={styles.figures}>
          <View>
            <StyledText.LabelSmall>Current spend period</StyledText.LabelSmall>
            <StyledText.BodyMediumEmphasis>{agreement.periodName}</StyledText.BodyMediumEmphasis>
            <StyledText.CaptionLarge>{period.charAt(0).toUpperCase() + period.slice(1)}</StyledText.CaptionLarge>
          </View>
          <View>
            <StyledText.LabelSmall>Cashback rate</StyledText.LabelSmall>
            <Text.AmountLarge>{getPercentage(rate)}</Text.AmountLarge>
          </View>
          <View>
            <View style={styles.label}>
              <StyledText.LabelSmall>{isByBilling ? "Total" : "Qualified"} spend</StyledText.LabelSmall>
              {isProrated && type !== "SINGLE_TIER" && <Tag.Primary text="Prorated" />}
            </View>
            <Text.AmountLarge>{formatUsCurrency(spent)}</Text.AmountLarge>
            <StyledText.CaptionLarge>Does not include plastiq spend.</StyledText.CaptionLarge>
          </View>
        </View>
        <Picture name="spot_money" width={130} height={130} />
      </View>
      {hasTiers ? (
        <CustomRewardsSpendGraph aggregateSpend={agreement.spendByDay} spendPeriodFrequency={period} tiers={tiers} />
      ) : (
        <TextInputField.Standard
          label="Cashback calculation"
          value={getCashbackCalculation(spent, rate)}
          editable={false}
          hideSeparator
        />
      )}
      {hasTiers && <Requirements agreement={agreement} />}
      <CustomRewardsDashboardFooter agreement={agreement} />
    </>
  );
}

/** What earns a higher rate. */
function Requirements({ agreement: { type, tiers } }: { agreement: Agreement }) {
  // Relies on the order of the tiers: the first is the base rate, and the next is the first one
  // that has to be earned.
  const [base, second] = tiers;
  // The threshold comes from the second tier and the higher rate from the last, which are the same
  // entry when there are two. With a base of 100 basis points and a second tier of 150 from
  // 5,000,000 cents, the text names that threshold, the rate for 150 and the default rate for 100.
  // A missing tier shows as 0.
  if (type === "DUAL_TIER") {
    return (
      <View style={styles.section}>
        <Text.SectionHeader accessibilityRole="header">Qualified spend requirement</Text.SectionHeader>
        <Text.AmountMain>{formatUsCurrency(second?.minimumSpendToQualify ?? 0)}</Text.AmountMain>
        <StyledText.CaptionLarge>
          Spend the amount above or more and get {getPercentage(tiers.at(-1)?.rewardsBps ?? 0)} cashback. Default
          cashback rate is {getPercentage(base?.rewardsBps ?? 0)} if spend requirement is not met.
        </StyledText.CaptionLarge>
      </View>
    );
  }
  // Any type other than these two keeps the graph but gets no list of requirements.
  if (type !== "MULTI_TIER") return null;
  // The base rate is cut off because it needs no spend, so the second entry is shown as "Tier 1".
  // Thresholds serve as React keys and must therefore differ between tiers.
  return (
    <View>
      <View style={styles.section}>
        <Text.SectionHeader accessibilityRole="header">Cashback rate tiers</Text.SectionHeader>
        <StyledText.CaptionLarge>Get a higher cashback rate with the more you spend.</StyledText.CaptionLarge>
      </View>
      {tiers.slice(1).map(({ minimumSpendToQualify, rewardsBps }, index) => (
        <ListItem.Normal
          key={minimumSpendToQualify}
          title={<StyledText.LabelSmall>{`Tier ${index + 1}`}</StyledText.LabelSmall>}
          value={getPercentage(rewardsBps)}
          subValue={`Spend requirement: ${formatUsCurrency(minimumSpendToQualify)}`}
        />
      ))}
    </View>
  );
}

/** When and how the company gets its money. */
export function CustomRewardsDashboardFooter({ agreement }: { agreement: Agreement }) {
  // The method is used in two forms: payoutMethod as the value of a field, and methodInText for
  // the middle of a sentence.
  const { nextPayoutOn, payoutMethod, payoutFrequency } = agreement;
  // Shared by both payout fields, and spread first so that a prop written after it would win.
  const field = { inline: true, editable: false, hideSeparator: true };
  // The details screen gets the whole agreement as a parameter and so needs no query for it here.
  // The date is checked before formatting, because dayjs reads undefined as the present moment and
  // prints null as an invalid date. The 60 days are plain text in two places, the help message and
  // the sentence, and have to be changed in both. The explicit space is needed since JSX drops
  // whitespace at a line break.
  return (
    <>
      <Divider />
      <SentenceButton.Action onPress={() => openScreen("customRewardsViewAgreementDetails", { agreement })}>
        View agreement details
      </SentenceButton.Action>
      <FieldSection title="Payout info" isSubsection>
        <TextInputField.Standard
          {...field}
          label="Next payout date"
          value={nextPayoutOn ? dayjs(nextPayoutOn).format("MMMM D, YYYY") : ""}
          helpMessage="Paid out within 60 days"
        />
        <TextInputField.Standard {...field} label="Fulfillment method" value={payoutMethod} />
        <StyledText.CaptionLarge style={styles.section}>
          Payouts are paid out via {methodInText(agreement)} {payoutFrequency} within 60 days after the end of each{" "}
          {nounOf(payoutFrequency)}.
        </StyledText.CaptionLarge>
      </FieldSection>
    </>
  );
}

/**
 * `figures` takes the width that the picture leaves over, and `section` gives texts the same side
 * margin as the top block.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingBottom: 24, gap: 16 },
  top: { flexDirection: "row", alignItems: "center", paddingHorizontal: 24, paddingTop: 16 },
  figures: { flex: 1, gap: 16 },
  label: { flexDirection: "row", alignItems: "center", gap: 8 },
  section: { paddingHorizontal: 24, gap: 4 },
});
