/*
 * Lets somebody choose and explain why a receipt is missing, change that, or take it back. Saving
 * and deleting go the same way: ask the backend whether the reason is still the one first shown,
 * write the record, then bring the receipt's status in line if it has to change. Only after the
 * last step does a toast appear and the form close. A failure at either step shows an alert and
 * leaves the form open for another try.
 */
import { useRef, useState } from "react";
import type { ScrollView } from "react-native";
import { View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components";
import { gql, useLazyQuery, useStillSo } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { ReceiptStatusEnum } from "~/app/core/schemaEnums";
import type { ReceiptSectionFragment } from "~/generated/api";
import { Divider, NavigationButton, SentenceButton, Text, TextInputField, useVessraTheme } from "~/lumbrel/src";
import { SelectorRow } from "~/lumbrel/src/vessra/lists/SelectorRow";
import { useDeleteMissingReceipt, useUpdateMissingReceipt, useUpdateReceiptStatus } from "./missingReceiptMutations";
import { notRequired, reasonOf, reasonsFor } from "./missingReceiptReasons";

/**
 * Asks only for what the form compares before it writes: the status and the record's type and
 * words.
 */
export const MISSING_RECEIPT_QUERY = gql<"MissingReceiptQuery">`
  query MissingReceiptQuery($transactionId: ID!) {
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        receiptStatus
        missingReceiptInfo {
          id
          type
          reason
        }
      }
    }
  }
`;

/**
 * Limits the field and feeds the count below it: after 10 characters, 245 are left.
 */
const longest = 255;

type MissingReceiptProps = {
  transactionId: string;
  /** The record in which the reason is kept. */
  missingReceiptInfo: NonNullable<ReceiptSectionFragment["missingReceiptInfo"]>[number];
  /**
   * Needed beside the record's type, since it is the two together that tell which reason holds.
   */
  receiptStatus: ReceiptStatusEnum | null;
  isAdmin: boolean;
};

/** Lets somebody say why a purchase has no receipt. */
export function MissingReceipt({ transactionId, missingReceiptInfo, receiptStatus, isAdmin }: MissingReceiptProps) {
  const { colors, spacing } = useVessraTheme();
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [update, updating] = useUpdateMissingReceipt();
  const [remove, removing] = useDeleteMissingReceipt();
  const [updateStatus, changing] = useUpdateReceiptStatus();
  // Covers all three requests, so neither saving nor deleting can start again while one is under
  // way.
  const isSaving = updating.loading || removing.loading || changing.loading;

  // Undefined while no reason has been given. It comes from the props, not from the choice made in
  // the form, so it goes on telling what was there at the start.
  const known = reasonOf(missingReceiptInfo.type, receiptStatus);
  // Reasons are compared by identity here and below, so reasonOf and reasonsFor must hand out the
  // same objects and not copies.
  const [selected, select] = useState(known);
  const [explanation, setExplanation] = useState(missingReceiptInfo.reason ?? "");
  const page = useRef<ScrollView>(null);
  // Only the trimmed words count for the button and are sent. The field itself keeps a space at
  // the end, or nobody could type a second word.
  const reason = explanation.trim();

  const isStillSo = useStillSo();
  const [ask] = useLazyQuery(MISSING_RECEIPT_QUERY, { errorPolicy: "all" });
  /** After the first of two steps, what has changed is somebody's own doing. */
  const hasBegun = useRef(false);
  /** An administrator may have decided meanwhile that no receipt is needed. */
  const isAsSeen = async () =>
    hasBegun.current ||
    isStillSo({
      ask: () => ask({ variables: { transactionId } }),
      isSo({ transaction: now }) {
        // A purchase that can no longer be read counts as changed.
        if (now?.__typename !== "Transaction") return false;
        const { type, reason } = now.missingReceiptInfo?.[0] ?? {};
        // Null and empty words are the same here, so a record without an explanation doesn't look
        // changed.
        return reasonOf(type, now.receiptStatus) === known && (reason ?? "") === (missingReceiptInfo.reason ?? "");
      },
      title: "This reason has changed",
      leave: goBack,
    });

  // Returns a handler and shows nothing yet; finish below works the same way.
  const failWith = (title: string) => () => showCriticalAlert({ title, message: "Please try again later." });
  const finish = (text: string) => () => {
    showToast({ text });
    goBack();
  };

  /** The backend keeps apart whether a receipt is needed and why there is none. */
  function adjustStatus(isWaived: boolean, onSuccess: () => void) {
    // Runs only once the record has been written. Should the status then fail, the next try would
    // find the new record and take it for somebody else's change; this flag lets it pass.
    hasBegun.current = true;
    // Going from lost to not available compares false with false and needs no second request.
    // Going from not required to lost compares false with true and does.
    if (isWaived === (known === notRequired)) return onSuccess();
    const status = isWaived ? ReceiptStatusEnum.NOT_REQUIRED : ReceiptStatusEnum.NOT_ATTACHED;
    updateStatus({ id: transactionId, status }, { onSuccess, onFailure: failWith("Could not update receipt status") });
  }

  // The record goes first, and the status follows only if that succeeds. The button is disabled
  // without a selection, so there is a type to send.
  async function save() {
    if (!(await isAsSeen())) return;
    update(
      { transactionId, reason, type: selected!.type },
      {
        onSuccess: () => adjustStatus(selected === notRequired, finish("Missing receipt updated.")),
        onFailure: failWith("Could not update missing receipt"),
      },
    );
  }
  // Deleting a waiver also puts the status back to not attached; deleting any other reason ends
  // after the first step.
  async function discard() {
    if (!(await isAsSeen())) return;
    remove(
      { id: missingReceiptInfo.id },
      {
        onSuccess: () => adjustStatus(false, finish("Missing receipt deleted.")),
        onFailure: failWith("Could not delete missing receipt"),
      },
    );
  }

  // Shared by both forms of the button, which differ only in being called Update or Save.
  const saveButton = { onPress: () => void save(), disabled: !reason || !selected || isSaving };
  // Delete appears only where there is a reason to take back. Spaces at the start of the
  // explanation are dropped while typing, so they never use up its length.
  return (
    <FormScreen
      ref={page}
      header={
        <SubPageHeader
          title="Missing receipt"
          LeftComponent={<NavigationButton.Cancel withChevron onPress={goBack} />}
          RightComponent={
            known ? (
              <NavigationButton.Custom label="Update" {...saveButton} />
            ) : (
              <NavigationButton.Save {...saveButton} />
            )
          }
        />
      }
      footer={
        known && (
          <View style={{ backgroundColor: colors.background }}>
            <Divider />
            <SentenceButton.Danger onPress={() => void discard()} disabled={isSaving}>
              Delete
            </SentenceButton.Danger>
          </View>
        )
      }
    >
      <Text.BodySmall style={{ padding: spacing.largeMargin }}>
        {"This transaction will require an approval by a\nmanager."}
      </Text.BodySmall>
      {reasonsFor(isAdmin).map((option) => (
        <View key={option.id}>
          <SelectorRow
            item={{ key: option.id, text: option.label }}
            isMultiSelect={false}
            isSelected={option === selected}
            onPress={() => select(option)}
          />
          <Divider />
        </View>
      ))}
      <TextInputField.Standard
        label="Explanation"
        required
        multiline
        hideSeparator
        maxLength={longest}
        placeholder="Why is the receipt missing and what is the business purpose for the transaction?"
        helpMessage={`You have ${longest - explanation.length} characters left`}
        value={explanation}
        onChangeText={(text) => setExplanation(text.trimStart())}
      />
    </FormScreen>
  );
}
