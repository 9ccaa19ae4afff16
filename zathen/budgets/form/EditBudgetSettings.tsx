/*
 * Shows and saves the settings of an existing budget or group, with the amounts of one period.
 * What was saved is read once, what the user does is collected apart from it as edits, and
 * withEdits joins the two on each render into the settings on display. Saving sends the budget's
 * id with what changesOf finds. Changes of the target and of the interval take a detour, because
 * they may have to be confirmed before they become edits.
 */
import dayjs from "dayjs";
import { useEffect, useState } from "react";
import { useQuestion } from "~/app/core/alerts";
import { AutoRetireField } from "~/app/core/components";
import { entryFor } from "~/app/core/schemaEnums";
import type { PeriodInterval } from "~/generated/api";
import { FieldSection, SegmentedControl, SelectionField } from "~/lumbrel/src";
import { useHasBudgetGroups } from "../useHasBudgetGroups";
import {
  AccessToFunds,
  AutoAddPeopleField,
  AvailableInGroup,
  BudgetDescriptionField,
  BudgetNameField,
  ParentGroupField,
  SectionText,
  TransferFundsField,
} from "./BudgetFields";
import { BudgetFormLayout } from "./BudgetFormLayout";
import { type EditedPeriod, editedBudgetOf, settingsOf } from "./budgetEditQuery";
import { canSaveSettings, changesOf, type Edits, monthOf, roomFor, withEdits } from "./budgetSettings";
import { displayIntervalAlert } from "./intervalAlert";
import { intervalLabel, intervalTypeDesc, isDailyOrWeekly, resetsByCalendar } from "./intervals";
import { useEditBudgetSettings } from "./parentGroup";
import { groupCaption, ResetFields } from "./ResetFields";
import { DefaultBudgetWarning, RetireBudgetField } from "./RetireBudgetField";
import { TargetSection } from "./TargetSection";
import { useSettingsChange } from "./useSettingsChange";

type EditBudgetSettingsProps = {
  period: EditedPeriod;
  /**
   * Given beside the period, whose own budget may be null: the caller has checked that already.
   */
  budget: NonNullable<EditedPeriod["budget"]>;
  autoFocusBudgetPurpose?: boolean;
};

/**
 * The order counts: index 0 is taken for recurring, both when the selected segment is shown and
 * when another is pressed.
 */
const recurringSegments = [
  { id: "setRecurring", label: "Recurring", value: "RECURRING" },
  { id: "setNonRecurring", label: "Non-recurring", value: "NON_RECURRING" },
];

const endOfSharing = {
  title: "Stop sharing funds?",
  text: "Funds can't be shared in a budget that allows overspend. Whoever shares them now will have $0.00 until you assign them funds.",
  answer: "Stop sharing",
};

/**
 * To dayjs undefined is the present moment, but null is an invalid date, so a missing day reads as
 * today. The fifth of March reads "Mar 05".
 */
const dayOf = (day: string | null) => dayjs(day ?? undefined).format("MMM DD");

