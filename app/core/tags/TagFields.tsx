/*
 * Lays out the approvers and, below them, a details section with the recents button, the budget
 * row, the fields or the parts of a split, and a loading indicator on top. `TagFields` joins the
 * required and the other fields into one list and hands it to `useRecents`. What comes back flows
 * into the rows: a placeholder for each field and a wrapper around the callback that saves.
 * `Approvers` and `BudgetRow` draw from the same props and decide from them what is shown or can
 * be pressed.
 */
import { type ReactNode, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { SelectionField } from "~/lumbrel/src/vessra/fields/SelectionField";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { ApproversTagField } from "../approvals/ApproversTagField";
import type { Reviewer } from "../approvals/reviewers";
import { usePermittedActions } from "../permissions/usePermittedActions";
import { ReimbursementStatus, TransactionReviewStatus } from "../schemaEnums";
import { TagField } from "./TagField";
import { TagSectionHeader } from "./TagSectionHeader";
import type { TagCallback } from "./tagCallback";
import type { TagFieldModel } from "./tagFieldModels";
import { useRecents } from "./useRecents";

/** The purchase, reimbursement or budget that the fields belong to. */
export type TagsParent = {
  id: string;
  /** Its type in the API: "Transaction" and others. */
  parentType?: string;
  /**
   * With none of these there is no approvers section, whatever the statuses say.
   */
  reviewers?: readonly Reviewer[];
  reviewRequiredForTransaction?: boolean;
  /**
   * Is looked at first: the status of a reimbursement decides about approval only while this one
   * is null or undefined.
   */
  transactionReviewStatus?: TransactionReviewStatus | null;
  reimbursementStatus?: ReimbursementStatus | null;
};

type TagFieldsProps = {
  /** The required ones, and then the others. */
  tags: readonly [required: readonly TagFieldModel[], others: readonly TagFieldModel[]];
  tagsParent?: TagsParent;
  tagCallback?: TagCallback;
  /** What somebody has chosen is on its way into the fields. */
  isFillingIn?: boolean;
  budgetId?: string;
  budgetName?: string;
  onBudgetPress?(): void;
  /** There is no other budget to choose. */
  singleBudget?: boolean;
  /** The spender's part of the budget is over. */
  isRetired?: boolean;
  /**
   * Goes to the field rows and the budget row, and also keeps the details in view when
   * `canUpdateCustomFields` is false.
   */
  isLocked?: boolean;
  /** One of the parts of a split purchase. */
  isChild?: boolean;
  /** In place of the fields, the parts of a split purchase, and how many of them lack something. */
  parts?: { rows: ReactNode; incompleteCount: number };
  /** Rows after the budget, and after all fields. */
  detailsChildren?: ReactNode;
  lastRow?: ReactNode;
  detailsTitle?: string;
  /**
   * False, while nothing is locked, puts one sentence in place of the whole section body,
   * including budget, parts and extra rows.
   */
  canUpdateCustomFields?: boolean;
  customSelectorSubtitle?: string;
  highlightRequiredFields?: boolean;
  indicateSelectedDefault?: boolean;
  isModal?: boolean;
  currentUserId?: string;
  showDetailedHistory?: boolean;
  historySubtitle?: string | null;
};

/**
 * Typed as unknown so that one `includes` takes a status of either enum, and also undefined, which
 * matches nothing.
 */
const approvedStates: readonly unknown[] = [
  TransactionReviewStatus.APPROVED,
  ReimbursementStatus.APPROVED,
  ReimbursementStatus.READY_TO_PAY,
  ReimbursementStatus.PAID,
  // The money has been approved, whatever then happened on its way.
  ReimbursementStatus.PAYMENT_PENDING,
  ReimbursementStatus.PAYMENT_FAILED,
];

/** All custom fields of a purchase, a reimbursement or a card, with its budget and those who approve it. */
export function TagFields({
  tags: [required, others],
  tagsParent,
  parts,
  isLocked = false,
  canUpdateCustomFields = true,
  ...props
}: TagFieldsProps) {
  const { colors, spacing } = useTheme();
  const { permittedActions } = usePermittedActions();
  const { budgetId, isModal, indicateSelectedDefault, customSelectorSubtitle, tagCallback } = props;
  // The required ones must come first, because the rows below tell them from the others by index
  // alone. The memo keeps the array the same while both lists are the same objects.
  const fields = useMemo(() => [...required, ...others], [required, others]);
  // Only an editable, unlocked transaction without parts passes its id to `useRecents`; in all
  // other cases that id is undefined.
  const isFilledIn = tagsParent?.parentType === "Transaction" && !parts && !isLocked && canUpdateCustomFields;
  const { recents, applyRecents, isApplying, counted } = useRecents({
    fields,
    budgetId,
    transactionId: isFilledIn ? tagsParent.id : undefined,
  });
  // Being in the first list isn't enough: the tag itself must be required and not completed. Of
  // three required fields with one completed, two are counted.
  const missing = required.filter(({ tag }) => tag.isRequired && !tag.isCompleted).length;
  // For a split purchase the number comes from its parts, since the fields of the whole aren't
  // shown. At 0 the header has no "Required" note.
  const count = parts ? parts.incompleteCount : missing;

  // With three required and two other fields, indexes 0 to 2 can be highlighted and index 4 goes
  // without a separator. A missing `tagCallback` stays undefined instead of being wrapped, so a
  // row can still tell that there is nothing to save with.
  const rows = fields.map((field, index) => (
    <TagField
      key={field.tag.tagType.id} // in a form the tag is another one after each change
      tagField={field}
      parentId={tagsParent?.id ?? ""}
      tagCallback={tagCallback && counted(field, tagCallback)}
      budgetId={budgetId}
      customSelectorSubtitle={customSelectorSubtitle}
      doPrompt={!!field.doPrompt}
      hideSeparator={index === fields.length - 1}
      highlightRequiredField={index < required.length && props.highlightRequiredFields}
      indicateSelectedDefault={indicateSelectedDefault}
      isLocked={isLocked}
      isModal={isModal}
      placeholder={recents.get(field.tag.tagType.id)?.text}
    />
  ));
  // The budget row needs three things: no child purchase, more than one budget, and the permission
  // to view budgets. The loading indicator comes last so that it is drawn over the rows.
  return (
    <View style={{ backgroundColor: colors.alternateBackground }}>
      <Approvers {...props} tagsParent={tagsParent} />
      <TagSectionHeader title={props.detailsTitle ?? "Details"} required={count > 0} count={count} locked={isLocked}>
        {canUpdateCustomFields || isLocked ? (
          <View style={{ backgroundColor: colors.background }}>
            {recents.size > 0 && (
              <View
                style={[styles.atEnd, { paddingVertical: spacing.spacing1x, paddingHorizontal: spacing.spacing3x }]}
              >
                <CommonButton.ActionEmphasis disabled={isApplying} onPress={applyRecents}>
                  Use recents
                </CommonButton.ActionEmphasis>
              </View>
            )}
            {!props.isChild && !props.singleBudget && permittedActions?.viewBudgets && (
              <BudgetRow {...props} isLocked={isLocked || !!props.isRetired} />
            )}
            {props.detailsChildren}
            {parts ? parts.rows : rows}
            {props.lastRow}
            {(isApplying || props.isFillingIn) && <LoadingIndicator size="large" style={styles.applying} />}
          </View>
        ) : (
          <Text.Caption style={{ paddingHorizontal: spacing.spacing3x }}>
            Editing details is limited to transactions that are unlocked and do not have any pending auto-splits.
          </Text.Caption>
        )}
      </TagSectionHeader>
    </View>
  );
}

function Approvers({
  tagsParent,
  ...history
}: Pick<TagFieldsProps, "tagsParent" | "currentUserId" | "showDetailedHistory" | "historySubtitle">) {
  // Without a parent the list of reviewers is empty, and the next check ends the rendering.
  const {
    reviewers = [],
    reviewRequiredForTransaction,
    reimbursementStatus,
    transactionReviewStatus,
  } = tagsParent ?? {};
  // Two reviewers on a transaction that needs no review, with no reimbursement status, still show
  // nothing.
  if (!reviewers.length || !(reviewRequiredForTransaction || reimbursementStatus)) return null;
  return (
    <TagSectionHeader title="Approvers">
      <ApproversTagField
        {...history}
        reviewers={reviewers}
        isApproved={approvedStates.includes(transactionReviewStatus ?? reimbursementStatus)}
        tagsParentId={tagsParent?.id}
      />
    </TagSectionHeader>
  );
}

type BudgetRowProps = Pick<TagFieldsProps, "budgetName" | "onBudgetPress"> & { isLocked: boolean };

/**
 * A retired budget arrives here as locked, as the caller merges the two. The arrow also goes when
 * there is no handler, even if the row is unlocked.
 */
const BudgetRow = ({ budgetName, onBudgetPress, isLocked }: BudgetRowProps) => (
  <SelectionField
    label="Budget"
    value={budgetName}
    locked={isLocked}
    hideNavArrow={isLocked || !onBudgetPress}
    onPress={onBudgetPress}
    testID={isLocked ? "transaction budget lock" : "transaction budget"}
  />
);

/**
 * `applying` is taken out of the layout, so the rows keep their places when the indicator appears
 * or goes.
 */
const styles = StyleSheet.create({
  atEnd: { alignItems: "flex-end" },
  applying: { position: "absolute", top: 0, left: 0, right: 0, height: "60%" },
});
