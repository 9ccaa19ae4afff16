import { wayTo } from "~/app/core/navigation";

type Settings = { budgetId: string; membersOnly?: boolean };

/** The way to give money of a budget to people: who, then how much. It is gone when the money is sent. */
export function wayToSendFunds() {
  const openFlow = wayTo("sendFundsFlow");
  return (
    openFlow &&
    (({ budgetId, membersOnly = false }: Settings) =>
      openFlow({
        screen: "selectAllPeople",
        params: {
          budgetId,
          membersOnly,
          asModal: true,
          title: "Send funds",
          onPeopleSelected: (selectedPeople: unknown) =>
            new Promise<void>((onComplete) => wayTo("sendFunds")?.({ budgetId, selectedPeople, onComplete })),
        },
      }))
  );
}
