import { useFeatureFlags } from "~/app/core/featureFlags";
import { useRecord } from "~/app/core/graphql";
import { usePermittedActions } from "~/app/core/permissions";
import { Text, useTheme } from "~/lumbrel/src";
import { AutoFreezePolicy, MccPolicy, PolicyNote, ReceiptPolicy, TransactionPolicy } from "./PolicySections";
import { BUDGET_POLICY_QUERY } from "./policyQuery";

/** Without any of these everything seems to be allowed. */
const policyRules = [
  "policy",
  "merchantControl",
  "merchantControl.type",
  "mccGroups",
  "maxTxSize",
  "transactionReviewSettings",
  "isActive",
  "receiptRequired",
  "receiptRequiredAmount",
];

type BudgetPolicyProps = {
  budgetId: string;
  /** Speaks of a card of the budget. */
  isCard?: boolean;
  /** Something else says what this is. */
  isModal?: boolean;
  /** Is waited for before the policy's file opens. */
  onViewPolicyDocument?(): unknown;
};

const freezesCards = "rollout-mobile-policy-auto-freeze-card";

/** What may be bought from a budget, who approves it, and what it needs. */
export function BudgetPolicy({ budgetId, isCard = false, isModal, onViewPolicyDocument }: BudgetPolicyProps) {
  const { spacing } = useTheme();
  const { record: budget, instead } = useRecord(BUDGET_POLICY_QUERY, "Budget", {
    variables: { budgetId },
    needs: policyRules,
  });
  const { permittedActions } = usePermittedActions();
  const { flags } = useFeatureFlags({ [freezesCards]: false });
  // Without an answer nothing is said: "no receipt is required" would cost somebody their card.
  if (!budget) return instead;
  const { policy } = budget;
  if (!policy) return null;

  const isConcerned = !!policy.exemptUsers || !policy.isMemberExemptFromFreeze;
  return (
    <>
      {!isModal && (
        <Text.SectionHeader accessibilityRole="header" style={{ padding: spacing.spacing3x }}>
          {isCard ? "Card policy" : "Budget policy"}
        </Text.SectionHeader>
      )}
      <MccPolicy policy={policy} isCard={isCard} onViewPolicyDocument={onViewPolicyDocument} />
      <TransactionPolicy policy={policy} />
      <ReceiptPolicy policy={policy} />
      {policy.note && <PolicyNote note={policy.note} />}
      {flags[freezesCards] && permittedActions?.policyViewAutoFreezeCard && isConcerned && (
        <AutoFreezePolicy
          policy={policy}
          budgetId={budgetId}
          canViewExemptUsers={!!permittedActions.policyViewExemptUsers}
        />
      )}
    </>
  );
}