/** Changes a budget's or a group's settings, the amounts of one of its periods among them. */
export function EditBudgetSettings({ period, budget, autoFocusBudgetPurpose }: EditBudgetSettingsProps) {
  // State without a setter: if the query is loaded again while the form is open, the edits are
  // still compared with what the user began with.
  const [saved] = useState(() => settingsOf(period, budget));
  const [edited] = useState(() => editedBudgetOf(period, budget));
  // Holds only what was touched. For the target section the key alone counts: once "target" is in
  // here, the section is told of a change, even if the amount is back at the saved one.
  const [edits, setEdits] = useState<Edits>({});
  const change = (changes: Edits) => setEdits((former) => ({ ...former, ...changes }));
  const { isGroup } = edited;
  const settings = withEdits(saved, edits, edited);
  const { interval, parent, shareFunds } = settings;
  const { hasBudgetGroups, allowBudgetGroups } = useHasBudgetGroups();
  const { group, companyId } = useEditBudgetSettings(parent.id);
  const save = useSettingsChange(period.id, saved, isGroup);

  const confirm = useQuestion();
  /** Nobody can share the funds of a budget that allows any overspend: whoever does so now loses access to them. */
  function changeTarget(changes: Edits) {
    // Tries the change without storing it, because only withEdits tells what becomes of sharing.
    // If that goes from "SHARE_MANUALLY" to "DO_NOT_SHARE", the change waits for the answer, and
    // without a confirmation no edit is made. If it was "DO_NOT_SHARE" before, there is nothing to
    // ask.
    const next = withEdits(saved, { ...edits, ...changes }, edited);
    const endsSharing = shareFunds !== "DO_NOT_SHARE" && next.shareFunds === "DO_NOT_SHARE";
    if (endsSharing) confirm(endOfSharing, () => change(changes));
    else change(changes);
  }

  // Clears the month in the same step, so that no render pairs the new interval with a month
  // picked for the old one.
  const setInterval = (next: PeriodInterval) => change({ interval: next, month: undefined });
  const groupInterval = group?.interval;
  // A budget moved to another group takes that group's interval. The comparison with the saved
  // parent is needed because the present group's interval also arrives after mounting, and would
  // otherwise become an edit that nobody made. The parent's id is a dependency too, so that a move
  // between two monthly groups sets the interval again.
  useEffect(() => {
    if (groupInterval && parent.id !== saved.parent.id) setInterval(groupInterval);
  }, [groupInterval, parent.id]);

  // Kept apart from the interval, because the segment moves at once while the interval may still
  // wait for an answer.
  const [recurs, setRecurs] = useState(resetsByCalendar(saved.interval));
  // What to go back to when the budget is made recurring again.
  const [lastInterval, setLastInterval] = useState(saved.interval);
  // Sets nothing itself: the alert gets the setters along with the interval on display and the
  // saved one. A caller that has already changed something passes onCancel to take it back.
  const ask = (newType: PeriodInterval, onCancel?: () => void) =>
    void displayIntervalAlert({
      newType,
      intervalType: interval,
      initialPeriodInterval: saved.interval,
      type: budget.type ?? undefined,
      setIntervalType: setInterval,
      // Becomes an edit like the others and so is part of what is saved, unlike in the form for a
      // new budget, which ignores it.
      setUserFundsRecurring: (resetsFunds) => change({ resetsFunds }),
      onCancel,
    });
  function switchRecurrence(next: boolean) {
    // A press on the segment that is already selected must not ask again.
    if (next === recurs) return;
    setRecurs(next);
    // A monthly budget that was switched off and confirmed has "NONE" here and "MONTHLY"
    // remembered, so switching it on restores "MONTHLY" without a question.
    if (next && interval === "NONE") setInterval(lastInterval);
    // Goes on only when a budget that still has an interval is switched off.
    if (next || interval === "NONE") return;
    // Has to be remembered before asking, because the interval on display may be "NONE"
    // afterwards.
    setLastInterval(interval);
    // The segment has moved already, so cancelling has to move it back; the interval was never
    // changed.
    ask("NONE", () => setRecurs(true));
  }

  const isFuture = period.activationState === "budget_activation_future";
  const isShort = isDailyOrWeekly(interval);
  // Decides only whether the subtitle with the period's days is shown.
  const runsAgain = budget.type === "RECURRING" || isShort;
  const span = `${dayOf(period.displayStartDate)} - ${dayOf(period.displayEndDate)}`;
  // Without a companyId saving stays off, however valid the settings are.
  const canSave = !!companyId && canSaveSettings(settings, saved, edited, group);
  // True for a change from "MONTHLY" to "NONE" or from "NONE" to "YEARLY", but not from "MONTHLY"
  // to "YEARLY". The first comparison is needed because an interval that stays "NONE" would count
  // otherwise.
  const takesTime = interval !== saved.interval && [interval, saved.interval].includes("NONE");
  const month = monthOf(settings, saved, edited, group);
  // These show their reset period as a locked field, without the choice of interval and month.
  const isLocked = isShort || isFuture || isGroup;
  return (
    <BudgetFormLayout
      title={isGroup ? "Group settings" : "Budget settings"}
      subtitle={
        runsAgain
          ? `${isFuture ? "Next" : "Current"} ${entryFor(intervalTypeDesc, interval, "NONE")}, ${span}`
          : undefined
      }
      onSave={
        canSave
          ? () => void save(settings, { id: edited.budgetId, ...changesOf(settings, saved, edited, group) }, takesTime)
          : undefined
      }
    >
      <FieldSection title="Name">
        {isGroup
          ? allowBudgetGroups && !!parent.name && <SelectionField locked label="Parent group" value={parent.name} />
          : allowBudgetGroups &&
            hasBudgetGroups &&
            !isShort && (
              <ParentGroupField
                group={false}
                parent={parent}
                onChange={(next) => change({ parent: next })}
                intervalType={saved.interval}
              />
            )}
        <BudgetNameField name={settings.name} onNameChange={(name) => change({ name })} />
        <BudgetDescriptionField
          description={settings.description}
          onDescriptionChange={(description) => change({ description })}
          autoFocus={autoFocusBudgetPurpose}
        />
        {group && (
          <AvailableInGroup room={roomFor(saved, parent, group).now} taken={settings.target + settings.buffer} />
        )}
      </FieldSection>
      <TargetSection
        settings={settings}
        saved={saved}
        budget={edited}
        isCapped={edited.asksForMore || (!!group && !group.isLimitless)}
        isChanged={["target", "buffer", "option", "hasTarget"].some((name) => name in edits)}
        onChange={changeTarget}
      />
      <FieldSection title="Budget interval">
        {isGroup && budget.budgetChildrenCount ? (
          <SectionText>All budgets in a group must share a reset frequency.</SectionText>
        ) : (
          <>
            <SectionText>
              You can choose between a recurring budget (for ongoing expenses, resets on schedule) and non-recurring
              budget (for one-time expenses, doesn’t reset).
            </SectionText>
            <SegmentedControl
              segments={recurringSegments}
              selectedSegment={recurs ? 0 : 1}
              onSegmentChange={(_, index) => switchRecurrence(index === 0)}
              testID="change recurring option"
            />
          </>
        )}
        {isLocked ? (
          <SelectionField locked label="Reset period" value={intervalLabel(interval)} />
        ) : (
          <ResetFields
            question="Frequency"
            interval={interval}
            groupInterval={groupInterval}
            caption={groupCaption(interval, groupInterval)}
            disabled={!recurs}
            onIntervalChange={(next) => ask(next)}
            month={month}
            onMonthChange={interval === saved.interval ? undefined : (next) => change({ month: next })}
            isInGroup={!!parent.id}
          />
        )}
      </FieldSection>
      {budget.permittedActions?.update && !isGroup && (
        <FieldSection isSubsection>
          {!budget.isDefault && (
            <AutoRetireField expiresAt={settings.expiresAt} onAutoRetireChange={(expiresAt) => change({ expiresAt })} />
          )}
          <TransferFundsField
            type={settings.transferFunds}
            onTypeChange={(transferFunds) => change({ transferFunds })}
            disabled={shareFunds === "SHARE_WITH_ALL_MEMBERS"}
          />
        </FieldSection>
      )}
      {settings.option !== "TARGET_OPTION_ALLOW_OVERSPEND" && (
        <AccessToFunds shareFunds={shareFunds} onChange={(next) => change({ shareFunds: next })} />
      )}
      {!isGroup && !budget.isDefault && (
        <AutoAddPeopleField value={settings.autoAddUsers} onChange={(autoAddUsers) => change({ autoAddUsers })} />
      )}
      {budget.isDefault ? (
        <DefaultBudgetWarning />
      ) : (
        !budget.company?.defaultBudget && <RetireBudgetField budgetId={edited.budgetId} group={isGroup} />
      )}
    </BudgetFormLayout>
  );
}
