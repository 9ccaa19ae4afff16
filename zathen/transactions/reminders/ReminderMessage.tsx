/*
 * Composes a reminder, typed or taken from the quick messages, and sends it for the purchases that
 * the backend says can be nudged now. The summary hook supplies those purchases, and the sheet at
 * the foot shows them and leads to the selection screen, whose result goes back into the hook
 * through loadFor. The text and the delivery type are held here and passed to the choice screens
 * with their setters. Until there is a summary, the element from the query stands in for the page.
 */
import { cloneElement, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useShowToast } from "~/app/core/alerts";
import { useFeatureFlags } from "~/app/core/featureFlags";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { TagSectionHeader } from "~/app/core/tags";
import type { TransactionCellModel } from "~/app/core/transactions";
import {
  FooterButton,
  FooterButtonType,
  NavigationButton,
  SelectionField,
  StyledText,
  TextInputField,
  useTheme,
  useThemeImages,
} from "~/lumbrel/src";
import { NoTransaction } from "../details/NoTransaction";
import { pushNotification, quickMessageOf } from "./ReminderChoices";
import { ReminderSheet, useRestingHeight } from "./ReminderSheet";
import { useReminderSummary } from "./useReminderSummary";
import { useSendReminderMessage } from "./useSendReminderMessage";

/**
 * Limits the input and feeds the countdown under it: "Please add your notes" has 21 characters,
 * which leaves 154.
 */
const maxLength = 175;

/** Lets somebody write to the people who haven't completed their purchases. */
export function ReminderMessage({ transactions }: { transactions: readonly TransactionCellModel[] }) {
  const { colors } = useTheme();
  const { reminderMessageError } = useThemeImages().transactions ?? {};
  const restingHeight = useRestingHeight();
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  const { flags } = useFeatureFlags({ "nudge-email": false });
  // From here on nudgeable is what counts, not the transactions prop, which may hold purchases
  // that can't be reminded of.
  const { instead, summary, companyId, currentUserId, nudgeable, loadFor } = useReminderSummary(transactions);
  // Typed text loses its leading spaces before it gets here, so a message of spaces alone is empty
  // and keeps the send button disabled.
  const [message, setMessage] = useState("");
  // With the nudge-email flag off the field for changing this isn't shown, so reminders go out as
  // push notifications.
  const [deliveryType, setDeliveryType] = useState(pushNotification);
  const [sendMessage, { loading: isSending }] = useSendReminderMessage();
  // Derived from the text instead of stored. Editing a quick message by one character therefore
  // deselects it, and typing one out in full selects it.
  const quickMessage = quickMessageOf(message);

  const send = () => {
    // Serves both kinds of failure: a request that fails, and an answer without success. Neither
    // leaves the screen or clears the message, so the text can be sent again.
    const tellFailure = () => showToast({ text: "There was an error sending reminder(s)." });
    const transactionIds = nudgeable.map(({ id }) => id);
    sendMessage(
      { message, messageType: deliveryType.value, filters: { transactionIds, companyId } },
      {
        onSuccess({ data }) {
          if (!data?.bulkTransactionNudge?.success) return tellFailure();
          // Leaves only once success is confirmed. The wording follows the number of purchases,
          // not of people: two purchases by one spender give "messages have".
          goBack();
          showToast({ text: `Your reminder ${nudgeable.length > 1 ? "messages have" : "message has"} been sent.` });
        },
        onFailure: tellFailure,
      },
    );
  };

  // Splits the purchases into three groups for the selection screen. One that is nudgeable by its
  // own flag but absent from the current summary is listed as unselected, so it can be brought
  // back after being left out.
  const manage = () => {
    // A set keeps the lookup cheap, since it is done for each nudgeable purchase.
    const chosen = new Set(nudgeable.map(({ id }) => id));
    openScreen("reminderManageSelections", {
      currentUserId,
      transactions: transactions.filter(({ isNudgeable }) => !isNudgeable),
      nudgeableTransactions: nudgeable,
      unselectedTransactions: transactions.filter(({ id, isNudgeable }) => isNudgeable && !chosen.has(id)),
      refetchNudgeableTransactions: loadFor,
    });
  };

  // Built once for both returns, so Cancel is there even when the summary can't be shown.
  const header = (
    <SubPageHeader title="Reminder message" LeftComponent={<NavigationButton.Cancel onPress={goBack} />} />
  );
  // cloneElement adds this screen's own excuse to the element that the query hook returned,
  // keeping its other props.
  if (!summary) {
    return (
      <>
        {header}
        {cloneElement(instead, { excuse: <NoTransaction what="transaction data" image={reminderMessageError} /> })}
      </>
    );
  }
  return (
    <View style={styles.fill}>
      {header}
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={{ backgroundColor: colors.alternateBackground }}
        contentContainerStyle={{ paddingBottom: restingHeight }}
      >
        {!nudgeable.length && (
          <StyledText.BodyMedium accessibilityRole="alert" style={styles.notice}>
            Nobody can be reminded now: whoever made these transactions has had today's last reminder, or has nothing to
            complete.
          </StyledText.BodyMedium>
        )}
        {flags["nudge-email"] && (
          <TagSectionHeader title="Choose a...">
            <SelectionField
              label="Delivery type"
              placeholder="Choose one"
              value={deliveryType.title}
              onPress={() => openScreen("reminderDeliveryType", { deliveryType, setDeliveryType })}
              hideSeparator
              testID="choose delivery type"
            />
          </TagSectionHeader>
        )}
        <TagSectionHeader title="Write A Custom Message">
          <TextInputField.NoLabel
            accessibilityLabel="Message"
            placeholder="Write message"
            multiline
            required
            maxLength={maxLength}
            value={message}
            onChangeText={(text) => setMessage(text.trimStart())}
            helpMessage={`You have ${maxLength - message.length} characters left`}
            hideSeparator
            style={styles.message}
          />
        </TagSectionHeader>
        <TagSectionHeader title="Or Send A...">
          <SelectionField
            label="Quick message"
            placeholder="Choose one"
            value={quickMessage?.title}
            onPress={() =>
              openScreen("reminderQuickMessages", {
                quickMessage,
                // Taking the message that is already written clears it, so a second press on a
                // quick message undoes the first.
                setQuickMessage: ({ text }) => setMessage(text === message ? "" : text),
              })
            }
            hideSeparator
            testID="send quick message"
          />
        </TagSectionHeader>
      </ScrollView>
      <ReminderSheet summary={summary} nudgeable={nudgeable} onManage={manage}>
        <FooterButton
          label="Send Message"
          type={FooterButtonType.ACTION}
          disabled={!message || !nudgeable.length || isSending}
          onPress={send}
        />
      </ReminderSheet>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, message: { minHeight: 80 }, notice: { padding: 24 } });
