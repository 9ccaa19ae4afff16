/*
 * Loads one budget period and shows a form that gives the selected members and vendor cards one
 * common amount, either as a new total or on top of what they have. BulkAssignFunds waits for the
 * period, then AssignForm holds the selection, the mode, the typed amounts and the note. From
 * these, useMembersNow supplies the members' latest funds, bulkAssignment works out pools,
 * remainders and whether saving is allowed, and bulkTextsOf names the periods. Save first asks for
 * the members' funds again, and useSaving sends the mutation that fits the mode if nothing the new
 * amounts replace has changed.
 */
import { isEqual } from "es-toolkit";
import { useState } from "react";
import { useShowAlerts } from "~/app/core/alerts";
import { BUDGET_AVAILABLE_AMOUNT_FRAGMENT } from "~/app/core/budgets/whatIsLeft";
import { FormScreen } from "~/app/core/components";
import { gql, useRecord, useStillSo } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { MembersNowQuery } from "~/generated/api";
import {
  Avatar,
  CurrencyInputField,
  Divider,
  FooterButton,
  FooterButtonType,
  FormattedCurrency,
  ListItem,
  LoadingIndicator,
  NavigationButton,
  NoteField,
  OrvaneIcons,
  SectionHeader,
  SentenceButton,
  StyledText,
  useTheme,
} from "~/lumbrel/src";
import { LimitField } from "../allocation/LimitField";
import { useAddUsersSendFunds, useUpdateUserAllocations } from "../changes/fundsMutations";
import type { SelectedMember } from "../manager/memberRow";
import { itemOf } from "../send/budgetSelectionItem";
import {
  type AssignedPeriod,
  type BulkAssignMode,
  bulkAssignment,
  newAmounts,
  replacedBy,
  type TypedAmounts,
} from "./bulkAssignment";
import { bulkTextsOf, selectedPeopleTitle } from "./bulkTexts";
import { useMembersNow } from "./useMembersNow";

/**
 * AssignedPeriod is extracted from this query's result, so a field removed here is also lost to
 * bulkAssignment and newAmounts. What they read but isn't listed, such as limitless, comes with
 * the spread fragment.
 */
export const BULK_ASSIGN_FUNDS_QUERY = gql<"BulkAssignFundsQuery">`
  query BulkAssignFundsQuery($periodId: ID!) {
    period: node(id: $periodId) {
      id
      ... on BudgetPeriod {
        activationState
        availableLimitAmount
        availableGoalAmount
        totalAssigned
        totalSpent
        budget {
          id
          name
          type
          periodInterval
          ...BudgetAvailableAmountFragment
        }
      }
    }
  }
  ${BUDGET_AVAILABLE_AMOUNT_FRAGMENT}
`;

type BulkAssignFundsProps = { periodId: string; selected: readonly SelectedMember[] };

/** Gives several members and vendor cards of a budget the same amount. */
export function BulkAssignFunds({ periodId, selected }: BulkAssignFundsProps) {
  const { goBack } = useCoreNavigation();
  // Until there is a period, `instead` takes the form's place under a header that can still
  // cancel.
  const { record: period, instead } = useRecord(BULK_ASSIGN_FUNDS_QUERY, "BudgetPeriod", { variables: { periodId } });
  if (period) return <AssignForm period={period} selected={selected} />;
  return (
    <>
      <SubPageHeader title="Assign funds" LeftComponent={<NavigationButton.Cancel onPress={goBack} />} />
      {instead}
    </>
  );
}

/**
 * Kept apart from BulkAssignFunds so that its hooks run with a loaded period and needn't handle a
 * missing one.
 */
