/*
 * Fetches the status changes of one reimbursement and lists them, each as a label, a sentence and
 * a time. The screen runs the paged query through useRecord and hands its page info to
 * usePagedList, whose result drives the list. The edges are unwrapped and reversed into rows, and
 * each row goes through historyTexts, which words it from the status, the actor and the note. As
 * long as no history has come, the list's empty slot holds what useRecord gives instead.
 */
import { StyleSheet, View } from "react-native";
import { NewHistoryCell } from "~/app/core/components";
import { nameWithin, timeText } from "~/app/core/formatting";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { ReimbursementActorRole, ReimbursementStatus } from "~/app/core/schemaEnums";
import type { ReimbursementStatusHistoryCellFragment } from "~/generated/api";
import { InfiniteFlatList, NavigationButton, ZeroState } from "~/lumbrel/src";

/**
 * A row's texts, time and key are made from these fields. historyTexts takes the generated type,
 * so whatever it is to read must be asked for here first.
 */
export const REIMBURSEMENT_STATUS_HISTORY_CELL_FRAGMENT = gql<"ReimbursementStatusHistoryCellFragment">`
  fragment ReimbursementStatusHistoryCellFragment on ReimbursementStatusChange {
    id
    actor {
      id
      displayName
    }
    actorRole
    insertedAt
    status
    note
  }
`;

/**
 * A node can be of another type, so statusHistory has to sit in the inline fragment. The screen
 * passes no $first and thus gets pages of 100.
 */
export const REIMBURSEMENT_HISTORY_DETAIL_QUERY = gql<"ReimbursementHistoryDetailQuery">`
  query ReimbursementHistoryDetailQuery($reimbursementId: ID!, $first: Int = 100, $cursor: String) {
    reimbursement: node(id: $reimbursementId) {
      id
      ... on Reimbursement {
        statusHistory(first: $first, after: $cursor) {
          totalCount
          edges {
            node {
              id
              ...ReimbursementStatusHistoryCellFragment
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${REIMBURSEMENT_STATUS_HISTORY_CELL_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

/** What a change of the state is called, and what its actor did. */
const deeds: { [status in ReimbursementStatus]?: [label: string, deed: string] } = {
  [ReimbursementStatus.AWAITING_TIER2_APPROVAL]: ["approved", "approved this reimbursement"],
  [ReimbursementStatus.APPROVED]: ["approved", "approved this reimbursement"],
  [ReimbursementStatus.DENIED]: ["denied", "denied this reimbursement"],
  [ReimbursementStatus.PAID]: ["paid", "paid this reimbursement"],
  [ReimbursementStatus.TIER2_APPROVAL_UNDONE]: ["approval undone", "undid the approval for this reimbursement"],
  [ReimbursementStatus.APPROVAL_UNDONE]: ["approval undone", "undid the approval for this reimbursement"],
  [ReimbursementStatus.DENIAL_UNDONE]: ["denial undone", "undide the denial for this reimbursement"],
  [ReimbursementStatus.CANCEL_PAYMENT]: ["payment stopped", "stopped the payment for this reimbursement"],
};

/**
 * The checks go from the particular to the general: a known deed, then the submitter, then a
 * missing actor, then a neutral "changed". With an actor, APPROVED and the note "ok", the value is
 * the name followed by: approved this reimbursement with the comment "ok".
 */
export function historyTexts({ actor, actorRole, status, note }: ReimbursementStatusHistoryCellFragment) {
  // CREATED has no entry in deeds, so a missing status leaves this undefined, just as an unlisted
  // one does.
  let known = deeds[status ?? ReimbursementStatus.CREATED];
  if (!known && actorRole === ReimbursementActorRole.SUBMITTER) known = ["submitted", "submitted this reimbursement"];
  // Whatever nobody did, the bank did.
  if (!actor) return { label: `Reimbursement ${known?.[0] ?? "payment failed"}`, value: note ?? "" };
  // From here on there is an actor, so an unlisted status of anyone but the submitter still gets a
  // full sentence.
  const [label, deed] = known ?? ["changed", "changed this reimbursement"];
  const comment = note ? `with the comment "${note}"` : "";
  return { label: `Reimbursement ${label}`, value: `${nameWithin(actor.displayName)} ${deed} ${comment}` };
}

const StatusHistoryCell = ({ item }: { item: ReimbursementStatusHistoryCellFragment }) => (
  <NewHistoryCell {...historyTexts(item)} helpText={timeText(item.insertedAt, "MM/DD/YYYY | h:mma")} hideDivider />
);

const keyOf = ({ id }: ReimbursementStatusHistoryCellFragment) => id;

type HistoryProps = { reimbursementId?: string; subtitle?: string | null };

/** All that has become of a reimbursement, from its beginning. */
export function ReimbursementHistoryDetailScreen({ reimbursementId = "", subtitle }: HistoryProps) {
  const { goBack } = useCoreNavigation();
  const { record, instead, ...result } = useRecord(REIMBURSEMENT_HISTORY_DETAIL_QUERY, "Reimbursement", {
    variables: { reimbursementId },
  });
  const history = record?.statusHistory;
  // The path starts with the query's alias, not with the field name node, so the two must be
  // renamed together.
  const list = usePagedList("reimbursement.statusHistory", history?.pageInfo, result);
  // Edges without a node drop out. flatMap makes a new array, so reverse leaves the query's own
  // result as it is; the last edge loaded comes first.
  const steps = (history?.edges ?? []).flatMap(({ node }) => node ?? []).reverse();
  return (
    <View style={styles.fill}>
      <SubPageHeader
        title="History"
        subtitle={subtitle ?? undefined}
        LeftComponent={<NavigationButton.Close onPress={goBack} />}
      />
      <InfiniteFlatList
        {...list}
        data={steps}
        keyExtractor={keyOf}
        renderItem={StatusHistoryCell}
        ListEmptyComponent={history ? ZeroState.Alerts : instead}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
