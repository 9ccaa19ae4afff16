/*
 * Creates a merchant's rule, or loads a stored one and edits it. The creator collects a name, an
 * operation and selections, checks that the name is free, and sends them once on Save. The editor
 * keeps operation and selections in one state and sends both with each change. Each update names
 * the version that the last answer gave. A reload closes the screens opened above, fetches the
 * record and mounts a new editor under a new key, since the editor copies the record just once.
 */
import { useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { FormScreen, UnsavedChoices } from "~/app/core/components";
import { answerOf, gql, savesMeanwhile, useMutation, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { MerchantOperation } from "~/app/core/schemaEnums";
import type { MerchantRuleDetailsFragment } from "~/generated/api";
import { NavigationButton, Text, useTheme } from "~/lumbrel/src";
import { MERCHANT_RULE_DETAILS_FRAGMENT } from "../lists/useRules";
import { type AutomationRulesSelection, inputWithBudgets, selectionsIn } from "../selections";
import { useRulesCompany } from "../useRulesCompany";
import { DeleteRuleButton } from "./DeleteRule";
import { MerchantRuleOperation } from "./MerchantRuleOperation";
import { MerchantSelections } from "./MerchantSelections";
import { CREATE_MERCHANT_RULE, UPDATE_MERCHANT_RULE } from "./ruleMutations";
import { useNameCheck } from "./useNameCheck";
import { useRuleUpdates } from "./useRuleUpdates";

/**
 * The variable is called merchantId, but it takes the id of the rule: the screen passes
 * merchantRuleId.
 */
export const GET_MERCHANT_RULE_QUERY = gql<"GetMerchantRule">`
  query GetMerchantRule($merchantId: ID!) {
    rule: node(id: $merchantId) {
      id
      ...MerchantRuleDetailsFragment
    }
  }
  ${MERCHANT_RULE_DETAILS_FRAGMENT}
`;

type NewMerchantRuleProps = {
  merchantRuleId?: string;
  /** Each budget can have values of its own. Else the rule holds for all of them. */
  showBudgets: boolean;
  /**
   * Called after a new rule is saved, not after changes to a stored one.
   */
  onCreated?(): void;
};

/** Makes a rule that fills in the purchases at a merchant, or shows and changes it. */
export function NewMerchantRule({ merchantRuleId = "", showBudgets, onCreated }: NewMerchantRuleProps) {
  const { goBack, returnHere } = useCoreNavigation();
  const { companyId, budgetCount, canEdit, instead: withoutCompany } = useRulesCompany();
  // The editor's key. A new number drops its state and its version, so both start again from the
  // fetched record.
  const [visit, setVisit] = useState(0);
  const {
    record: rule,
    instead,
    refetch,
  } = useRecord(GET_MERCHANT_RULE_QUERY, "MerchantRule", {
    variables: { merchantId: merchantRuleId },
    skip: !merchantRuleId,
    isLoadedOnce: true,
  });
  // The empty company id is there for the type. The creator and the editor are reached only with a
  // real one, as both branches check companyId first.
  const shared = { companyId: companyId ?? "", budgetCount, showBudgets };
  if (companyId && !merchantRuleId) return <MerchantRuleCreator {...shared} onCreated={onCreated} />;
  if (companyId && rule) {
    // Order matters here: the screens above are left first, then the record is fetched, and then
    // the key changes. A key raised before the fetch ends would mount an editor with the old
    // record.
    const reload = () => {
      returnHere(); // what is open for one of its budgets shows the rule as it was
      void refetch().then(() => setVisit(visit + 1));
    };
    return <MerchantRuleEditor key={visit} {...shared} {...{ canEdit, rule, reload }} />;
  }
  return (
    <FormScreen header={<SubPageHeader navigationDismiss={goBack} />}>
      {companyId ? instead : withoutCompany}
    </FormScreen>
  );
}

/** A phone writes "Joe’s", and a shop's name comes as "JOE'S". */
const withPlainApostrophes = (name: string) => name.replace(/[’‘]/g, "'");

/**
 * What the creator and the editor both pass on to the list of selections.
 */
type Shared = { companyId: string; budgetCount: number; showBudgets: boolean };

/**
 * Nothing is sent before Save. The name is kept as typed apart from its apostrophes, and the check
 * for an existing rule gets it in that form, untrimmed.
 */
function MerchantRuleCreator({ onCreated, ...shared }: Shared & { onCreated?(): void }) {
  const { companyId, showBudgets } = shared;
  const { colors } = useTheme();
  const { closeFlow } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [createRule] = useMutation(CREATE_MERCHANT_RULE);
  const [merchantName, setMerchantName] = useState("");
  // The same starting value that the editor falls back on when a stored rule has no operation.
  const [operation, setOperation] = useState<MerchantOperation>(MerchantOperation.CONTAINS);
  const [selections, setSelections] = useState<AutomationRulesSelection[]>([]);
  // ruleId is the existing rule that the link under the name opens.
  const { isFree, isTaken, ruleId } = useNameCheck(companyId, merchantName);
  // A name of spaces trims to an empty string and can't be saved. isFree is asked for rather than
  // !isTaken, so Save needs a positive answer from the check.
  const canSave = !!merchantName.trim() && isFree && selections.length > 0;

  // Sends the trimmed name: " Joe's " goes out as "Joe's". A failure leaves the flow open with all
  // that was entered.
  function save() {
    createRule(
      { companyId, merchantName: merchantName.trim(), operation, selections: inputWithBudgets(selections) },
      {
        onSuccess() {
          closeFlow();
          onCreated?.();
          showToast({ text: "Merchant rule created." });
        },
        onFailure() {
          showCriticalAlert({
            title: "Error saving merchant rule",
            message: "Could not save merchant rule at this time. Please try again later.",
          });
        },
      },
    );
  }
  // Leaves the flow of the new rule before it opens the same flow for the stored one. What was
  // entered here isn't carried over.
  function editExisting() {
    closeFlow();
    openScreen("newRule", { screen: "newMerchantRule", params: { merchantRuleId: ruleId, showBudgets } });
  }
  return (
    <FormScreen
      backgroundColor={colors.alternateBackground}
      header={
        <SubPageHeader
          title="New merchant rule"
          navigationDismiss={closeFlow}
          RightComponent={<NavigationButton.Save disabled={!canSave} onPress={save} />}
        />
      }
    >
      <MerchantRuleOperation
        operation={operation}
        onChangeOperation={setOperation}
        merchantName={merchantName}
        isTaken={isTaken}
        onChangeMerchantName={(name) => setMerchantName(withPlainApostrophes(name))}
      />
      {isTaken && (
        <Text.Caption style={styles.caption}>
          <Text.Caption color={colors.danger}>* </Text.Caption>
          {"There is already a rule for this merchant name. Please choose another merchant name for this rule or "}
          <Text.Caption accessibilityRole="link" color={colors.action} onPress={editExisting}>
            edit the existing rule here.
          </Text.Caption>
        </Text.Caption>
      )}
      <MerchantSelections {...shared} selections={selections} onChange={setSelections} />
      {selections.length > 0 && <UnsavedChoices />}
    </FormScreen>
  );
}

/**
 * Kept together because an update sends both. Saving one part alone would need the other from
 * somewhere else.
 */
type State = { operation: MerchantOperation; selections: AutomationRulesSelection[] };

type MerchantRuleEditorProps = Shared & {
  canEdit: boolean;
  rule: MerchantRuleDetailsFragment & { id: string };
  reload(): void;
};

/**
 * Saves in the background while the screen already shows the change. The name can't be changed
 * here, so the update doesn't send it.
 */
function MerchantRuleEditor({ canEdit, rule, reload, ...shared }: MerchantRuleEditorProps) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const { companyId } = shared;
  const { id: merchantRuleId } = rule;
  const merchantName = rule.merchantName ?? "";
  // Replaced after each answer and read at the next send. As a ref it is current even within a
  // send that was set up in an earlier render.
  const version = useRef(rule.version);
  const [updateRule] = useMutation(UPDATE_MERCHANT_RULE, { context: savesMeanwhile });
  // The record groups tags by budget, while the state is one flat list. inputWithBudgets turns
  // that list into input again for saving. The initializer runs once per mount, and null
  // selections become an empty list.
  const [state, setState] = useState<State>(() => ({
    operation: rule.operation ?? MerchantOperation.CONTAINS,
    selections: (rule.selections ?? []).flatMap(({ budget, tags }) => selectionsIn(budget, tags)),
  }));
  const save = useRuleUpdates<State>({
    kind: "merchant",
    reload,
    async send({ operation, selections }) {
      // Builds the input just before sending, so it takes the version left by the answer before.
      // If that answer was 7, this update names 7.
      const changed = { operation, selections: inputWithBudgets(selections), version: version.current };
      const data = await answerOf(updateRule, { companyId, merchantRuleId, ...changed });
      // Null when the answer has no rule in it. An exception skips this line and leaves the
      // version alone.
      version.current = data?.updateMerchantRule?.merchantRule?.version ?? null;
    },
  });
  // Merges the part into the whole state, so a change of the operation is saved along with the
  // present selections. The screen is updated even when nothing is sent.
  function change(changed: Partial<State>) {
    const next = { ...state, ...changed };
    setState(next);
    // A rule whose values are all deleted fills in nothing: whatever else was changed is saved with its next value.
    if (next.selections.length) void save(next);
  }
  return (
    <FormScreen
      backgroundColor={colors.alternateBackground}
      header={<SubPageHeader title={merchantName} navigationDismiss={goBack} />}
    >
      <MerchantRuleOperation
        isEdit
        merchantName={merchantName}
        operation={state.operation}
        onChangeOperation={(operation) => {
          // The control stays on screen for those who may only read, so the check is made here.
          // Pressing the segment that is already selected would otherwise cause a needless save.
          if (canEdit && operation !== state.operation) change({ operation });
        }}
      />
      <MerchantSelections
        {...shared}
        ruleName={merchantName}
        selections={state.selections}
        onChange={canEdit ? (selections) => change({ selections }) : undefined}
      />
      {canEdit && <DeleteRuleButton companyId={companyId} ruleId={merchantRuleId} ruleName={merchantName} />}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ caption: { paddingHorizontal: 24, paddingTop: 8 } });
