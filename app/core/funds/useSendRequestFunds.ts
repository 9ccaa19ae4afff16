import { TrackSendRequestEvents } from "../analytics/events";
import { wayTo } from "../navigation/openScreen";

type Person = { id: string; displayName?: string | null };
type Budget = { id?: string | null };

/** For a screen that stays open below the next one until that has done its work: it closes when the promise resolves. */
const until = (open: (done: () => void) => void) => new Promise<void>(open);

/** Leads through the choices that somebody has to make before they send or ask for funds. */
export function useSendRequestFunds() {
  const chooseBudget = wayTo("budgetSelector");
  const openSending = wayTo("sendFundsFlow");
  const openRequest = wayTo("requestFunds");

  function send(budgetId: string, selectedPeople: readonly Person[] | undefined, onComplete: () => void) {
    if (selectedPeople) {
      openSending?.({ screen: "sendFunds", params: { budgetId, selectedPeople, onComplete } });
      return;
    }
    const onPeopleSelected = (people: readonly Person[]) =>
      until((closePeople) =>
        send(budgetId, people, () => {
          closePeople();
          onComplete();
        }),
      );
    openSending?.({ screen: "selectAllPeople", params: { budgetId, title: "Send funds", onPeopleSelected } });
  }

  const sendFunds = (budgetId?: string | null, selectedPeople?: readonly Person[]) => {
    if (budgetId) send(budgetId, selectedPeople, () => {});
    else {
      const onPress = ({ id }: Budget) => until((closeBudgets) => send(id ?? "", selectedPeople, closeBudgets));
      chooseBudget?.({ ownerBudgetsOnly: true, showBudgetFunds: true, onPress });
    }
    TrackSendRequestEvents.SendFundsStarted();
  };

  const requestFunds = (budgetId?: string | null) => {
    if (budgetId) openRequest?.({ budgetId });
    else {
      const onPress = ({ id }: Budget) => until((onFinish) => openRequest?.({ budgetId: id ?? "", onFinish }));
      chooseBudget?.({ showBudgetFunds: false, requestFunds: true, onPress });
    }
    TrackSendRequestEvents.RequestFundsStarted();
  };

  return {
    /** Asks for the budget and the people that aren't given. Undefined as long as the app lacks these screens. */
    sendFunds: chooseBudget && openSending && sendFunds,
    /** Asks for the budget if none is given. Undefined as long as the app lacks these screens. */
    requestFunds: chooseBudget && openRequest && requestFunds,
  };
}