function AssignForm({ period, selected: initial }: { period: AssignedPeriod; selected: readonly SelectedMember[] }) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  // The prop is just the starting value. From then on the selection lives here, and "Add more..."
  // replaces it.
  const [selected, setSelected] = useState(initial);
  // Starts undefined, so neither choice is checked, the amount fields stay hidden and canSave is
  // false until somebody picks one.
  const [mode, setMode] = useState<BulkAssignMode>();
  // A missing amount and 0 differ: in "set" mode, 0 takes away what people have, while a missing
  // amount leaves it alone.
  const [amounts, setAmounts] = useState<TypedAmounts>({});
  const [note, setNote] = useState("");
  // `members` can be shorter than `selected`, as those no longer found in the budget drop out.
  // Sums, list, title and saving must therefore use `members`.
  const { members, membersIn, refetch, isWaiting } = useMembersNow(selected, period);
  const { save, isSaving } = useSaving(period, members);
  const isStillSo = useStillSo();

  const { budget, activationState } = period;
  const isUpcoming = activationState === "budget_activation_future";
  const texts = bulkTextsOf(budget?.periodInterval ?? "MONTHLY", isUpcoming);
  // With 10,000 left in the budget and two members holding 2,000 and 3,000, "set" has a pool of
  // 15,000 and "add" one of 10,000. Typing 4,000 uses 8,000, so 7,000 or 2,000 remains.
  const { pool, remaining, fromBuffer, futurePool, futureRemaining, canSave } = bulkAssignment(
    period,
    members,
    mode,
    amounts,
  );
  // Compares the fresh answer with what is on screen, both reduced by replacedBy to what this save
  // would overwrite. In "add" mode that is just who is there and whether they share funds, so a
  // changed balance doesn't stop it. Somebody taken out makes the lists differ in length, and
  // nothing is saved.
  async function saveAsSeen() {
    const seen = (now: typeof members) => replacedBy(now, mode, amounts);
    // The answer must go through the same membersIn as the shown members, or the two lists could
    // differ in shape or order without any real change.
    const isSo = (now: MembersNowQuery) => isEqual(seen(membersIn(now)), seen(members));
    if (await isStillSo({ ask: refetch, isSo, title: "Their funds have changed" })) save(mode, amounts, note);
  }
  // Merges into the former state, so typing one amount keeps the other: { current: 500 } leaves
  // `future` as it was.
  const type = (typed: TypedAmounts) => setAmounts((former) => ({ ...former, ...typed }));
  // Preselects from `members`, not `selected`, so that somebody who has left the budget isn't
  // handed back to the picker as chosen.
  const selectMore = () =>
    openScreen("sendFundsFlow", {
      screen: "selectAllPeople",
      params: {
        budgetId: budget?.id ?? "",
        budgetPeriodId: period.id,
        title: "Select more items",
        membersOnly: true,
        includeCards: true,
        initialSelectedItems: members.map((member) => itemOf(member)),
        // The picked items are the whole new selection, not additions to the old one. The amount
        // for later periods stays typed, and its remainder is worked out again for the new number
        // of members.
        async onPeopleSelected(items) {
          setSelected(items);
          setAmounts((former) => ({ ...former, current: undefined })); // what each can have is another amount now
        },
      },
    });
  // Later periods count in "set" mode alone, because adding sends a single amount. A `future`
  // typed before switching to "add" stays in state but is neither checked nor sent.
  const repeats = mode === "set" && !!texts.futureLimit;
  // Lower case because both names stand in the middle of sentences, as in "Add to this week's
  // available amount".
  const [now, later] = [texts.period.toLowerCase(), texts.futurePeriod.toLowerCase()];
  // Save follows canSave rather than the sign of `remaining`, as a limitless budget may go below
  // zero. The first LimitField has the mode as its key, so switching mode mounts a new one, which
  // still receives the amount typed before.
  return (
    <FormScreen
      header={<SubPageHeader title="Assign funds" LeftComponent={<NavigationButton.Cancel onPress={goBack} />} />}
      footer={
        <FooterButton
          type={FooterButtonType.ACTION}
          label={isSaving ? <LoadingIndicator size="small" /> : "Save"}
          accessibilityLabel="Save"
          disabled={!canSave || isSaving || isWaiting}
          onPress={() => void saveAsSeen()}
        />
      }
    >
      <ListItem.Small title="Budget" value={<StyledText.BodyMedium>{budget?.name}</StyledText.BodyMedium>} />
      <Choice
        title="Set new assigned amount"
        text={`This will update the available funds for these people to the amount you specify. You can set different amounts for ${now} and ${later}.`}
        isChosen={mode === "set"}
        onChoose={() => setMode("set")}
      />
      {/* What is added is there at once, not in a period to come. */}
      {activationState === "budget_activation_current" && (
        <Choice
          title={`Add to ${now}'s available amount`}
          text="This will send additional funds to these people, regardless of their current funds."
          isChosen={mode === "add"}
          onChoose={() => setMode("add")}
        />
      )}
      {mode && (
        <>
          <SectionHeader label="Available budget funds" />
          <Pool title={texts.period} cents={pool} />
          {repeats && <Pool title={texts.futurePeriod} cents={futurePool} />}
          <SectionHeader label="Assign funds" />
          <LimitField
            key={mode}
            label={mode === "set" ? texts.limit : "Amount for each"}
            value={amounts.current}
            onLimitChanged={(current) => type({ current })}
            caption={texts.limitCaption}
            limitAmount={remaining}
            limitColor={colors.textSuccess}
            isInvalid={remaining < 0}
            fromBuffer={fromBuffer}
          />
        </>
      )}
      {repeats && (
        <LimitField
          label={texts.futureLimit}
          value={amounts.future}
          onLimitChanged={(future) => type({ future })}
          caption={texts.futureLimitCaption}
          limitAmount={futureRemaining}
          limitColor={colors.action}
          isInvalid={futureRemaining < 0}
        />
      )}
      {mode === "add" && (
        <NoteField
          customLabel="Notes"
          placeholder="Describe why you are adding these funds..."
          note={note}
          onNoteChanged={setNote}
        />
      )}
      <SectionHeader label={selectedPeopleTitle(members)} />
      {members.map((member) => (
        <Member key={member.allocationId} member={member} />
      ))}
      <SentenceButton.Action onPress={selectMore}>Add more...</SentenceButton.Action>
    </FormScreen>
  );
}

