/*
 * Shows one funds request with its state, amount, decision and details, and lets its requester
 * delete it while it is pending. One query loads the request together with the current user, and
 * comparing the two decides whether the requester's avatar or the menu can appear. Deleting takes
 * three steps, each started from the one before: the menu, a confirmation dialog, and the
 * mutation, which closes the screen when it succeeds.
 */
import { StyleSheet, View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components";
import { timeText } from "~/app/core/formatting";
import { gql, useMutation, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { NamedAvatar, USER_AVATAR_FRAGMENT } from "~/app/core/people";
import type { RequestDetailQuery } from "~/generated/api";
import {
  FieldSection,
  NavigationButton,
  NoteField,
  OrvaneIcons,
  PageAmount,
  SelectionField,
  StyledText,
  useTheme,
} from "~/lumbrel/src";
import { RequestResolutionTag } from "../RequestResolutionTag";
import { Resolution } from "../Resolution";

export const REQUEST_DETAIL_QUERY = gql<"RequestDetailQuery">`
  query RequestDetailQuery($allocationRequestId: ID!) {
    currentUser {
      id
      company {
        id
        defaultBudget {
          id
        }
      }
    }
    allocationRequest: node(id: $allocationRequestId) {
      id
      ... on UserAllocationRequest {
        note
        amount
        requestedAt
        resolution
        resolutionNote
        resolver {
          id
          displayName
        }
        requester {
          id
          ...UserAvatarFragment
        }
        sendingAccount {
          id
          name
          userRole
        }
      }
    }
  }
  ${USER_AVATAR_FRAGMENT}
`;

export const DELETE_USER_ALLOCATION_REQUEST_MUTATION = gql<"DeleteUserAllocationRequestMutation">`
  mutation DeleteUserAllocationRequestMutation($input: DeleteUserAllocationRequestInput!) {
    deleteUserAllocationRequest(input: $input) {
      deletedUserAllocationRequestId
      user {
        id
      }
    }
  }
`;

/**
 * A node query is typed as a union, so the variant for requests is picked out by its type name.
 */
type Request = Extract<RequestDetailQuery["allocationRequest"], { __typename: "UserAllocationRequest" }>;

/** A request for funds, and what became of it. */
export function RequestDetail({ allocationRequestId }: { allocationRequestId: string }) {
  const { goBack } = useCoreNavigation();
  const { colors } = useTheme();
  const {
    record: request,
    instead,
    data,
  } = useRecord(REQUEST_DETAIL_QUERY, "UserAllocationRequest", {
    variables: { allocationRequestId },
    needs: ["allocationRequest.resolution"],
  });
  // Called ahead of the early return below, because it uses hooks and these have to run in the
  // same order on each render.
  const openMenu = useMenu(allocationRequestId);
  // The check for a loaded request matters: before that both ids are undefined, and would pass as
  // equal.
  const isOwn = !!request && request.requester?.id === data?.currentUser?.id;
  // False until the request is loaded, so the menu button doesn't show beside the placeholder.
  const isPending = request?.resolution === "PENDING";
  const header = (
    <SubPageHeader
      title="Funds request"
      navigationDismiss={goBack}
      RightComponent={isPending && isOwn && <NavigationButton.More onPress={openMenu} />}
    />
  );
  if (!request) {
    return (
      <>
        {header}
        {instead}
      </>
    );
  }
  // The request is loaded from here on, but single fields can still be null, hence the fallbacks
  // to 0 and to an empty note.
  const { requester, resolution, amount, requestedAt, note } = request;
  return (
    <FormScreen header={header} backgroundColor={colors.alternateBackground}>
      <View style={[styles.top, { backgroundColor: colors.background }]}>
        {!isOwn && requester && <NamedAvatar user={requester} />}
        <RequestResolutionTag resolution={resolution} />
        <PageAmount value={amount ?? 0} />
        <StyledText.BodySmall>{timeText(requestedAt, "M/D/YYYY")}</StyledText.BodySmall>
      </View>
      {!isPending && <Resolution {...request} />}
      <FieldSection title="Details">
        {!data?.currentUser?.company?.defaultBudget && <BudgetRow budget={request.sendingAccount} />}
        <NoteField note={note ?? ""} locked />
      </FieldSection>
    </FormScreen>
  );
}

/**
 * Rendered only if the company has no default budget. Without a sending account the row has no
 * value and can't be pressed.
 */
function BudgetRow({ budget }: { budget: Request["sendingAccount"] }) {
  const budgetId = budget?.id;
  // A reader whose role in the budget is "NONE" gets the person details; any other role, a missing
  // one included, leads to the manager screen.
  const screen = budget?.userRole === "NONE" ? "budgetPersonDetails" : "budgetManager";
  return (
    <SelectionField
      label="Budget"
      value={budget?.name}
      testID="budget"
      onPress={budgetId ? () => openScreen(screen, { budgetId }) : undefined}
    />
  );
}

/** Lets somebody take their own request back. */
function useMenu(id: string) {
  const { goBack } = useCoreNavigation();
  const { showConfirmationDialog, showCriticalAlert } = useShowAlerts();
  const [deleteRequest] = useMutation(DELETE_USER_ALLOCATION_REQUEST_MUTATION);
  const onConfirm = () =>
    deleteRequest(
      { id },
      {
        onSuccess: goBack,
        // The screen stays open after a failure, so the request remains in view and the menu can
        // be used again.
        onFailure: () =>
          showCriticalAlert({
            title: "Error deleting request",
            message: "There was an error deleting your request. Please try again later.",
          }),
      },
    );
  const confirm = () =>
    showConfirmationDialog({
      title: "Are you sure you want to delete your funds request? This action cannot be undone.",
      confirmButtonLabel: "Delete request",
      confirmIcon: OrvaneIcons.Delete,
      onConfirm,
    });
  // Returns an opener instead of opening anything, so the header can hand it to its button while
  // the mutation stays in here.
  return () =>
    openScreen("ButtonBottomSheet", {
      actions: [{ label: "Delete request", isDestructive: true, onPress: confirm }],
    });
}

const styles = StyleSheet.create({ top: { alignItems: "center", gap: 8, paddingVertical: 24 } });
