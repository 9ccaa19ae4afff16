/*
 * Deletes a rule after a question in a dialog. The button opens the popup with the rule's data and
 * a callback. The popup runs the mutation that fits the kind of rule, and dismisses itself whether
 * that succeeds or fails. After a success it calls the callback, which closes the editor's flow
 * and shows a toast. After a failure the editor stays open under an alert.
 */
import { useRef } from "react";
import { Image, StyleSheet, View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { useMutation } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { ActionList, Divider, InterruptDialog, SentenceButton, useThemeImages } from "~/lumbrel/src";
import type { InterruptDialogHandle } from "~/lumbrel/src/vessra/modals/InterruptDialog";
import { DELETE_BUDGET_RULE, DELETE_MERCHANT_RULE } from "./ruleMutations";

/**
 * The button passes this on whole as the popup's parameters. Without isBudgetRule the rule is
 * taken for a merchant's.
 */
type DeletedRule = { companyId: string; ruleId: string; ruleName: string; isBudgetRule?: boolean };

/** Deletes the rule that an editor shows, and closes the editor. */
export function DeleteRuleButton(rule: DeletedRule) {
  const { closeFlow } = useCoreNavigation();
  const { showToast } = useShowAlerts();
  // Runs in the button's closure although the popup calls it, so the flow that closes is the one
  // the button belongs to.
  function onDeleteRule() {
    closeFlow();
    showToast({ text: `${rule.ruleName} rule has been deleted.` });
  }
  return (
    <View style={styles.button}>
      <SentenceButton.Danger onPress={() => openScreen("deleteRulePopup", { ...rule, onDeleteRule })}>
        Delete rule
      </SentenceButton.Danger>
    </View>
  );
}

/** Asks whether a rule is really to go. */
export function DeleteRulePopup({
  companyId,
  ruleId,
  ruleName,
  isBudgetRule,
  onDeleteRule,
}: DeletedRule & { onDeleteRule(): void }) {
  const { goBack } = useCoreNavigation();
  const { showCriticalAlert } = useShowAlerts();
  // The dialog is closed through this handle, and its navigationDismiss then has goBack for
  // leaving the route.
  const dialog = useRef<InterruptDialogHandle>(null);
  const image = useThemeImages().automationRules?.deleteRule;
  const [deleteBudgetRule] = useMutation(DELETE_BUDGET_RULE);
  const [deleteMerchantRule] = useMutation(DELETE_MERCHANT_RULE);

  // Shared by both mutations, so the two kinds of rule end in the same way.
  const callbacks = {
    async onSuccess() {
      // Waits for the dialog to be gone, because onDeleteRule closes the flow beneath it.
      await dialog.current?.dismiss();
      onDeleteRule();
    },
    onFailure() {
      // Not awaited: the alert may come up while the dialog is still closing.
      void dialog.current?.dismiss();
      showCriticalAlert({
        title: "Error deleting rule",
        message: "Could not delete rule at this time. Please try again later.",
      });
    },
  };
  // The same ruleId goes out as budgetRuleId or merchantRuleId, as each mutation has its own name
  // for it.
  function deleteRule() {
    if (isBudgetRule) deleteBudgetRule({ companyId, budgetRuleId: ruleId }, callbacks);
    else deleteMerchantRule({ companyId, merchantRuleId: ruleId }, callbacks);
  }
  return (
    <InterruptDialog
      ref={dialog}
      navigationDismiss={goBack}
      title="Delete Rule?"
      text={`Are you sure you want to delete the ${ruleName} rule? This will affect all future transactions.`}
      image={image && <Image source={image} resizeMode="contain" style={styles.image} />}
      actions={
        <>
          <Divider />
          <ActionList
            actions={[
              { label: "Yes", isDestructive: true, onPress: deleteRule },
              { label: "Cancel", isNeutral: true, onPress: () => void dialog.current?.dismiss() },
            ]}
          />
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ button: { paddingTop: 24 }, image: { width: 160, height: 160, marginBottom: 24 } });
