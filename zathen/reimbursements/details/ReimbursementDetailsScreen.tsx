/*
 * Shows one reimbursement in full, with a footer holding the next step that its reader may take.
 * The detail query feeds everything: the content, the menu and the footer all work from the same
 * loaded reimbursement. Approving, denying and retrying a payment go through a confirmation sheet,
 * while marking as paid and editing come from a shared set of actions. If nothing could be loaded
 * the screen closes itself, and if the reimbursement has been deleted an alert says so and leads
 * back.
 */
import dayjs from "dayjs";
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { TrackReimbursementEvents } from "~/app/core/analytics";
import { ReimbursementConfirmationType } from "~/app/core/appEnums";
import { ApproveDenyButton, FormScreen } from "~/app/core/components";
import { usePullToRefreshApollo } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { ReimbursementStatus, ReimbursementType } from "~/app/core/schemaEnums";
import {
  ContextualBanner,
  Divider,
  FooterButton,
  FooterButtonType,
  formatUsCurrency,
  JaggedSeparator,
  ListItem,
  LoadingIndicator,
  NavigationButton,
  PageAmount,
  StyledText,
  TextInputField,
  useTheme,
} from "~/lumbrel/src";
import { isAwaitingApproval, isPaidByBank, milesText } from "../reimbursement";
import { SavedRoute } from "../route/MapSection";
import { savedStops } from "../route/savedStops";
import { type ReimbursementDetail, useReimbursementDetailQuery } from "./detailQuery";
import { PayManuallyTryAgainButtons } from "./PayManuallyTryAgainButtons";
import { PaymentDetails } from "./PaymentDetails";
import { ReimbursementStatusTag } from "./ReimbursementStatusTag";
import { ReimbursementTagFields } from "./ReimbursementTagFields";
import { useReimbursementActions } from "./useReimbursementActions";

type ReimbursementDetailsProps = {
  reimbursementId: string;
  /** Opened from the review of several, where all of them are decided on together. */
  isBulkView?: boolean;
};

/**
 * The time is in seconds. Null and 0 both give an empty text, so no false day is shown.
 */
const dayOf = (time: number | null) => (time ? dayjs.unix(time).format("MM/DD/YYYY") : "");

/** A trip of no miles has them as its title, too. */
const titleOf = ({ type, mileage, merchantName }: ReimbursementDetail) =>
  type === ReimbursementType.MILEAGE ? milesText(mileage ?? 0) : (merchantName ?? "");

/** One reimbursement, and what its reader can do about it. */
export function ReimbursementDetailsScreen({ reimbursementId, isBulkView = false }: ReimbursementDetailsProps) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const { reimbursement, currentUser, loading, error, refetch } = useReimbursementDetailQuery(reimbursementId);
  // Pulling down repeats the detail query, so the footer and the menu are worked out anew from
  // what comes back.
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  const actions = useReimbursementActions(reimbursement, !!currentUser?.frozen);
  useLeaveWithout(reimbursement, loading, error);
  const Back = isBulkView ? NavigationButton.Close : NavigationButton.BackArrow;
  // The menu button appears only if there is an action to put in it. A running action shows as
  // refreshing, just like a pull to refresh. There is no footer before the reimbursement is
  // loaded, since each of its choices depends on the status and permissions.
  return (
    <FormScreen
      header={
        <SubPageHeader
          title="Reimbursement"
          subtitle={reimbursement && (reimbursement.type === ReimbursementType.MILEAGE ? "Mileage" : "Out of Pocket")}
          LeftComponent={<Back onPress={goBack} />}
          RightComponent={
            actions.menu.length > 0 && (
              <NavigationButton.More
                onPress={() => openScreen("ButtonBottomSheet", { actions: actions.menu, cancelText: "Dismiss" })}
              />
            )
          }
        />
      }
      footer={reimbursement && <Footer reimbursement={reimbursement} {...{ currentUser, isBulkView, actions }} />}
      onRefresh={onRefresh}
      refreshing={refreshing || actions.isBusy}
      backgroundColor={colors.alternateBackground}
    >
      {reimbursement ? (
        <Content
          reimbursement={reimbursement}
          currentUserId={currentUser?.id ?? ""}
          singleBudget={!!currentUser?.company?.defaultBudget}
        />
      ) : (
        <LoadingIndicator size="large" />
      )}
    </FormScreen>
  );
}