/** Saves and leaves. */
function useSaving({ budget, ...period }: AssignedPeriod, selected: readonly SelectedMember[]) {
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [updateAllocations, { loading: isSetting }] = useUpdateUserAllocations();
  const [sendFunds, { loading: isAdding }] = useAddUsersSendFunds();
  // Shared by both mutations. Leaving happens on success alone, so after a failure the form is
  // still there with what was typed.
  const outcome = {
    onSuccess() {
      showToast({ text: "Funds have been updated." });
      goBack();
    },
    onFailure: () =>
      showCriticalAlert({
        title: "Failed to update funds",
        message: "Could not update funds. Please try again later.",
      }),
  };
  // An undefined mode would fall through to adding, but canSave keeps Save disabled until a mode
  // is chosen.
  function save(mode: BulkAssignMode | undefined, amounts: TypedAmounts, note: string) {
    if (mode === "set") {
      // Holds just the amounts that were typed. In a weekly recurring budget a `future` of 2,000
      // becomes funderAmount and recurringAmount, with no `amount`, so current funds stay
      // untouched.
      const update = newAmounts({ budget, ...period }, amounts);
      // Setting goes by allocation and adding by user, which is why the two branches pick
      // different ids from the same members.
      const userAllocationUpdates = selected.map(({ allocationId }) => ({ userAllocationId: allocationId, ...update }));
      updateAllocations({ userAllocationUpdates }, outcome);
    } else {
      const users = selected.map(({ userId }) => userId);
      // The fallback to 0 just satisfies the type: in "add" mode canSave needs an amount other
      // than zero.
      sendFunds({ id: budget?.id ?? "", users, amount: amounts.current ?? 0, note }, outcome);
    }
  }
  // One flag for both mutations, so Save is disabled and shows its spinner whichever of them runs.
  return { save, isSaving: isSetting || isAdding };
}

type ChoiceProps = { title: string; text: string; isChosen: boolean; onChoose(): void };

/**
 * Checking and pressing do the same, and choosing the checked one again keeps it checked. There is
 * no way back to having no mode.
 */
const Choice = ({ title, text, isChosen, onChoose }: ChoiceProps) => (
  <>
    <ListItem.Normal
      multiSelect
      checked={isChosen}
      onChecked={onChoose}
      onPress={onChoose}
      title={title}
      subtitle={text}
    />
    <Divider />
  </>
);

/** What there is for them in a period. */
const Pool = ({ title, cents }: { title: string; cents: number }) =>
  cents === Infinity ? (
    <ListItem.Small title={title} value={<StyledText.BodyMedium>Available credit line funds</StyledText.BodyMedium>} />
  ) : (
    <CurrencyInputField.Inline locked title={title} value={cents} />
  );

/**
 * Shows the balance as it is, even below zero, whereas bulkAssignment counts a negative balance as
 * nothing held.
 */
const Member = ({ member: { isCard, displayName, avatarUrl, available } }: { member: SelectedMember }) => (
  <ListItem.Normal
    avatar={isCard ? <OrvaneIcons.CreditCard /> : <Avatar.UserAvatar user={{ displayName, avatarUrl }} />}
    title={displayName}
    subtitle={
      <StyledText.BodySmall>
        Current funds: <FormattedCurrency value={available} />
      </StyledText.BodySmall>
    }
  />
);
