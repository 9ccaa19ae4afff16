/*
 * Shows the chosen reimbursements in sections, with their count and total, and lets the reader
 * approve or deny them together. The query loads them by id, and those not up for review are
 * dropped. The rest go through a hook that completes them, and the list falls back to the plain
 * ones until it has an answer. The buttons wait for that answer and then hand the completed list,
 * with the typed reply, to the confirmation sheet. Tapping a row opens that one reimbursement in
 * bulk view.
 */
import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { ReimbursementConfirmationType } from "~/app/core/appEnums";
import { ApproveDenyButton } from "~/app/core/components";
import { nameWithin, timeText } from "~/app/core/formatting";
import { gql, useQuery, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { ReimbursementStatus } from "~/app/core/schemaEnums";
import type { MultiReimbursementItemFragment } from "~/generated/api";
import {
  FormattedCurrency,
  formatUsCurrency,
  InfiniteSectionList,
  ListItem,
  NavigationButton,
  PageAmount,
  SectionHeader,
  StyledText,
  useVessraTheme,
  ValueAlignment,
  ZeroState,
} from "~/lumbrel/src";
import { bulkDeedOf } from "../bulkDeeds";
import { countOf, titleOf } from "../reimbursement";
import { REIMBURSEMENT_CELL_FRAGMENT } from "../reimbursementCell";
import { totalOf } from "./bulkTexts";
import { reviewSections } from "./reviewSections";
import { MULTI_REIMBURSEMENT_REQUEST_USER_ALLOCATION_QUERY, useLacksOfAll } from "./useLacksOfAll";

/**
 * Adds one entry of the status history to what a cell needs. The row below reads it as the latest
 * change, to tell whether a first approval has been given and by whom.
 */
export const MULTI_REIMBURSEMENT_ITEM_FRAGMENT = gql<"MultiReimbursementItemFragment">`
  fragment MultiReimbursementItemFragment on Reimbursement {
    id
    ...ReimbursementCellFragment
    statusHistory(first: 1) {
      edges {
        node {
          id
          actor {
            id
            displayName
          }
          status
        }
      }
    }
  }
  ${REIMBURSEMENT_CELL_FRAGMENT}
`;

/**
 * Asks for one page of up to 1000 reimbursements, and no further page is fetched here, so that is
 * the most one review can hold. The two company fields decide how the sections are made and
 * whether budgets are shown.
 */
export const MULTI_REIMBURSEMENT_DETAILS = gql<"MultiReimbursementDetailsQuery">`
  query MultiReimbursementDetailsQuery($reimbursementIds: [ID]!) {
    currentUser {
      id
      company {
        id
        reimbursements(first: 1000, filter: { ids: $reimbursementIds }) {
          edges {
            node {
              id
              ...MultiReimbursementItemFragment
            }
          }
        }
        reimbursementsInfo {
          id
          achIsActive
        }
        permittedActions {
          viewBudgets
        }
      }
    }
  }
  ${MULTI_REIMBURSEMENT_ITEM_FRAGMENT}
`;

/** Lets somebody look at several reimbursements before they decide on all of them that still wait for it. */
export function MultiReimbursementDetailsScreen({ selectedReimbursementIds }: { selectedReimbursementIds: string[] }) {
  const { colors } = useVessraTheme();
  const { goBack } = useCoreNavigation();
  // Kept here rather than in the buttons, because the confirmation sheet has to be given the text
  // when it opens.
  const [reply, setReply] = useState("");
  const { data, instead } = useQuery(MULTI_REIMBURSEMENT_DETAILS, {
    variables: { reimbursementIds: selectedReimbursementIds },
    mustBeCurrent: true,
  });
  const { company } = data?.currentUser ?? {};
  const edges = company?.reimbursements?.edges;
  // Empty nodes are dropped first, then whatever is not up for review. If five were chosen and two
  // are already decided, three remain, and the count, total and sheet speak of three. The memo
  // keeps the same array while the edges are unchanged, so typing a reply does not hand a new list
  // to the hook below.
  const asked = useMemo(
    () => (edges ?? []).flatMap(({ node }) => node ?? []).filter((one) => bulkDeedOf(one) === "review"),
    [edges],
  );
  const reckoned = useLacksOfAll(asked);
  // Until the hook has its result the plain reimbursements are listed, so the reader can already
  // look through them.
  const waiting = reckoned ?? asked;
  // Takes the kind of decision and returns the press handler for it. The buttons show only once
  // the completed list is there, so that list is what the sheet receives. Confirming also leaves
  // this screen, as its selection has then been decided.
  const confirm = (confirmationType: ReimbursementConfirmationType) => () =>
    openScreen("FundReimburseMultiSelectConfirmationBottomSheet", {
      selectedReimbursements: waiting,
      confirmationType,
      reply,
      onConfirm: goBack,
    });
  // Without a company the query's own replacement content is shown. With one the list appears,
  // even if nothing is left to review, and then its empty state takes over. The buttons need a
  // completed list with at least one entry, so an empty review offers no decision.
  return (
    <View style={styles.fill}>
      <SubPageHeader title="Review" LeftComponent={<NavigationButton.Back onPress={goBack} />} />
      {!company ? (
        instead
      ) : (
        <InfiniteSectionList
          useVessraStyle
          sections={reviewSections(waiting, !!company.reimbursementsInfo?.achIsActive)}
          keyExtractor={({ id }) => id}
          renderItem={({ item }: { item: MultiReimbursementItemFragment }) => (
            <ReimbursementBulkActionDetailCell
              reimbursement={item}
              canViewBudgets={!!company.permittedActions?.viewBudgets}
            />
          )}
          renderSectionHeader={({ section }) => (
            <SectionHeader
              useVessraStyle
              label={section.key}
              rightContent={
                <StyledText.BodySmall>
                  <FormattedCurrency value={section.totalAmount} />
                </StyledText.BodySmall>
              }
            />
          )}
          ListHeaderComponent={
            <View style={[styles.summary, { backgroundColor: colors.alternateBackground }]}>
              <StyledText.BodyMediumEmphasis>{countOf(waiting.length)}</StyledText.BodyMediumEmphasis>
              <PageAmount value={totalOf(waiting)} />
            </View>
          }
          ListEmptyComponent={<ZeroState.Reimbursements shouldTextAddressUser companyName={customText.appName} />}
        />
      )}
      {!!reckoned?.length && (
        <ApproveDenyButton
          reply={reply}
          onChangedReply={setReply}
          onApprove={confirm(ReimbursementConfirmationType.APPROVE)}
          onDeny={confirm(ReimbursementConfirmationType.DENY)}
        />
      )}
    </View>
  );
}

type RowProps = { reimbursement: MultiReimbursementItemFragment; canViewBudgets: boolean };

function ReimbursementBulkActionDetailCell({ reimbursement, canViewBudgets }: RowProps) {
  const { id, user, note, occurredAt, amount, permittedActions, statusHistory } = reimbursement;
  const { colors, fonts } = useVessraTheme();
  // The history may be missing or empty, in which case there is no last change and the row reads
  // "Not approved".
  const last = statusHistory?.edges[0]?.node;
  // Waiting for the second tier means that the first has approved, so the actor of that change is
  // the first approver. Only a reader who can approve at the second tier sees this line; others
  // see the business purpose in its place.
  const isApproved = last?.status === ReimbursementStatus.AWAITING_TIER2_APPROVAL;
  const approval = isApproved ? `Approved by: ${nameWithin(last.actor?.displayName)}` : "Not approved";
  // A missing amount is shown as 0. The balance is mounted only for readers who may view budgets,
  // so for others its query is never made. The details open with isBulkView set, which keeps them
  // from offering an approval of their own.
  return (
    <ListItem.Normal
      title={titleOf(reimbursement)}
      subtitle={
        <View>
          <StyledText.BodyMedium>{user?.displayName}</StyledText.BodyMedium>
          <StyledText.BodySmall>
            {permittedActions?.canApproveTierTwo ? approval : `Business purpose: ${note ?? ""}`}
          </StyledText.BodySmall>
          {canViewBudgets && <BudgetBalance reimbursement={reimbursement} />}
        </View>
      }
      value={<FormattedCurrency value={amount ?? 0} style={[fonts.amountSummary, { color: colors.basic }]} />}
      valueAlignment={ValueAlignment.Top}
      subValue={timeText(occurredAt, "MM/DD/YYYY")}
      onPress={() =>
        openScreen("ReimbursementDetailFlow", {
          screen: "ReimbursementDetailsScreen",
          params: { reimbursementId: id, isBulkView: true },
        })
      }
    />
  );
}

/** What its submitter has there now. That changes with each approval. */
function BudgetBalance({ reimbursement: { user, budget } }: { reimbursement: MultiReimbursementItemFragment }) {
  // Each row asks for its own submitter and budget, because the balance belongs to that pair and
  // not to the reimbursement.
  const { record: submitter } = useRecord(MULTI_REIMBURSEMENT_REQUEST_USER_ALLOCATION_QUERY, "User", {
    variables: { userId: user?.id ?? "", budgetId: budget?.id ?? "" },
    mustBeCurrent: true,
  });
  // Only the first allocation is read. The check below is against null and not for truth, so a
  // balance of 0 is still printed, while an unknown one leaves just the budget's name.
  const balance = submitter?.allocations?.edges[0]?.node?.availableFunds;
  return (
    <StyledText.BodySmall>
      {`Budget: ${budget?.name ?? ""}`}
      {balance != null && ` | Balance: ${formatUsCurrency(balance)}`}
    </StyledText.BodySmall>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  summary: { alignItems: "center", paddingVertical: 24, gap: 4 },
});