/** Closes a page that has nothing to show, and tells of one that was taken back. */
function useLeaveWithout(reimbursement: ReimbursementDetail | undefined, loading: boolean, error?: Error) {
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  // Remembers across renders that the page has been left. Without it, a change of error while the
  // page is still closing would show a second toast and go back one screen too many.
  const hasLeft = useRef(false);
  // A reimbursement that is still loading is not missing yet, so the page does not close before
  // the query has finished.
  const isMissing = !reimbursement && !loading;
  const isRetired = !!reimbursement?.retiredAt;
  useEffect(() => {
    if (!isMissing || hasLeft.current) return;
    hasLeft.current = true;
    showToast({ text: "There was an error loading the reimbursement." });
    goBack();
  }, [isMissing, error]);
  // Depends on the yes or no and not on the object, so a refresh of a deleted reimbursement does
  // not raise the alert again. The page stays behind the alert until it is confirmed, and the
  // footer is empty meanwhile.
  useEffect(() => {
    if (isRetired) showCriticalAlert({ title: "This reimbursement was deleted", message: "", onConfirm: goBack });
  }, [isRetired]);
}

/** Whether its reader is to approve or deny it now. */
function isReadersTurn({ status, permittedActions }: ReimbursementDetail): boolean {
  // The second-tier permission is looked at first and leaves the choice of statuses to
  // isAwaitingApproval. Somebody with only canApprove has a turn in AWAITING_APPROVAL alone: once
  // it has moved on to AWAITING_TIER2_APPROVAL the answer is false. Missing permissions give false
  // as well.
  const { canApprove, canApproveTierTwo } = permittedActions ?? {};
  if (canApproveTierTwo) return isAwaitingApproval({ status });
  return !!canApprove && status === ReimbursementStatus.AWAITING_APPROVAL;
}

type ContentProps = { reimbursement: ReimbursementDetail; currentUserId: string; singleBudget: boolean };

function Content({ reimbursement, currentUserId, singleBudget }: ContentProps) {
  const { colors } = useTheme();
  const { amount, occurredAt, insertedAt, user, permittedActions, fundRequestAmount, overrideNote } = reimbursement;
  // Without stops there is neither a map nor the override comment, which is shown only along with
  // a route.
  const stops = savedStops(reimbursement.waypoints);
  const title = titleOf(reimbursement);
  const paper = { backgroundColor: colors.background };
  // The banner needs both a fund request amount other than 0 and a reader whose turn it is, as its
  // text speaks of what their approval will do. A second-tier approver assigns funds from the
  // budget, while a first-tier one requests them. The submitter sees only the day of submission,
  // and everybody else also sees the name.
  return (
    <>
      {!!fundRequestAmount && isReadersTurn(reimbursement) && (
        <View style={[styles.banner, paper]}>
          <ContextualBanner
            title="Funds needed"
            text={`This person has insufficient funds. Approve this reimbursement to ${
              permittedActions?.canApproveTierTwo
                ? "assign funds from the budget to them"
                : "request funds and assign them to them"
            }.`}
          />
        </View>
      )}
      <PaymentDetails reimbursement={reimbursement} currentUserId={currentUserId} />
      <View style={[styles.main, paper]}>
        <ReimbursementStatusTag reimbursement={reimbursement} />
        <StyledText.BodyMediumEmphasis style={styles.title}>{title}</StyledText.BodyMediumEmphasis>
        <PageAmount value={amount ?? 0} font="amountHero" />
        <StyledText.BodyMedium>{dayOf(occurredAt)}</StyledText.BodyMedium>
      </View>
      <Divider />
      <View style={paper}>
        {user?.id === currentUserId ? (
          <ListItem.Small title="Submitted on" value={dayOf(insertedAt)} />
        ) : (
          <ListItem.Small title="Submitted by" value={user?.displayName} subValue={dayOf(insertedAt)} />
        )}
        {!!overrideNote && stops && (
          <TextInputField.Standard label="*Comment" value={overrideNote} editable={false} hideSeparator />
        )}
      </View>
      {stops && <SavedRoute allStops={stops} />}
      <JaggedSeparator inverted backgroundColor={colors.alternateBackground} />
      <ReimbursementTagFields
        reimbursement={reimbursement}
        currentUserId={currentUserId}
        singleBudget={singleBudget}
        historySubtitle={[title, formatUsCurrency(amount ?? 0), dayOf(insertedAt)].join(" • ")}
      />
    </>
  );
}

