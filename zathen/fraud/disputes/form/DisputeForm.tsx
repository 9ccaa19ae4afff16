/*
 * Runs a dispute as a list of pages, worked out anew on each render from the dispute type, the
 * card's rights and the questions known so far. `step` is the page asked for and `current` the
 * nearest one that exists; while they differ, the form waits for more questions. Answers come from
 * `useQuestions`, while the contact answer and the new card are held here and handed down. The
 * submission hook gets the answers and the card, and once it is over, or `close` finds the dispute
 * filed, the confirmation takes the place of the pages.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ToastType, useShowAlerts } from "~/app/core/alerts";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { DisputeType } from "~/app/core/schemaEnums";
import type { DisputeData } from "~/app/core/transactions";
import { NavigationButton, OrvaneIcons, ProgressBar, SentenceButton, useHardwareBackPress } from "~/lumbrel/src";
import { cardRights } from "../cardRights";
import { mostOf } from "./answers";
import { ConfirmationPage } from "./ConfirmationPage";
import { ContactMerchantPage } from "./ContactMerchantPage";
import { DisputeSubPageHeader } from "./DisputeSubPageHeader";
import { IntroPage } from "./IntroPage";
import { QuestionPage } from "./QuestionPage";
import type { Question } from "./questions";
import { ReplaceCardPage } from "./ReplaceCardPage";
import { ReviewPage } from "./ReviewPage";
import { useQuestions } from "./useQuestions";
import { type Replacement, useSubmitDispute } from "./useSubmitDispute";

/**
 * `kind` picks the component to draw. A question travels with its page, so nothing has to look it
 * up again by index.
 */
type Page =
  | { kind: "intro" | "merchant" | "card" | "review" }
  /** The first questions find out which ones follow. */
  | { kind: "opening" | "question"; question: Question };

type DisputeFormProps = { disputeData: DisputeData; disputeType: DisputeType };

