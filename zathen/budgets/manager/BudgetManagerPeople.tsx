/*
 * Lists the members or vendor cards of a budget in one period, page by page, with a search that
 * the server answers. The rows flow from the query into memoised cells, and each fresh set of rows
 * is also handed to the selection, which belongs to the parent and may outlive a refetch. Taps
 * open a row's details, while a long press starts selecting unless the period is over. The
 * heading, the search and the hint about shared funds scroll along with the rows.
 */
import { type ReactElement, type ReactNode, useCallback, useEffect, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { TrackBudgetEvent } from "~/app/core/analytics";
import { leftToSpend } from "~/app/core/budgets/whatIsLeft";
import { isDefined } from "~/app/core/formatting";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useRecord } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import type {
  BudgetPeriodActivationOptions,
  BudgetShareFundsOptions,
  BudgetSpendLimitsListQuery,
  SpendLimitType,
} from "~/generated/api";
import {
  IconButton,
  IconButtonVariant,
  InfiniteFlatList,
  OrvaneIcons,
  SearchBar,
  StyledText,
  Text,
  useTheme,
  ZeroState,
} from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { AdminsCard } from "./AdminsCard";
import { MemberCell } from "./MemberCell";
import { MEMBER_ROW_FRAGMENT, selectedMember } from "./memberRow";
import type { MemberSelection } from "./useMemberSelection";

/**
 * Rows come 20 at a time, already sorted by name, so the list does no sorting of its own. Pending
 * requests are asked for with `first: 1`, because it matters merely whether there is one. Physical
 * cards are fetched just for callers that set `$withPhysicalCards`.
 */
export const BUDGET_SPEND_LIMITS_LIST_QUERY = gql<"BudgetSpendLimitsListQuery">`
  query BudgetSpendLimitsListQuery(
    $budgetId: ID!
    $budgetPeriodId: ID
    $spendLimitType: SpendLimitType
    $search: String
    $withPhysicalCards: Boolean = false
    $first: Int = 20
    $cursor: String
  ) {
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        limitless
        shareFunds
        spendLimitsList(
          budgetPeriodId: $budgetPeriodId
          search: $search
          spendLimitType: $spendLimitType
          sortDirection: ASC
          sortColumn: DISPLAY_NAME
        ) {
          id
          allocations(first: $first, after: $cursor) {
            pageInfo {
              ...PageInfoFragment
            }
            edges {
              node {
                id
                ...MemberRowFragment
                user {
                  id
                  physicalCards: allCards(first: 1, types: [PHYSICAL]) @include(if: $withPhysicalCards) {
                    edges {
                      node {
                        id
                      }
                    }
                  }
                  sentUserAllocationRequests(first: 1, budgetIds: [$budgetId], resolution: [PENDING]) {
                    edges {
                      node {
                        id
                      }
                    }
                  }
                }
              }
            }
          }
        }
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
  ${MEMBER_ROW_FRAGMENT}
`;

/**
 * `node` can return other types than a budget, so the budget's branch is picked by its
 * `__typename` before the nullable layers are peeled off.
 */
type Allocations = NonNullable<
  Extract<BudgetSpendLimitsListQuery["budget"], { __typename: "Budget" }>["spendLimitsList"]
>["allocations"];
export type ListedMember = NonNullable<NonNullable<Allocations>["edges"][number]["node"]>;

