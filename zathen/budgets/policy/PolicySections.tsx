/*
 * Turns one loaded policy into collapsible questions with their answers: where and how much people
 * may spend, who reviews it, when receipts are due, any further note and when cards freeze. Each
 * section takes its answer from the policy it is given and fetches nothing. Longer wording comes
 * from policyTexts, while a press on the document or on the exempt people leads to another screen.
 * Missing values mostly read as "no rule", so the policy has to be completely loaded before it
 * gets here.
 */
import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import { MimeTypes } from "~/app/core/appEnums";
import { nameWithin } from "~/app/core/formatting";
import { openScreen } from "~/app/core/navigation";
import { FormattedCurrency, OrvaneIcons, SentenceButton, StyledText, Text, useTheme } from "~/lumbrel/src";
import { CollapsableSection } from "./CollapsableSection";
import type { Policy } from "./policyQuery";
import { approverName, autoFreezeText, layerText } from "./policyTexts";

type MccPolicyProps = { policy: Policy; isCard: boolean; onViewPolicyDocument?(): unknown };

/** Where people may buy, and how much at once. */
export function MccPolicy({ policy, isCard, onViewPolicyDocument }: MccPolicyProps) {
  // A maxTxSize of null or 0 counts as no limit, and then the sentence about it is left out.
  // 50_000 gives "No more than $500.00 on any single transaction."
  const { merchantControl, maxTxSize, policyFileUpload: file } = policy;
  // No merchant control and an empty group list come to the same thing: any type of transaction is
  // allowed. With groups, the type decides the meaning: BLOCK puts "anything except" above the
  // list, while another type shows the names alone. The closing warning about declined cards
  // appears when there are groups or a limit, since otherwise there is no rule to break.
  const groups = merchantControl?.mccGroups ?? [];
  return (
    <CollapsableSection title="Corporate card spending" startExpanded>
      {groups.length > 0 ? (
        <View>
          {merchantControl?.type === "BLOCK" && (
            <StyledText.BodyMedium>People may spend funds on anything except: </StyledText.BodyMedium>
          )}
          {groups.map(({ id, name }) => (
            <StyledText.BodyMedium key={id}>{`  •  ${name ?? "–"}`}</StyledText.BodyMedium>
          ))}
        </View>
      ) : (
        <StyledText.BodyMedium>
          {isCard ? "Card" : "Budget"} members are able to spend money on any type of transaction.
        </StyledText.BodyMedium>
      )}
      {file && <PolicyDocument file={file} isCard={isCard} onPress={onViewPolicyDocument} />}
      {!!maxTxSize && (
        <StyledText.BodyMedium>
          No more than{" "}
          <Text.BodyEmphasis>
            <FormattedCurrency value={maxTxSize} />
          </Text.BodyEmphasis>{" "}
          on any single transaction.
        </StyledText.BodyMedium>
      )}
      {(groups.length > 0 || !!maxTxSize) && (
        <StyledText.BodyMedium>Any spend outside of these rules will cause the card to decline.</StyledText.BodyMedium>
      )}
    </CollapsableSection>
  );
}

type PolicyDocumentProps = {
  /**
   * The caller renders this only when a file exists, so null is already ruled out here.
   */
  file: NonNullable<Policy["policyFileUpload"]>;
  isCard: boolean;
  /** Is waited for before the file opens. */
  onPress?(): unknown;
};

function PolicyDocument({ file: { id, fileName, downloadUrl }, isCard, onPress }: PolicyDocumentProps) {
  const { colors } = useTheme();
  // Waits for onPress before opening the viewer. In the policy modal onPress is goBack, so the
  // modal is left first and the viewer is opened after it. Without onPress the await passes
  // straight on; if onPress rejects, the viewer isn't opened.
  async function view() {
    await onPress?.();
    // The viewer takes a list, here of a single item that is always declared a PDF, whatever the
    // file name says. Cropping, deleting and sharing are turned off, because the document is only
    // to be read here.
    openScreen("DocumentViewer", {
      items: [{ id, url: downloadUrl ?? "", filename: fileName ?? "", filetype: MimeTypes.PDF, validated: true }],
      cropDisabled: true,
      deleteDisabled: true,
      shareDisabled: true,
    });
  }
  return (
    <View>
      <StyledText.BodyMedium>
        Your company has additional rules for spending in this {isCard ? "card" : "budget"} :
      </StyledText.BodyMedium>
      <View style={styles.file}>
        <OrvaneIcons.DocumentPdf size={20} fill={colors.action} />
        <SentenceButton.Action onPress={() => void view()}>{`View ${fileName || "File"}`}</SentenceButton.Action>
      </View>
    </View>
  );
}

