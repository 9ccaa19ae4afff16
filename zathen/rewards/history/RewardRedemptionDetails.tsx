/*
 * Shows one redemption of points, looked up by its id: its status, value, date and the way it is
 * paid out. useRecord gives either the record or something to show instead, and the header is
 * built before that choice so that the way back remains in both cases. With a record, the
 * fulfillment method and the redemption type decide which extra rows appear. Titles, dates and
 * point counts come from the helpers that the list of redemptions uses too.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { gql, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { AmountHeader } from "~/app/core/transactions";
import type { RewardRedemptionFulfillmentType, RewardRedemptionStatus } from "~/generated/api";
import { Divider, PickerInputField, Tag, TextInputField, ZeroState } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { addressLine } from "../points/rewardsModel";
import { titleOfReward } from "../points/rewardTypes";
import { pointsText } from "../pointsText";
import { dayOf } from "./RewardsRedemptionsList";

/**
 * The record is fetched through the general node field, so its own fields must sit inside the
 * fragment on RewardRedemption. Just one primary bank account is asked for, since the screen shows
 * the last four digits of a single account.
 */
export const REWARD_REDEMPTION_DETAILS_QUERY = gql<"RewardRedemptionDetailsQuery">`
  query RewardRedemptionDetailsQuery($id: ID!) {
    rewardRedemption: node(id: $id) {
      id
      ... on RewardRedemption {
        status
        redemptionType
        fulfillmentType
        points
        valueInCents
        insertedAt
        giftCardEmail
        requestor {
          id
          displayName
        }
        company {
          id
          mailingAddress {
            id
            street1
            city
            state
            zipCode
          }
          paymentBankAccounts(first: 1, isPrimary: true) {
            edges {
              node {
                id
                bankAccount {
                  id
                  bankAccountNumberLastFour
                }
              }
            }
          }
        }
      }
    }
  }
`;

/**
 * Keyed by the generated enum, so a new method fails the type check until it has a label. The
 * labels are for display; the conditions further down compare the enum values, such as ACH and
 * CHECK.
 */
const methods: { [method in RewardRedemptionFulfillmentType]: string } = {
  ACH: "ACH",
  STATEMENT_CREDIT: "Statement credit",
  CHECK: "Check",
  GIFT_CARD: "Tango",
  VIRTUAL_GIFT_CARD: "Virtual card(s)",
  PHYSICAL_GIFT_CARD: "Physical card(s)",
};

/**
 * Functions rather than elements, so a tag is created only for the status on screen. The optional
 * call where they are used shows no tag for a status that this map doesn't know.
 */
const statusTags: { [status in RewardRedemptionStatus]: () => React.ReactNode } = {
  PENDING: () => <Tag.Neutral outline text="Pending fulfillment" />,
  COMPLETED: () => <Tag.Success text="Redeemed" />,
  DENIED: () => <Tag.Error text="Denied" />,
};

/**
 * A text field that can't be edited, used for display. The row draws its own divider and hides the
 * field's separator, so that rows don't get two lines between them.
 */
const Row = ({ label, value, helpMessage }: { label: string; value: string; helpMessage?: string }) => (
  <>
    <Divider />
    <TextInputField.Standard inline editable={false} hideSeparator {...{ label, value, helpMessage }} />
  </>
);

/**
 * Handed to useRecord as its excuse. It depends on no props or state, so one element made at load
 * time can serve each render.
 */
const noRedemption = (
  <ZeroState.Custom
    image={<Picture name="zero_error" width={160} height={160} />}
    title="Oops, something went wrong"
    subText="We were unable to retrieve this redemption at this time. Please go back to the Redemptions list and try again."
  />
);

/** What became of points that somebody has redeemed. */
export function RewardRedemptionDetails({ redemptionId }: { redemptionId: string }) {
  const { goBack } = useCoreNavigation();
  // The type name must match the one in the query's inline fragment, because a node can be of
  // other types as well.
  const { record: redemption, instead } = useRecord(REWARD_REDEMPTION_DETAILS_QUERY, "RewardRedemption", {
    variables: { id: redemptionId },
    excuse: noRedemption,
  });
  const header = <SubPageHeader title="Redemption" navigationDismiss={goBack} />;
  if (!redemption) {
    return (
      <>
        {header}
        {instead}
      </>
    );
  }
  // The record exists from here on, but its fields may still be null, hence the fallbacks. The
  // mailing address depends on the method being CHECK, while the gift card email depends on the
  // redemption type being GIFT_CARD, so the two tests are not interchangeable.
  const { status, fulfillmentType: method, company } = redemption;
  // Each step may be null and the list of edges may be empty. An ACH redemption then shows the
  // dots without digits.
  const lastFour = company?.paymentBankAccounts?.edges[0]?.node?.bankAccount?.bankAccountNumberLastFour;
  return (
    <>
      {header}
      <ScrollView>
        <View style={styles.top}>
          {status && statusTags[status]?.()}
          <AmountHeader
            title={titleOfReward(redemption.redemptionType)}
            amount={redemption.valueInCents ?? 0}
            date={dayOf(redemption)}
          />
        </View>
        <Row label="Points" value={pointsText(redemption.points)} />
        <Row label="Name" value={redemption.requestor?.displayName || "N/A"} />
        <Divider />
        <PickerInputField
          label="Fulfillment method"
          value={method && methods[method]}
          subValue={method === "ACH" ? `Bank account ••• ${lastFour ?? ""}` : undefined}
          hideNavArrow
          hideSeparator
        />
        {method === "CHECK" && <Row label="Mailing address" value={addressLine(company?.mailingAddress) || "N/A"} />}
        {redemption.redemptionType === "GIFT_CARD" && (
          <Row
            label="Gift card link sent to"
            value={redemption.giftCardEmail || "N/A"}
            helpMessage="An email from Tango will be sent to the email above within 10 business days."
          />
        )}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({ top: { alignItems: "center", gap: 16, paddingVertical: 24 } });