export type BudgetManagerPeopleProps = {
  budgetId: string;
  /** The active one, if none is given. */
  period?: { id: string; activationState: BudgetPeriodActivationOptions | null };
  /** People and vendor cards, if neither is named. */
  spendLimitType?: SpendLimitType;
  /**
   * Used three times: "Budget members" is the heading, gives the test id "budget members list" and
   * labels the button "add Budget members".
   */
  tabLabel: string;
  /** Left out for who may add nobody. */
  onAddPressed?(): void;
  /**
   * Owned by the parent, so that its header and action sheet see the same people as the list.
   */
  selection: MemberSelection;
  /** Under the last rows, for what lies above them. */
  coveredHeight?: number;
  /** Says something else of a row than what can be spent. Keeps its identity between renders, like `onOpen`. */
  describe?(row: ListedMember): ReactNode;
  /**
   * Replaces the usual way to a row's details.
   */
  onOpen?(row: ListedMember, budgetId: string): void;
  withPhysicalCards?: boolean;
  /** Shown where nobody, or no card, is in the budget. */
  nothingYet?: ReactElement | null;
};

/**
 * Options without an entry here show no hint above the rows.
 */
const sharing: { [option in BudgetShareFundsOptions]?: string } = {
  SHARE_WITH_ALL_MEMBERS:
    "Shared budget funds is on for everyone. \nNo need to send or edit budget owner or member funds.",
  SHARE_WITH_ALL_OWNERS: "Shared budget funds is on for owners. \nNo need to send or edit budget owner funds.",
};

/** The members or the vendor cards of a budget, with what each can spend in one of its periods. */
export function BudgetManagerPeople({
  budgetId,
  period,
  spendLimitType,
  tabLabel,
  onAddPressed,
  selection,
  coveredHeight = 0,
  describe,
  onOpen = openMember,
  withPhysicalCards,
  nothingYet = spendLimitType === "BUDGET_CARD" ? <CreateVendorCard /> : null,
}: BudgetManagerPeopleProps) {
  // Part of the query's variables: each new text asks the server, which also finds people on pages
  // that have not been loaded.
  const [search, setSearch] = useState("");
  const {
    record: budget,
    instead,
    ...result
  } = useRecord(BUDGET_SPEND_LIMITS_LIST_QUERY, "Budget", {
    variables: { budgetId, budgetPeriodId: period?.id, spendLimitType, search, withPhysicalCards },
  });
  const { edges, pageInfo } = budget?.spendLimitsList?.allocations ?? {};
  // Has to keep its identity while `edges` is the same, because the effect below depends on it. A
  // fresh array in each render would run `refresh` every time.
  const rows = useMemo(() => (edges ?? []).map(({ node }) => node).filter(isDefined), [edges]);
  // The path names the place of the paged connection within the query's answer and has to change
  // along with the query.
  const paging = usePagedList("budget.spendLimitsList.allocations", pageInfo, result);

  const { isSelecting, selected, toggle, toggleSelecting, refresh } = selection;
  // Each visible row looks itself up here, so a set spares a search through the selection per row.
  // The ids are those of allocations, which are also the rows' own ids.
  const selectedIds = useMemo(() => new Set(selected.map(({ allocationId }) => allocationId)), [selected]);
  const activationState = period?.activationState;
  const canSelect = activationState !== "budget_activation_past"; // what is over can't be changed any more
  // `limitless` counts as false until the budget is there.
  const { limitless = false, shareFunds } = budget ?? {};
  // Brings selected people up to date with the latest rows. If a colleague has made a selected
  // member an owner, the actions on offer follow the new role without a new selection.
  useEffect(() => refresh(rows.map((row) => selectedMember(row, { limitless }))), [rows, limitless, refresh]);
  // Memoised so that the cells need not be drawn again with each render of the parent. Whatever
  // the rows show or call has to be in the dependencies, or they would act on old values.
  const renderItem = useCallback(
    ({ item: row }: { item: (typeof rows)[number] }) => {
      // Built when somebody taps, not for each row that is drawn.
      const member = () => selectedMember(row, { limitless });
      function toggleSelection() {
        toggleSelecting(member());
        // `isSelecting` still has its value from before the toggle, so the event is sent when
        // selecting begins and not for later long presses.
        if (!isSelecting) TrackBudgetEvent.AdminMoreAction(); // a sheet with actions opens, as it does by "More"
      }
      // Vendor cards never show a pending request, even if the person behind the card has sent
      // one.
      return (
        <MemberCell
          row={row}
          available={leftToSpend(row, { limitless })}
          isLimitless={limitless}
          activationState={activationState}
          hasFundsRequest={!row.isVendorCard && !!row.user?.sentUserAllocationRequests?.edges.length}
          description={describe?.(row)}
          isSelecting={isSelecting}
          isSelected={selectedIds.has(row.id)}
          onToggle={() => toggle(member())}
          onLongPress={canSelect ? toggleSelection : undefined}
          onPress={() => onOpen(row, budgetId)}
        />
      );
    },
    [
      budgetId,
      limitless,
      activationState,
      describe,
      onOpen,
      isSelecting,
      selectedIds,
      canSelect,
      toggle,
      toggleSelecting,
    ],
  );

  // Admins are listed below people, not below vendor cards, and not before the budget has loaded.
  const isCards = spendLimitType === "BUDGET_CARD";
  // An empty list has three meanings, tried in this order: no budget yet, where `instead` explains
  // why; a search without a match; and a budget with nobody in it. Testing `search` before
  // `nothingYet` keeps a failed search from inviting somebody to create their first card.
  return (
    <View style={styles.fill}>
      <InfiniteFlatList
        {...paging}
        data={rows}
        renderItem={renderItem}
        testID={`${tabLabel.toLowerCase()} list`}
        contentContainerStyle={{ paddingBottom: coveredHeight }}
        ListHeaderComponent={
          <>
            <TabHeading label={tabLabel} onAddPressed={isSelecting ? undefined : onAddPressed} />
            <SearchBar searchText={search} onChangeSearchText={setSearch} />
            {shareFunds && sharing[shareFunds] && (
              <StyledText.BodySmall style={styles.caption}>{sharing[shareFunds]}</StyledText.BodySmall>
            )}
          </>
        }
        ListEmptyComponent={!budget ? instead : search ? <ZeroState.Search /> : nothingYet}
        ListFooterComponent={isCards || !budget ? null : <AdminsCard />}
      />
    </View>
  );
}

