/*
 * Renders the form for a new or a saved reimbursement, for money spent or miles driven, and sends
 * it once it is confirmed. A single draft in state feeds the sections, which write to it only
 * through `change`. From that draft `useFormTerms` gives the budget, the amount, the miles and the
 * account on each render. "Request" checks the limit and opens a confirmation, and only the
 * `onConfirm` of that one saves. As long as there is no budget, a header and what the terms offer
 * instead are all that is shown.
 */
import dayjs from "dayjs";
import { isEqual, partition } from "es-toolkit";
import { cloneElement, type ReactNode, useEffect, useRef, useState } from "react";
import { Keyboard, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { useShowAlerts } from "~/app/core/alerts";
import { FormScreen, UnsavedChoices } from "~/app/core/components";
import { useUpload } from "~/app/core/fileUpload";
import { getBankAccountInfo, isDefined, ModalType } from "~/app/core/formatting";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { ReimbursementType } from "~/app/core/schemaEnums";
import { TagFieldFragmentToModel, type TagFieldModel, TagFields } from "~/app/core/tags";
import { withTags } from "~/app/core/tags/assignments";
import type { SetValuesForTransactionInput } from "~/generated/api";
import {
  CurrencyInputField,
  FooterButton,
  FooterButtonType,
  formatUsCurrency,
  JaggedSeparator,
  NavigationButton,
  SelectionField,
  SentenceButton,
  StyledText,
  Text,
  TextInputField,
  useTheme,
} from "~/lumbrel/src";
import { businessPurpose } from "../businessPurpose";
import { MapSection } from "../route/MapSection";
import { canRequest, inBudget, type ReimbursementDraft, withRoute } from "./draft";
import { FormReceipts } from "./FormReceipts";
import type { FormBudget, SavedReimbursement } from "./formQueries";
import { isMilesText } from "./mileage";
import { RouteStopsList } from "./RouteStopsList";
import { ReimbursementReceiptUpload } from "./receiptUpload";
import { exceedReimbursementAmountLimitAlert } from "./requestAlerts";
import { type FormTerms, useFormTerms } from "./useFormTerms";
import { useSaveReimbursement } from "./useSaveReimbursement";

/**
 * An object is merged into the draft; a function gets the current draft and returns a whole one.
 * Use the function where the new value builds on the old, as with receipts, whose upload may end
 * after other fields have changed.
 */
type Change = (update: Partial<ReimbursementDraft> | ((before: ReimbursementDraft) => ReimbursementDraft)) => void;

type ReimbursementFormProps = {
  /** As it begins. */
  initial: ReimbursementDraft;
  /** Whoever gets the money. */
  userId: string;
  /** The one that is edited; else the form files a new one. */
  saved?: SavedReimbursement;
  createdFromReimbursementsScreen?: boolean;
};

/** Asks for money that somebody has paid or driven for, or changes what was asked for. */
export function ReimbursementForm({ initial, userId, saved, createdFromReimbursementsScreen }: ReimbursementFormProps) {
  const { colors } = useTheme();
  const { showCriticalAlert } = useShowAlerts();
  const [draft, setDraft] = useState(initial);
  // Stays as it was on the first render, since no setter is taken. It is compared with the draft
  // by content, so whoever types something and takes it back has no unsaved choices.
  const [begun] = useState(draft);
  // Works on the state as it is when the update runs, not on `draft` of this render, so two
  // changes in a row both hold.
  const change: Change = (update) =>
    setDraft((before) => (typeof update === "function" ? update(before) : { ...before, ...update }));
  const terms = useFormTerms(draft, userId, saved);
  const save = useSaveReimbursement({ saved, createdFromReimbursementsScreen });
  const uploader = useUpload(ReimbursementReceiptUpload);
  // Holds "Request" back while a receipt is on its way. The draft gets a receipt only after it is
  // stored, so a request sent earlier would go without it.
  const isUploading = !!uploader.state.loading || uploader.state.uploadProgress !== undefined;
  const { budget, amount, allocation, info, needsAccount } = terms;
  // Has to stay above the return below, like the other hooks, as React needs them in the same
  // order on each render.
  useOfferToLink(needsAccount);

  if (!budget) return <FormScreen header={<Header draft={draft} isEdited={!!saved} />}>{terms.instead}</FormScreen>;

  const isTrip = draft.type === ReimbursementType.MILEAGE;
  const fields = fieldsOf(budget);
  // A required field that is not completed counts as open, while an optional one may stay empty.
  const isReady = canRequest(draft, {
    ...terms,
    hasOpenField: fields.some(({ tag }) => tag.isRequired && !tag.isCompleted),
    hasAllocation: !!allocation,
  });
  function request() {
    const { reimbursementLimit } = info ?? {};
    // A limit that is missing or 0 stops nothing here. An amount equal to the limit still passes:
    // with a limit of 50000, 50000 goes on to the confirmation and 50001 brings the alert.
    if (reimbursementLimit && amount > reimbursementLimit) {
      const field = isTrip ? "route" : "request amount";
      return showCriticalAlert(exceedReimbursementAmountLimitAlert(formatUsCurrency(reimbursementLimit), field));
    }
    Keyboard.dismiss();
    openScreen("RequestReimbursementConfirmBottomSheet", {
      budgetName: budget?.name ?? "",
      amount,
      // Uses the draft and the terms of the render in which "Request" was pressed, so what is
      // saved fits the amount that the confirmation shows.
      onConfirm: () => save(draft, { ...terms, userAllocationId: allocation?.id ?? "" }),
    });
  }
  return (
    <FormScreen
      header={<Header draft={draft} isEdited={!!saved} lastFour={terms.lastFour} />}
      footer={
        <View style={{ backgroundColor: colors.background }}>
          {needsAccount && (
            <SentenceButton.Action onPress={openLinkDialog} style={{ minHeight: 75 }}>
              Link your bank
            </SentenceButton.Action>
          )}
          <FooterButton
            label="Request"
            amount={amount}
            type={FooterButtonType.ACTION}
            disabled={!isReady || isUploading}
            onPress={request}
          />
        </View>
      }
      backgroundColor={colors.alternateBackground}
    >
      {!isEqual(draft, begun) && <UnsavedChoices />}
      {draft.waypoints && <Route waypoints={draft.waypoints} terms={terms} change={change} />}
      {isTrip ? <Miles draft={draft} terms={terms} change={change} /> : <Merchant draft={draft} change={change} />}
      <Amount draft={draft} terms={terms} change={change} />
      <SelectionField
        label={draft.waypoints ? "Trip date" : "Transaction date"}
        required={!draft.date}
        value={draft.date && dayjs(draft.date).format("MM/DD/YYYY")}
        hideSeparator
        onPress={() =>
          openScreen("CalendarPicker", {
            startDate: draft.date,
            maxDate: new Date(),
            // No day means no change, so a date can be replaced here but not removed.
            onDateChange: (day) => day && change({ date: day.toDate() }),
          })
        }
      />
      <JaggedSeparator inverted backgroundColor={colors.alternateBackground} />
      {!draft.waypoints && (
        <FormReceipts
          type={draft.type}
          receipts={draft.receipts}
          uploader={uploader}
          change={(update) => change((before) => ({ ...before, receipts: update(before.receipts) }))}
        />
      )}
      <Details
        draft={draft}
        terms={terms}
        fields={fields}
        budget={budget}
        change={change}
        saved={saved}
        userId={userId}
      />
    </FormScreen>
  );
}

const openLinkDialog = () => openScreen("LinkBankDialog");

/** Asks once for an account that money can go to. */
function useOfferToLink(needsAccount: boolean) {
  // A ref, because remembering the offer needs no new render. It lasts as long as the form is
  // mounted: if the account is needed, then not, then needed again, the dialog doesn't open by
  // itself a second time. The link in the footer still opens it.
  const wasOffered = useRef(false);
  useEffect(() => {
    if (!needsAccount || wasOffered.current) return;
    wasOffered.current = true;
    openLinkDialog();
  }, [needsAccount]);
}

type HeaderProps = { draft: ReimbursementDraft; isEdited: boolean; lastFour?: string };

function Header({ draft, isEdited, lastFour }: HeaderProps) {
  const { goBack } = useCoreNavigation();
  const isTrip = draft.type === ReimbursementType.MILEAGE;
  // Whether there is a list of waypoints tells the two kinds of trip apart. Even an empty list
  // means maps, and undefined means that the miles are typed. The subtitle makes this difference
  // for new requests only.
  const way = draft.waypoints ? "Mileage - from maps" : "Mileage - manual add";
  const changeAccount = {
    label: "Change bank account",
    onPress: () =>
      openScreen("LinkBankFlow", {
        screen: "BankAccountTypeForm",
        params: { modalType: ModalType.BANK_CHANGE, userActiveBankAccountLastFour: lastFour },
      }),
  };
  // The menu has a single entry, for changing the account, so without the last four digits of one
  // its button is left out. That is also so while the budget is missing, as the header isn't given
  // the digits then.
  return (
    <SubPageHeader
      title={isEdited ? "Edit Reimbursement" : "New Reimbursement"}
      subtitle={isTrip ? (isEdited ? "Mileage" : way) : "Out of pocket"}
      LeftComponent={<NavigationButton.BackArrow onPress={goBack} />}
      RightComponent={
        lastFour && (
          <NavigationButton.More onPress={() => openScreen("ButtonBottomSheet", { actions: [changeAccount] })} />
        )
      }
    />
  );
}

type SectionProps = { draft: ReimbursementDraft; terms: FormTerms; change: Change };

type RouteProps = { waypoints: NonNullable<ReimbursementDraft["waypoints"]>; terms: FormTerms; change: Change };

/**
 * Stops are changed through `withRoute` on the current draft and not by setting `waypoints` alone.
 * The map waits for a second point, as one alone makes no route.
 */
function Route({ waypoints, terms: { route }, change }: RouteProps) {
  return (
    <>
      <RouteStopsList
        waypoints={waypoints}
        change={(update) => change((before) => withRoute(before, update(before.waypoints ?? [])))}
      />
      {route.points.length > 1 && <MapSection allStops={route.points} routeState={route.state} />}
    </>
  );
}

function Merchant({ draft, change }: Omit<SectionProps, "terms">) {
  // Turns true when the field is first left and stays so. Until then a missing name is marked as
  // required, but not yet as an error.
  const [isLeft, setIsLeft] = useState(false);
  // A name made of spaces alone counts as missing.
  const isMissing = !draft.merchantName.trim();
  return (
    <TextInputField.Standard
      inline
      label="Merchant"
      placeholder="Merchant name"
      required={isMissing}
      value={draft.merchantName}
      onChangeText={(merchantName) => change({ merchantName })}
      onBlur={() => setIsLeft(true)}
      validationMessage={isLeft && isMissing ? "Merchant name is required" : undefined}
    />
  );
}

/** Miles are typed, or those of the route. Whoever changes these says why. */
function Miles({ draft, terms: { miles, routeMiles }, change }: SectionProps) {
  const [isLeft, setIsLeft] = useState(false);
  const hasRoute = !!draft.waypoints;
  // On a trip with a route, undefined miles in the draft mean that those of the route hold. Any
  // text, even an empty one, takes their place and brings up the field for the reason.
  const isTyped = hasRoute && draft.miles !== undefined;
  function leave() {
    setIsLeft(true);
    // While typing, a text such as "13." has to be allowed on the way to "13.5". When the field is
    // left, the point at the end goes.
    const text = miles.replace(/\.$/, "");
    // An empty text, or one equal to the route as a number, gives the miles back to the route:
    // with 12.5 from the route, "12.50" clears the typed value and "13." is stored as "13".
    // Without route miles there is nothing to go back to, so the typed text stays. The second
    // branch leaves undefined miles alone, so that merely visiting the field doesn't count as
    // typing.
    if (hasRoute && routeMiles && (!text || Number(text) === routeMiles)) change({ miles: undefined });
    else if (draft.miles !== undefined && text !== draft.miles) change({ miles: text });
  }
  return (
    <>
      <TextInputField.Standard
        inline
        label="Miles"
        placeholder={hasRoute ? "0 miles" : "Miles traveled"}
        keyboardType="decimal-pad"
        required={!miles}
        value={miles}
        onChangeText={(text) => isMilesText(text) && change({ miles: text })}
        onBlur={leave}
        validationMessage={isLeft && !hasRoute && !miles ? "Mileage is required" : undefined}
      />
      {isTyped && (
        <TextInputField.Standard
          label="Comment"
          placeholder="Reason for editing mileage"
          required
          value={draft.overrideNote}
          onChangeText={(overrideNote) => change({ overrideNote })}
        />
      )}
    </>
  );
}

function Amount({ draft, terms: { amount, lastFour, isOverFunds }, change }: SectionProps) {
  const isTrip = draft.type === ReimbursementType.MILEAGE;
  // The amount of a trip comes from its miles, so the field is locked there and never marked as
  // required. The warning about funds waits for an amount other than 0, so an empty form doesn't
  // begin with it.
  const field = {
    title: "Amount",
    value: amount || undefined,
    locked: isTrip,
    selectTextOnFocus: true,
    required: !isTrip && !amount,
    onChangeCurrency: (cents: number) => change({ amount: cents }),
    validationMessage: isOverFunds && amount ? customText.reimbursements.insufficientFunds : undefined,
    testID: "currency input",
  };
  // Only with a known account can the larger field say where the money will go.
  if (!lastFour) return <CurrencyInputField.Inline {...field} />;
  return (
    <CurrencyInputField.DetailedForm
      {...field}
      subtitle={
        <Text.Caption style={{ textAlign: "right" }}>
          {`Funds will be deposited to bank account ${getBankAccountInfo(lastFour)}`}
        </Text.Caption>
      }
    />
  );
}

/**
 * A budget without such fields gives an empty list, and an entry that yields no model is dropped.
 */
const fieldsOf = ({ tagsForCreation }: FormBudget): TagFieldModel[] =>
  (tagsForCreation ?? []).map(TagFieldFragmentToModel).filter(isDefined);

/** Short, so that the way to try again is seen below it. */
const noFields = (
  <StyledText.BodyMedium style={{ textAlign: "center" }}>
    What you have chosen could not be loaded.
  </StyledText.BodyMedium>
);

type DetailsProps = SectionProps & {
  fields: readonly TagFieldModel[];
  budget: FormBudget;
  saved?: SavedReimbursement;
  userId: string;
};

/** What it was for, which budget pays, and the fields that this budget asks for. */
function Details({ draft, terms, fields, budget, change, saved, userId }: DetailsProps): ReactNode {
  const chooseBudget = () => {
    // Works on the draft at the time of choosing, not the one from when the selector was opened.
    // The selectors also pass a name, which isn't needed here.
    const onPress = (budgetId: string) => change((before) => inBudget(before, budgetId));
    // A saved request may be edited by somebody other than the one who gets the money, so the
    // budgets are looked up by `userId`. For a new one the reader's own budgets are offered.
    if (saved) openScreen("ReimbursementEditBudgetSelectorScreen", { userId, onPress });
    else openScreen("ReimbursementBudgetSelectorScreen", { budgetId: draft.budgetId, onPress });
  };
  function fillIn({ tagValueAssignments }: SetValuesForTransactionInput) {
    const all = tagValueAssignments ?? [];
    // The business purpose is no custom field of the company's.
    const [notes, tags] = partition(all, ({ tagTypeId }) => !tagTypeId);
    // If several notes come, the last one counts. The old note is kept only when none came at all:
    // an empty text is a note too, and clears it.
    const note = notes.at(-1)?.note;
    change((before) => ({ ...before, note: note ?? before.note, tags: withTags(before.tags, tags) }));
    return true; // nothing is saved yet that one could be told of
  }
  // Another budget has other approvers.
  const approval = saved?.budget?.id === budget.id && {
    reimbursementStatus: saved.status,
    reviewers: saved.reviewers ?? [],
  };
  // Keeps the element that the terms offer and replaces only its `excuse`, so `instead` has to be
  // an element that takes this prop.
  if (terms.lacksFields) return cloneElement(terms.instead, { excuse: noFields });
  // `partition` gives a pair, with the required fields first and the others second, and the
  // business purpose is sorted in among them. If nothing is saved or the budget has changed,
  // `approval` is false, and spreading false adds nothing to `tagsParent`.
  return (
    <TagFields
      isFillingIn={terms.isFillingIn}
      tags={partition([...fields, businessPurpose(draft.note)], ({ tag }) => tag.isRequired)}
      tagsParent={{ id: budget.id, parentType: "Budget", ...approval }}
      tagCallback={fillIn}
      budgetId={budget.id}
      budgetName={budget.name ?? ""}
      onBudgetPress={chooseBudget}
      singleBudget={terms.singleBudget}
      currentUserId={terms.currentUserId}
      isModal
    />
  );
}