/**
 * A missing review and an inactive one both read as "No review is required", even if an inactive
 * one still has layers. Each layer of an active review gets its sentence and then its approvers in
 * the order received, with a caret before each but the first: three approvers make A > B > C with
 * two carets.
 */
export function TransactionPolicy({ policy: { transactionReviewSettings: review } }: { policy: Policy }) {
  return (
    <CollapsableSection title="What transactions will require further review?">
      {review?.isActive ? (
        review.layers?.map((layer) => (
          <View key={layer.id}>
            <Text.BodySmallEmphasis>{layerText(layer)}</Text.BodySmallEmphasis>
            <View style={styles.chain}>
              {layer.approvers?.map((approver, index) => (
                <Fragment key={approver.id}>
                  {index > 0 && <OrvaneIcons.CaretRight size={22} />}
                  <StyledText.BodyMedium>{approverName(approver)}</StyledText.BodyMedium>
                </Fragment>
              ))}
            </View>
          </View>
        ))
      ) : (
        <StyledText.BodyMedium>No review is required for any transactions.</StyledText.BodyMedium>
      )}
    </CollapsableSection>
  );
}

/**
 * Exactly one of three sentences is shown. When receiptRequired is false or null no receipt is
 * needed, whatever the amount. When it is true, an amount of 7500 gives "All purchases over
 * $75.00", and an amount of 0 or null means all purchases. As null reads like "not required",
 * BudgetPolicy lists both fields among those it needs.
 */
export function ReceiptPolicy({ policy: { receiptRequired, receiptRequiredAmount } }: { policy: Policy }) {
  return (
    <CollapsableSection title="When do people need receipts?">
      {!receiptRequired && <StyledText.BodyMedium>No receipt is required to be submitted.</StyledText.BodyMedium>}
      {receiptRequired && !!receiptRequiredAmount && (
        <StyledText.BodyMedium>
          All purchases over{" "}
          <Text.BodyEmphasis>
            <FormattedCurrency value={receiptRequiredAmount} />
          </Text.BodyEmphasis>{" "}
          will require a receipt to be submitted.
        </StyledText.BodyMedium>
      )}
      {receiptRequired && !receiptRequiredAmount && (
        <StyledText.BodyMedium>All purchases will require a receipt to be submitted.</StyledText.BodyMedium>
      )}
    </CollapsableSection>
  );
}

export const PolicyNote = ({ note }: { note: string }) => (
  <CollapsableSection title="Anything else?">
    <StyledText.BodyMedium>{note}</StyledText.BodyMedium>
  </CollapsableSection>
);

type AutoFreezePolicyProps = { policy: Policy; budgetId: string; canViewExemptUsers: boolean };

/**
 * BudgetPolicy decides whether this section appears at all; canViewExemptUsers only governs the
 * names inside it.
 */
export function AutoFreezePolicy({ policy, budgetId, canViewExemptUsers }: AutoFreezePolicyProps) {
  // Without the permission, or without exempt people, this is an empty list, which hides the names
  // and the "View all" button together. The names are cut off after three lines, so the button
  // passes on the budgetId for the sheet to show them in full.
  const exempt = (canViewExemptUsers && policy.exemptUsers) || [];
  return (
    <CollapsableSection title="When do cards auto-freeze?">
      <StyledText.BodyMedium>{autoFreezeText(policy)}</StyledText.BodyMedium>
      {exempt.length > 0 && (
        <View>
          <StyledText.BodyMedium numberOfLines={3}>
            <Text.BodySmallEmphasis>Does not apply to:</Text.BodySmallEmphasis>{" "}
            {exempt.map(({ displayName }) => nameWithin(displayName)).join(", ")}
          </StyledText.BodyMedium>
          <SentenceButton.Action onPress={() => openScreen("exemptUsersListBottomSheet", { budgetId })}>
            View all
          </SentenceButton.Action>
        </View>
      )}
    </CollapsableSection>
  );
}

const styles = StyleSheet.create({
  file: { flexDirection: "row", alignItems: "center" },
  chain: { flexDirection: "row", flexWrap: "wrap", alignItems: "center" },
});