/**
 * The row's id is the id of the allocation. A vendor card whose `card` is missing has no card to
 * open and leads to the member's details instead.
 */
function openMember({ id: allocationId, isVendorCard, card, user }: ListedMember, budgetId: string) {
  if (isVendorCard && card) openScreen("budgetPersonDetails", { allocationId, cardId: card.id });
  else openScreen("budgetMemberDetails", { budgetId, allocationId, userId: user?.id ?? "" });
}

function TabHeading({ label, onAddPressed }: { label: string; onAddPressed?(): void }) {
  const { spacing } = useTheme();
  return (
    <View style={[styles.heading, { paddingHorizontal: spacing.spacing3x }]}>
      <Text.SectionHeader accessibilityRole="header" style={styles.label}>
        {label}
      </Text.SectionHeader>
      {onAddPressed && (
        <IconButton
          Icon={OrvaneIcons.Add}
          fillBackground
          variant={IconButtonVariant.action}
          accessibilityLabel={`add ${label}`}
          onPress={onAddPressed}
        />
      )}
    </View>
  );
}

/**
 * Stands in an empty list of vendor cards unless the caller gives `nothingYet`. Passing null there
 * shows nothing, as a default applies to undefined alone.
 */
const CreateVendorCard = () => (
  <ZeroState.Custom
    image={<Picture name="virtual_card_float_blue" width={200} height={200} />}
    title="Create a vendor card"
    subText="A vendor card is a virtual card assigned to any budget member with a spend limit that can be capped at available funds or a set amount during creation."
  />
);

/**
 * `minHeight` keeps the heading at least 48 high when the add button goes away during a selection,
 * and `flexShrink` lets a long label give way to that button.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  heading: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", minHeight: 48 },
  label: { flexShrink: 1 },
  caption: { textAlign: "center", paddingBottom: 8 },
});
