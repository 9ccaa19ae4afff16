import { TrackSendRequestEvents } from "../analytics/events";
import { openScreen } from "../navigation/openScreen";

type Person = { id: string; displayName?: string | null };
type Budget = { id?: string | null };

/** For a screen that stays open below the next one until that has done its work: it closes when the promise resolves. */
const until = (open: (done: () => void) => void) => new Promise<void>(open);

/** Leads through the choices that somebody has to make before they send or ask for funds. */
export function useSendRequestFunds() {
  function send(budgetId: string, selectedPeople: readonly Person[] | undefined, onComplete: () => void) {
    if (selectedPeople) {
      openScreen("sendFundsFlow", { screen: "sendFunds", params: { budgetId, selectedPeople, onComplete } });
      return;
    }
    const onPeopleSelected = (people: readonly Person[]) =>
      until((closePeople) =>
        send(budgetId, people, () => {
          closePeople();
          onComplete();
        }),
      );
    openScreen("sendFundsFlow", {
      screen: "selectAllPeople",
      params: { budgetId, title: "Send funds", onPeopleSelected },
    });
  }

  /** Asks for the budget and the people that aren't given. */
  const sendFunds = (budgetId?: string | null, selectedPeople?: readonly Person[]) => {
    if (budgetId) send(budgetId, selectedPeople, () => {});
    else {
      const onPress = ({ id }: Budget) => until((closeBudgets) => send(id ?? "", selectedPeople, closeBudgets));
      openScreen("budgetSelector", { ownerBudgetsOnly: true, showBudgetFunds: true, onPress });
    }
    TrackSendRequestEvents.SendFundsStarted();
  };

  /** Asks for the budget if none is given. */
  const requestFunds = (budgetId?: string | null) => {
    if (budgetId) openScreen("requestFunds", { budgetId });
    else {
      const onPress = ({ id }: Budget) =>
        until((onFinish) => openScreen("requestFunds", { budgetId: id ?? "", onFinish }));
      openScreen("budgetSelector", { showBudgetFunds: false, requestFunds: true, onPress });
    }
    TrackSendRequestEvents.RequestFundsStarted();
  };

  return { sendFunds, requestFunds };
}