/** Disputes a purchase, page by page. Only what the answers so far lead to is asked. */
export function DisputeForm({ disputeData, disputeType }: DisputeFormProps) {
  const { closeFlow } = useCoreNavigation();
  const { showToast, showConfirmationDialog } = useShowAlerts();
  const isFraud = disputeType === DisputeType.FRAUD;
  const { isPhysical, canReplace } = cardRights(disputeData);
  const [hasContacted, setHasContacted] = useState<boolean>();
  const [replacement, setReplacement] = useState<Replacement>();
  // Can lie one past the last page while the questions after it load, so what is drawn goes by
  // `current`.
  const [step, setStep] = useState(0);

  const form = useQuestions(disputeType, isPhysical);
  const { opening, questions, isLoading } = form;
  const dispute = useSubmitDispute({ disputeData, disputeType, replacement, ...form });
  const { isFiled, isSaving } = dispute;

  // Pages are addressed by index, so new ones may only join behind those already passed. Card and
  // review wait for `questions`; otherwise somebody could reach the review before the remaining
  // questions were asked.
  const pages: Page[] = [
    { kind: "intro" },
    ...(isFraud ? [] : [{ kind: "merchant" } as const]),
    ...opening.map((question) => ({ kind: "opening", question }) as const),
    ...(questions ?? []).map((question) => ({ kind: "question", question }) as const),
    ...(questions && isFraud && canReplace ? [{ kind: "card" } as const] : []),
    ...(questions ? [{ kind: "review" } as const] : []),
  ];
  // The next page may have to be loaded first. Until then the last one stays.
  const current = Math.min(step, pages.length - 1);
  // The intro is in every list and `back` stops at 0, so there is a page at this index.
  const page = pages[current]!;
  // With two opening questions, a fraud dispute starts with 3 pages. Next on index 2 sets `step`
  // to 3 while `current` stays 2, which is the wait. Once the questions are there, index 3 is the
  // first of them and the form moves on by itself.
  const isWaiting = step > current;
  // If loading has ended and the page still isn't there, `step` falls back to the page on screen.
  // That ends the wait, so Next works again and asks for another load.
  useEffect(() => {
    if (!isWaiting || isLoading) return;
    setStep(current);
    showToast({ text: "Could not load remaining questions", type: ToastType.ERROR });
  }, [isWaiting, isLoading]);

  // It keeps what was chosen for the new card, whichever way somebody goes from there.
  const [hasSeenCard, setHasSeenCard] = useState(false);
  // Set while rendering, so React renders again before it shows anything. The check on
  // `hasSeenCard` keeps this from looping.
  if (page.kind === "card" && !hasSeenCard) setHasSeenCard(true);

  // Counts from `current` rather than `step`, so a second call during the wait doesn't run a page
  // ahead.
  function next() {
    setStep(current + 1);
    if (!pages[current + 1] && !isLoading) void form.loadAgain();
  }
  const leaveByMerchant = () => openScreen("disputeContactMerchantScreen", { disputeData, disputeType });

  // What was filed can't be changed any more, but the new card can.
  const canGoBack = !isSaving && (!isFiled || (page.kind === "review" && pages[current - 1]?.kind === "card"));
  const back = () => (current === 0 ? closeFlow() : setStep(current - 1));
  const [isClosed, setIsClosed] = useState(false);
  const isEnded = dispute.isOver || isClosed;
  // Returns true even when going back is barred, as during saving, so that the press counts as
  // handled and the system doesn't leave the screen by itself.
  useHardwareBackPress(() => {
    if (isEnded) closeFlow();
    else if (canGoBack) back();
    return true;
  });

  // Asks how far the dispute has come before offering to leave. If it is filed, the confirmation
  // is shown instead of the dialog. If the answer is undefined, the dialog says so and its button
  // reads "Close", as nothing can be promised about cancelling.
  async function close() {
    const known = await dispute.howFar();
    if (known?.isFiled) return setIsClosed(true);
    const lastFour = disputeData.transaction.card?.lastFour ?? "";
    const asItStands = known?.isStopped
      ? `Your dispute wasn't submitted.\nThe card ending in ${lastFour} is frozen.`
      : "You have unsaved changes.";
    showConfirmationDialog({
      title: known ? asItStands : "We can't tell whether your dispute was submitted.",
      confirmButtonLabel: known ? "Cancel dispute" : "Close",
      confirmIcon: OrvaneIcons.Cancel,
      cancelButtonLabel: "Continue dispute",
      onConfirm: closeFlow,
    });
  }

  const header = { disputeData, disputeType };
  if (isEnded) {
    return (
      <View style={styles.screen}>
        <DisputeSubPageHeader
          {...header}
          LeftComponent={<SentenceButton.Action onPress={closeFlow}>Close</SentenceButton.Action>}
        />
        <ConfirmationPage {...header} {...dispute} onNext={closeFlow} />
      </View>
    );
  }

  const Back = current === 0 ? NavigationButton.Cancel : NavigationButton.Back;
  // The progress bar counts against 20 until the questions are known, then against the review's
  // index. Intro, merchant, two opening questions, five more and the review make 10 pages, so the
  // review stands at 9 of 9.
  return (
    <View style={styles.screen}>
      <DisputeSubPageHeader
        {...header}
        LeftComponent={canGoBack ? <Back onPress={back} /> : <View />}
        RightComponent={
          current > 0 && !isSaving && <SentenceButton.Action onPress={close}>Close</SentenceButton.Action>
        }
      />
      {current > 0 && <ProgressBar completedStep={current} totalSteps={questions ? pages.length - 1 : 20} />}
      {page.kind === "intro" && (
        <IntroPage disputeData={disputeData} isFraud={isFraud} disabled={isLoading} onNext={next} />
      )}
      {page.kind === "merchant" && (
        <ContactMerchantPage
          hasContacted={hasContacted}
          onAnswer={setHasContacted}
          onNext={hasContacted ? next : leaveByMerchant}
        />
      )}
      {(page.kind === "opening" || page.kind === "question") && (
        <QuestionPage
          key={page.question.id}
          isWaiting={isWaiting}
          onNext={next}
          question={page.question}
          answer={form.answerTo(page.question)}
          most={mostOf(disputeType, disputeData.transaction.amount ?? Infinity)}
          onAnswer={(answer) => (page.kind === "opening" ? form.choose : form.answer)(page.question, answer)}
        />
      )}
      {hasSeenCard && (
        <View style={page.kind === "card" ? styles.screen : styles.hidden}>
          <ReplaceCardPage
            disputeData={disputeData}
            onNext={(replacement) => {
              // Kept here as well as in the card page, because the review and the submission read
              // it from this component.
              setReplacement(replacement);
              next();
            }}
          />
        </View>
      )}
      {page.kind === "review" && (
        <ReviewPage {...header} replacement={replacement} disabled={isSaving} onNext={() => void dispute.submit()} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, hidden: { display: "none" } });