type FooterProps = {
  reimbursement: ReimbursementDetail;
  currentUser: ReturnType<typeof useReimbursementDetailQuery>["currentUser"];
  isBulkView: boolean;
  actions: ReturnType<typeof useReimbursementActions>;
};

const { APPROVE, DENY, TRY_AGAIN } = ReimbursementConfirmationType;

/**
 * The keys also limit what decide below accepts. PAY_MANUALLY has no entry, so passing it would
 * not compile.
 */
const events = {
  [APPROVE]: TrackReimbursementEvents.Approved,
  [DENY]: TrackReimbursementEvents.Denied,
  [TRY_AGAIN]: TrackReimbursementEvents.TryAgain,
};

/** The one thing that is to be done next, for whoever has to do it. */
function Footer({ reimbursement, currentUser, isBulkView, actions }: FooterProps) {
  // The reply is held here so that it can go from the text field into the confirmation sheet. This
  // hook has to run before the early return for a deleted reimbursement.
  const [reply, setReply] = useState("");
  const { status, amount, permittedActions, user, retiredAt } = reimbursement;
  const { canApproveTierTwo, markPaid } = permittedActions ?? {};
  if (retiredAt) return null;

  // Returns a press handler that opens the sheet with the reply as it stands at that render.
  const decide = (confirmationType: keyof typeof events) => () =>
    openScreen("FundReimburseConfirmationBottomSheet", {
      reimbursement,
      confirmationType,
      reply,
      // The event is recorded only when the sheet reports back, so opening it and turning away
      // counts as nothing. A missing amount is recorded as 0.
      onConfirm: () => events[confirmationType]({ amount: amount ?? 0 }),
    });
  // The first case that fits wins, so at most one footer is shown. In bulk view the buttons are
  // left out, because the decision belongs to the screen that lists them all.
  if (isReadersTurn(reimbursement) && !isBulkView) {
    const isAchOn = currentUser?.company?.reimbursementsInfo?.achIsActive;
    // The label promises payment only if all three hold: this is the second-tier approval, the
    // company has ACH active, and the submitter has an active bank account. If one is lacking, it
    // reads just "Approve".
    const paysByBank = canApproveTierTwo && isAchOn && user?.activeReimbursementBankAccount?.isActive;
    return (
      <ApproveDenyButton
        reply={reply}
        onChangedReply={setReply}
        label={paysByBank ? "Approve & Pay" : "Approve"}
        onApprove={decide(APPROVE)}
        onDeny={decide(DENY)}
      />
    );
  }
  // An approved reimbursement that the bank pays is left out here. It shows as pending in the
  // payment panel and needs nobody to mark it.
  if (markPaid && status === ReimbursementStatus.APPROVED && !isPaidByBank(reimbursement)) {
    const label = 'Mark "Paid"';
    return (
      <FooterButton label={label} disabled={actions.isBusy} onPress={actions.markAsPaid} testID="mark paid button" />
    );
  }
  // Trying again goes through the same sheet as a decision, while the manual way is handled within
  // the buttons themselves.
  if (canApproveTierTwo && status === ReimbursementStatus.PAYMENT_FAILED) {
    return <PayManuallyTryAgainButtons reimbursement={reimbursement} onTryAgain={decide(TRY_AGAIN)} />;
  }
  // Only the submitter gets this, and only with the permission to edit. It opens the edit action
  // and does not send the denied reimbursement again as it is.
  if (status === ReimbursementStatus.DENIED && user?.id === currentUser?.id && permittedActions?.edit) {
    return (
      <FooterButton
        label="Try Again"
        type={FooterButtonType.ACTION}
        onPress={actions.edit}
        testID="send button confirm"
      />
    );
  }
  // Nothing is left for this reader to do, for instance when it has been paid.
  return null;
}

const styles = StyleSheet.create({
  banner: { padding: 16 },
  main: { alignItems: "center", gap: 4, padding: 24 },
  title: { textAlign: "center" },
});
