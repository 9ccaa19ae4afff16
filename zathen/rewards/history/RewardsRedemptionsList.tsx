/*
 * Lists redemptions in sections by status, with a cell for each that opens its details. The caller
 * supplies the redemptions, the paging props and the header, so nothing is fetched here. The
 * fragment states which fields the cells need, and a query that feeds the list has to include it.
 */
import dayjs from "dayjs";
import { groupBy, sortBy } from "es-toolkit";
import type { ReactElement } from "react";
import type { usePagedList } from "~/app/core/graphql";
import { gql } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { useScrollToTopSectionList } from "~/app/core/screenHooks";
import type { RewardsRedemptionCellFragment } from "~/generated/api";
import { formatUsCurrency, InfiniteSectionList, ListItem, Text, ZeroState } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { titleOfReward } from "../points/rewardTypes";
import { pointsText } from "../pointsText";

/**
 * A field that a cell starts to use must be added here, which also brings it into the type and the
 * dashboard's query.
 */
export const REWARDS_REDEMPTION_CELL_FRAGMENT = gql<"RewardsRedemptionCellFragment">`
  fragment RewardsRedemptionCellFragment on RewardRedemption {
    id
    insertedAt
    points
    redemptionType
    status
    valueInCents
  }
`;

type Redemption = RewardsRedemptionCellFragment;

/**
 * Asks for the one field it reads, so the details screen can pass the record of its own query. A
 * missing date gives an empty string.
 */
export const dayOf = ({ insertedAt }: Pick<Redemption, "insertedAt">) =>
  insertedAt ? dayjs(insertedAt).format("MM/DD/YYYY") : "";

/**
 * A status without a heading here is shown under its raw name. With five completed redemptions and
 * two pending ones, "Pending" comes first.
 */
const headings: { [status: string]: string } = { COMPLETED: "Redeemed", PENDING: "Pending" };

/** What is still on its way apart from what has arrived, the fewer of them first. */
const sectionsOf = (redemptions: readonly Redemption[]) =>
  sortBy(Object.entries(groupBy(redemptions, ({ status }) => status ?? "")), [([, { length }]) => length]).map(
    ([status, data]) => ({ key: headings[status] ?? status, data }),
  );

/**
 * The props of usePagedList are passed on to the section list as they are. The list's own props
 * come after that spread, so they win if names clash.
 */
type ListProps = ReturnType<typeof usePagedList> & {
  redemptions: readonly Redemption[];
  ListHeaderComponent: ReactElement;
};

/** What points were redeemed for. */
export const RewardsRedemptionsList = ({ redemptions, ...list }: ListProps) => (
  <InfiniteSectionList<Redemption>
    {...list}
    ref={useScrollToTopSectionList()}
    sections={sectionsOf(redemptions)}
    renderItem={({ item }) => <RewardsRedemptionCell rewardRedemption={item} />}
    ListEmptyComponent={
      <ZeroState.Custom
        image={<Picture name="money_pile_guy" width={160} height={160} />}
        title="Redeem rewards"
        subText="You haven’t redeemed any rewards yet. Redeem your rewards via Statement credit, Cash back, Gift cards or Travel."
      />
    }
  />
);

/**
 * A missing value is shown as an amount of zero. The id is all that the details screen receives,
 * and it loads the rest itself.
 */
const RewardsRedemptionCell = ({ rewardRedemption }: { rewardRedemption: Redemption }) => (
  <ListItem.Normal
    title={titleOfReward(rewardRedemption.redemptionType)}
    subtitle={dayOf(rewardRedemption)}
    value={<Text.AmountSummary>{formatUsCurrency(rewardRedemption.valueInCents ?? 0)}</Text.AmountSummary>}
    subValue={`${pointsText(rewardRedemption.points)} points`}
    onPress={() => openScreen("rewardRedemptionDetails", { redemptionId: rewardRedemption.id })}
  />
);
