/*
 * The form for a new budget or group, begun empty, inside a group or as a copy. One object holds
 * all that is entered, and the fields send changes that are merged into it. The chosen parent is
 * looked up by its id, and its interval and room then act back on the form. Saving is possible
 * only when canCreate accepts the budget, on the same terms and kind that the creation then gets.
 */
import { useEffect, useState } from "react";
import { AutoRetireField } from "~/app/core/components";
import type { BudgetType, PeriodInterval } from "~/generated/api";
import { CurrencyInputField, FieldSection } from "~/lumbrel/src";
import { useHasBudgetGroups } from "../useHasBudgetGroups";
import {
  AccessToFunds,
  AutoAddPeopleField,
  AvailableInGroup,
  BudgetNameField,
  ParentGroupField,
  TransferFundsField,
} from "./BudgetFields";
import { BudgetFormLayout } from "./BudgetFormLayout";
import { BudgetPeopleSection } from "./BudgetPeopleSection";
import { displayIntervalAlert } from "./intervalAlert";
import { isDailyOrWeekly } from "./intervals";
import { canCreate, emptyBudget, monthOf, type NewBudget } from "./newBudget";
import { useEditBudgetSettings } from "./parentGroup";
import { groupCaption, ResetFields } from "./ResetFields";
import { useCreation } from "./useCreation";

/** The budget that a copy is made of. */
export type CopiedBudget = {
  /**
   * The values to begin with, except for the parent, which the form takes from its own props.
   */
  budget: NewBudget;
  /**
   * Matters only when the interval is changed by hand: it is handed to the alert for that.
   */
  type: BudgetType | undefined;
  /** Of the period that was copied. */
  lastDay: string | null;
  /**
   * Keeps the copy's interval from being replaced by that of its group.
   */
  isCarryOver: boolean;
};

type BudgetPeriodFormProps = {
  group?: boolean;
  parentBudgetId?: string;
  parentBudgetName?: string | null;
  copied?: CopiedBudget;
};

/** Takes all that a new budget needs, or a new group. */
export function BudgetPeriodForm({
  group: isGroup = false,
  parentBudgetId = "",
  parentBudgetName = "",
  copied,
}: BudgetPeriodFormProps) {
  // Runs once, on mounting, so that later props don't overwrite what was entered. The parent comes
  // last in order to win over the one in the copied or empty budget.
  const [budget, setBudget] = useState<NewBudget>(() => ({
    ...(copied?.budget ?? emptyBudget),
    parent: { id: parentBudgetId, name: parentBudgetName },
  }));
  // Builds on the former state and not on the rendered one, so that two changes before the next
  // render are both kept.
  const change = (changes: Partial<NewBudget>) => setBudget((former) => ({ ...former, ...changes }));
  const { name, limit, buffer, interval, parent, shareFunds } = budget;
  const { hasBudgetGroups, allowBudgetGroups } = useHasBudgetGroups();
  // Follows the parent in the state, not the prop: picking another group brings that group's
  // interval and room.
  const { companyId, group } = useEditBudgetSettings(parent.id);
  const groupInterval = group?.interval;
  // The month was picked for the former interval and may lie outside the months that the new one
  // offers, so it is given up and monthOf finds one again.
  const setInterval = (next: PeriodInterval) => change({ interval: next, month: undefined });
  // A budget put into a group takes the group's interval as soon as that is known, without the
  // alert that a change by hand goes through. Taking it out again leaves the interval as it is,
  // because there is no group's interval to set then.
  useEffect(() => {
    if (groupInterval && !copied?.isCarryOver) setInterval(groupInterval);
  }, [groupInterval]);

  const terms = { companyId, group };
  // The copied period's last day is of use only while the interval is the same. A monthly budget
  // copied as monthly keeps it; once the copy is switched to yearly, it is null, and it comes back
  // when the switch is undone. A budget that is no copy has null from the start.
  const kind = { isGroup, isCopy: !!copied, lastDay: interval === copied?.budget.interval ? copied.lastDay : null };
  const create = useCreation();
  // Daily and weekly budgets are offered neither a parent group nor a buffer.
  const isShort = isDailyOrWeekly(interval);
  return (
    <BudgetFormLayout
      title={copied ? "Copy budget" : isGroup ? "New group" : "New budget"}
      onSave={canCreate(budget, terms, kind) ? () => create(budget, terms, kind) : undefined}
    >
      <FieldSection>
        {allowBudgetGroups && hasBudgetGroups && !isShort && (
          <ParentGroupField group={isGroup} parent={parent} onChange={(next) => change({ parent: next })} />
        )}
        <BudgetNameField
          name={name}
          onNameChange={(next) => change({ name: next })}
          autoFocus={!copied}
          {...(isGroup && { label: "Group Name", placeHolder: "Enter group name" })}
        />
        {group && <AvailableInGroup room={group.room.now} taken={limit + buffer} />}
        <CurrencyInputField.Inline
          title="Limit"
          required
          selectTextOnFocus
          value={limit}
          onChangeCurrency={(next) => change({ limit: next })}
        />
        {!isGroup && !isShort && (
          <CurrencyInputField.Inline
            title="Buffer"
            hideSeparator
            selectTextOnFocus
            value={buffer}
            onChangeCurrency={(next) => change({ buffer: next })}
          />
        )}
      </FieldSection>
      <FieldSection title="Timeline">
        <ResetFields
          question="How often do you want your limit to reset?"
          interval={interval}
          groupInterval={groupInterval}
          allowDailyWeeklyOptions={!!copied && !isGroup}
          caption={
            groupCaption(interval, groupInterval) ??
            (isGroup ? "All Budgets in a group must share a reset frequency" : undefined)
          }
          onIntervalChange={(newType) =>
            void displayIntervalAlert({
              newType,
              intervalType: interval,
              initialPeriodInterval: copied?.budget.interval ?? "MONTHLY",
              type: copied?.type,
              setIntervalType: setInterval,
              setUserFundsRecurring() {}, // its people have nothing yet
            })
          }
          month={monthOf(budget, group, kind.lastDay)}
          onMonthChange={(month) => change({ month })}
          isInGroup={!!parent.id}
        />
        {!isGroup && (
          <AutoRetireField expiresAt={budget.expiresAt} onAutoRetireChange={(expiresAt) => change({ expiresAt })} />
        )}
      </FieldSection>
      {!isGroup && (
        <>
          <AccessToFunds shareFunds={shareFunds} onChange={(next) => change({ shareFunds: next })} />
          <TransferFundsField
            type={budget.transferFunds}
            onTypeChange={(transferFunds) => change({ transferFunds })}
            disabled={shareFunds === "SHARE_WITH_ALL_MEMBERS"}
          />
          <AutoAddPeopleField value={budget.autoAddUsers} onChange={(autoAddUsers) => change({ autoAddUsers })} />
        </>
      )}
      <BudgetPeopleSection
        groupBudget={isGroup}
        owners={budget.owners}
        members={budget.members}
        onOwnersChange={(owners) => change({ owners })}
        onMembersChange={(members) => change({ members })}
      />
    </BudgetFormLayout>
  );
}
