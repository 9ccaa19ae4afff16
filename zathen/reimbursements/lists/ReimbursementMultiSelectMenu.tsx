/*
 * Offers in a bottom sheet what can be done to the selection, and starts it. The first selected
 * reimbursement decides through `bulkDeedOf` which actions appear, as the list lets only fitting
 * rows join it. Reviewing and paying again go on to another screen, while marking as paid is sent
 * from here and answered with a toast or an alert. A press closes the sheet first and then runs
 * its action.
 */
import type { RefObject } from "react";
import { useShowAlerts } from "~/app/core/alerts";
import { ReimbursementConfirmationType } from "~/app/core/appEnums";
import { BottomSlideSheet, type BottomSlideSheetHandle } from "~/app/core/components";
import { useMutation } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import type { ReimbursementCellFragment } from "~/generated/api";
import { ActionList, type SheetAction } from "~/lumbrel/src";
import { type BulkDeed, bulkDeedOf } from "../bulkDeeds";
import { BULK_MARK_REIMBURSEMENTS_PAID } from "../bulkMutations";
import { restText } from "../details/bulkTexts";
import { useReimbursementsAsSeen } from "../details/useSeenReimbursements";

type ReimbursementMultiSelectMenuProps = {
  selectedReimbursements: readonly ReimbursementCellFragment[];
  setLayoutHeight?(height: number): void;
  /** The sheet has gone, in whichever way. */
  onClose(): void;
  /** Opens and closes the sheet. */
  ref: RefObject<BottomSlideSheetHandle | null>;
};

/** What can be done to all selected reimbursements. The list behind it can still be used. */
export function ReimbursementMultiSelectMenu({
  selectedReimbursements: selected,
  ref: sheet,
  ...props
}: ReimbursementMultiSelectMenuProps) {
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [markPaid] = useMutation(BULK_MARK_REIMBURSEMENTS_PAID);
  const areAsSeen = useReimbursementsAsSeen(selected);
  const ids = selected.map(({ id }) => id);

  // Returns the handler, so that each button fixes its own type while both hand over the same
  // selection.
  const confirm = (confirmationType: ReimbursementConfirmationType) => () =>
    openScreen("FundReimburseMultiSelectConfirmationBottomSheet", {
      confirmationType,
      selectedReimbursements: selected,
    });

  async function pay() {
    // Nothing is sent unless this resolves to true. `ids` and `areAsSeen` belong to the render in
    // which the button was pressed, so they still hold the selection after the closing sheet has
    // emptied it.
    if (!(await areAsSeen())) return;
    const onFailure = () =>
      showCriticalAlert({ title: "Could not submit request", message: "Please try again later." });
    markPaid(
      { reimbursementIds: ids },
      {
        onSuccess({ data }) {
          // An answer without a single success is treated as a failure, although the request went
          // through. With 5 ids and 3 successes the toast begins "3 reimbursements have been
          // marked as paid." and ends with what `restText` makes of 5 and 3.
          const count = data?.bulkMarkReimbursementsPaid?.successReimbursements?.length;
          if (!count) return onFailure();
          const text = count === 1 ? "Reimbursement has" : `${count} reimbursements have`;
          showToast({ text: `${text} been marked as paid.${restText(ids.length, count, "marked as paid")}` });
        },
        onFailure,
      },
    );
  }

  // Mapped over `BulkDeed`, so a new deed doesn't compile until it has its actions here.
  const deeds: { [deed in BulkDeed]: SheetAction[] } = {
    review: [
      {
        label: "Approve or deny...",
        onPress: () =>
          openScreen("ReimbursementDetailFlow", {
            screen: "MultiReimbursementDetailsScreen",
            params: { selectedReimbursementIds: ids },
          }),
      },
    ],
    markPaid: [{ label: "Mark paid", onPress: pay }],
    payAgain: [
      { label: "Pay Manually", onPress: confirm(ReimbursementConfirmationType.PAY_MANUALLY) },
      { label: "Try Again", onPress: confirm(ReimbursementConfirmationType.TRY_AGAIN) },
    ],
  };
  const [first] = selected;
  // With nothing selected the review action stands in, so the sheet isn't without content, and the
  // empty selection disables it below.
  const actions = deeds[(first && bulkDeedOf(first)) ?? "review"];
  return (
    <BottomSlideSheet {...props} ref={sheet} adjustToContentHeight withOverlay={false} threshold={40}>
      <ActionList
        actions={actions.map(({ onPress, ...action }) => ({
          ...action,
          disabled: !selected.length,
          onPress() {
            void sheet.current?.close(); // which empties the selection
            onPress();
          },
        }))}
      />
    </BottomSlideSheet>
  );
}
