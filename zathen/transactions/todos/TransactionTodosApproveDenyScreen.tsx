/*
 * Lists the purchases that wait for the user's review and sends one decision, with a comment if
 * there is one, for those selected. `sent` holds the ids already sent off; the data hook filters
 * them out of the loaded sections, so rows vanish before the server has answered, while the count
 * stays the server's. A decision first checks that the selected purchases are unchanged, then
 * hides them, closes the selection and sends; if that fails, nothing is held back any longer.
 */
import { useMemo, useState } from "react";
import { useShowAlerts } from "~/app/core/alerts";
import { ApproveDenyButton, BottomSlideSheet } from "~/app/core/components";
import { gql, type RequestError, useStillSo } from "~/app/core/graphql";
import { useLeaveWhenDone, useMultiSelect } from "~/app/core/screenHooks";
import {
  type TransactionCellModel,
  useGetTransactionsListData,
  useTransactionSelection,
} from "~/app/core/transactions";
import { LoadingIndicator } from "~/lumbrel/src";
import { countOf } from "../review/countOf";
import { useDecision } from "../review/useDecision";
import { useSeenTransactions } from "../review/useSeenTransactions";
import { SelectableTransactions } from "./SelectableTransactions";
import { TO_DO_TRANSACTIONS_FRAGMENT } from "./toDoFragment";

export const TRANSACTION_TODOS_APPROVE_DENY_QUERY = gql<"TransactionTodosApproveDenyQuery">`
  query TransactionTodosApproveDenyQuery($cursor: String, $first: Int = 25) {
    currentUser {
      id
      toDo(types: [POST_TRANSACTION_REVIEW]) {
        ...ToDoTransactionsFragment
      }
    }
  }
  ${TO_DO_TRANSACTIONS_FRAGMENT}
`;

/** The purchases that wait for the user's review, without those that are being decided on. */
export function useGetTransactionTodosApproveDenyData(decided: ReadonlySet<string>) {
  const list = useGetTransactionsListData({
    query: TRANSACTION_TODOS_APPROVE_DENY_QUERY,
    path: "currentUser.toDo[0].items",
    isShownAtOnce: true,
  });
  const { sections: all, data } = list;
  // While nothing is decided this hands back `all` itself, which keeps its identity. Sections left
  // without rows go too: [1, 2] and [3] with 1 and 3 decided become just [2].
  const sections = useMemo(
    () =>
      decided.size
        ? all
            .map(({ key, data }) => ({ key, data: data.filter(({ id }) => !decided.has(id)) }))
            .filter(({ data }) => data.length)
        : all,
    [all, decided],
  );
  return { ...list, sections, count: data?.currentUser?.toDo?.[0]?.count };
}

const none: ReadonlySet<string> = new Set();

/** Lets somebody decide on all that waits for their review, one by one or many at once. */
export function TransactionTodosApproveDenyScreen({ removeItem }: { removeItem?: () => void }) {
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [reply, setReply] = useState("");
  const [sent, setSent] = useState(none);
  const approval = useDecision(true);
  const denial = useDecision(false);
  const isDeciding = approval.isDeciding || denial.isDeciding;

  const list = useGetTransactionTodosApproveDenyData(sent);
  // With 150 waiting and every loaded row sent, the sections are empty but the count is still 150,
  // so the loading indicator stands in for the list. A count of 0, or none yet, gives false.
  const hasMore = !!list.count && list.sections.length === 0; // it comes once the list is loaded anew
  useLeaveWhenDone(list, removeItem);
  const state = useMultiSelect<TransactionCellModel>();
  const selection = useTransactionSelection(state, list.sections);
  const { isOn, selected } = selection;
  const isStillSo = useStillSo();
  const seen = useSeenTransactions(selected);

  const send = (decide: typeof approval.decide, done: string) => async () => {
    // Comes before any change of state, so a refusal leaves the selection and the comment as they
    // were.
    if (!(await isStillSo(seen))) return;
    const transactionIds = selected.map(({ id }) => id);
    // Built from `before` because `sent` may be outdated after the await, and as a new Set because
    // the memo compares by identity.
    setSent((before) => new Set([...before, ...transactionIds]));
    state.setMultiSelect(false);
    try {
      // What `decide` has to tell replaces the plain message. A failure jumps past the next line,
      // so the comment is kept for another try.
      const news = await decide(transactionIds, reply);
      setReply(""); // it was for these, not for what is decided on next
      showToast({ text: news ?? `${done} ${countOf(transactionIds)}.` });
    } catch (error) {
      // Lets go of earlier batches too, so the rows are again just what the list holds.
      setSent(none);
      const { explanation = "Try again later" } = error as RequestError;
      showCriticalAlert({ title: "Could not submit request", message: explanation });
    }
  };
  return (
    <SelectableTransactions
      title={isOn ? `${selected.length} selected` : "Review transactions"}
      list={isDeciding || hasMore ? { ...list, instead: <LoadingIndicator size="large" /> } : list}
      state={state}
      selection={selection}
      canHold
      isBusy={isDeciding}
    >
      <BottomSlideSheet
        ref={state.bottomSheetRef}
        adjustToContentHeight
        withOverlay={false}
        threshold={40}
        onClose={() => state.setMultiSelect(false)}
        setLayoutHeight={state.setMultiSelectMenuHeight}
      >
        <ApproveDenyButton
          reply={reply}
          onChangedReply={setReply}
          disabled={isDeciding || selected.length === 0}
          onApprove={send(approval.decide, "Approved")}
          onDeny={send(denial.decide, "Denied")}
        />
      </BottomSlideSheet>
    </SelectableTransactions>
  );
}
