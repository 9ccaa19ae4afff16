/*
 * Offers a bottom sheet of actions for a colleague, cut down to those that fit the person's state
 * and the permissions that come with their company. The person is loaded first, and the button
 * appears only for somebody who is there and not inactive. Each action is prepared by a hook as a
 * plain function while the button is drawn, and runs only when its entry in the sheet is pressed.
 * Some open another screen, others send a request and report the outcome in a toast or alert.
 */
import { ToastType, useShowAlerts } from "~/app/core/alerts";
import { CardReorderType } from "~/app/core/appEnums";
import { gql, useMutation, useRecord } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { useResetMfa } from "~/app/core/permissions";
import { UserState } from "~/app/core/userState";
import { useAuthClient } from "~/authentication/client/AuthClientProvider";
import type { ProfileMoreButtonQuery } from "~/generated/api";
import { NavigationButton, type SheetAction } from "~/lumbrel/src";
import { getState } from "../person/personStatus";
import { useSendInvite } from "../person/useSendInvite";

/**
 * One physical card is enough to ask for, since only totalCount is read.
 */
export const PROFILE_MORE_BUTTON_QUERY = gql<"ProfileMoreButtonQuery">`
  query ProfileMoreButtonQuery($userId: ID!) {
    user: node(id: $userId) {
      id
      ... on User {
        displayName
        state
        lastInvitedAt
        authenticatedUser {
          id
          authEmail
        }
        company {
          id
          mfaRequired
          permittedActions {
            viewBudgets
            cardManagePhysical
          }
        }
        physicalCards: allCards(first: 1, materialTypes: [PHYSICAL]) {
          totalCount
        }
      }
    }
  }
`;

/**
 * The reply brings the person's budgets back with their id, at most the first 1000.
 */
export const ADD_USER_TO_BUDGETS_MUTATION = gql<"AddUserToBudgetsMutation">`
  mutation AddUserToBudgetsMutation($input: AddUserToBudgetsInput!) {
    addUserToBudgets(input: $input) {
      user {
        id
        budgets(first: 1000) {
          edges {
            node {
              id
            }
          }
        }
      }
    }
  }
`;

/**
 * A node can be of several types, so the union is narrowed to the one that has the fields of a
 * person.
 */
type Person = Extract<ProfileMoreButtonQuery["user"], { __typename: "User" }>;

/** Leads to what can be done for a colleague. */
export function ProfileMoreButton({ userId }: { userId: string }) {
  const { record: person } = useRecord(PROFILE_MORE_BUTTON_QUERY, "User", { variables: { userId } });
  // Nothing can be done any more for whoever has left the company.
  return person && person.state !== UserState.INACTIVE && <MoreButton person={person} />;
}

/**
 * Split from the button above so that its hooks run only with a loaded person; hooks may not
 * follow a condition within one component.
 */
function MoreButton({ person }: { person: Person }) {
  const { id: userId, state, company, authenticatedUser, physicalCards } = person;
  const { goBack } = useCoreNavigation();
  const hasBeenInvited = state === UserState.ONBOARDING;
  const isActive = state === UserState.ACTIVE;
  const invite = useSendInvite(userId, person.displayName ?? "", hasBeenInvited);
  const resetMfa = useResetMfa(userId);
  // The hook has to run on each render, with or without an address. The empty fallback is never
  // sent, because the entry is offered only when authEmail is there.
  const sendPasswordReset = useSendPasswordReset(authenticatedUser?.authEmail ?? "");
  const addToBudgets = useAddToBudgets(userId);
  const { viewBudgets, cardManagePhysical } = company?.permittedActions ?? {};

  // Gives a list of one entry or of none, ready to be spread. Any truthy value offers the entry,
  // so a permission, an email or the result of getState can be passed as it is.
  const action = (isOffered: unknown, label: string, onPress: () => void) => (isOffered ? [{ label, onPress }] : []);
  // The order here is the order in the sheet. An active person with an authEmail, in a company
  // that requires MFA, gets both resets; somebody still onboarding gets neither. A card count of 0
  // reads "Order physical card", 1 or more reads "Replace physical card".
  const actions: SheetAction[] = [
    ...action(true, "Edit person", () =>
      openScreen("profileEditFlow", { screen: "profileEditScreen", params: { userId, onDeleted: goBack } }),
    ),
    ...action(viewBudgets, "Add to budget as owner", () => addToBudgets("MANAGER")),
    ...action(viewBudgets, "Add to budget as member", () => addToBudgets("NONE")),
    ...action(getState(person, true), hasBeenInvited ? "Resend invite" : "Send invite", invite),
    ...action(cardManagePhysical, physicalCards?.totalCount ? "Replace physical card" : "Order physical card", () =>
      openScreen("cardOrderScreen", { preselectedPersonId: userId, type: CardReorderType.MANAGER }),
    ),
    ...action(company?.mfaRequired && isActive, "Reset MFA", resetMfa),
    ...action(authenticatedUser?.authEmail && isActive, "Reset password", () => void sendPasswordReset()),
  ];
  return <NavigationButton.More onPress={() => openScreen("ButtonBottomSheet", { actions })} />;
}

/** Lets somebody choose the budgets that a person joins. Groups have owners alone. */
function useAddToBudgets(userId: string) {
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [addUserToBudgets] = useMutation(ADD_USER_TO_BUDGETS_MUTATION);
  return (role: "MANAGER" | "NONE") =>
    openScreen("allBudgetsSelector", {
      userId,
      includeGroups: role === "MANAGER",
      // Each chosen budget gets the same role: ids "a" and "b" with "NONE" become two entries,
      // both "NONE". The request goes out only once the selector reports a choice.
      onSelect: (budgetIds) =>
        addUserToBudgets(
          { userId, budgets: budgetIds.map((budgetId) => ({ budgetId, role })) },
          {
            onSuccess: () => showToast({ text: "New budgets added successfully." }),
            onFailure: () =>
              showCriticalAlert({
                title: "Error updating budget",
                message: "Could not update budget. Please try again later.",
              }),
          },
        ),
    });
}

function useSendPasswordReset(email: string) {
  const { showToast } = useShowAlerts();
  const authClient = useAuthClient();
  // The second handler of then covers a failed request alone, so one press shows one of the two
  // toasts.
  return () =>
    authClient.requestResetPasswordEmail(email).then(
      () => showToast({ text: "Password reset email sent." }),
      () => showToast({ text: "Password reset failed.", type: ToastType.ERROR }),
    );
}
