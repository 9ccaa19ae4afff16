/*
 * Loads one person and the rights of whoever is signed in, and gives both to the edit form. The
 * rights come first, because their data also name the current user, who is edited when no other id
 * was passed. Until rights, current user and person are all there, a header with a cancel button
 * stands above whatever the unfinished request offers instead.
 */
import { gql, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { PERSON_FRAGMENT } from "~/app/core/people";
import { usePermittedActions } from "~/app/core/permissions";
import { NavigationButton } from "~/lumbrel/src";
import { ProfileEditForm } from "./ProfileEditForm";

/**
 * With first: 0 the companies come without entries: only their count is asked for.
 */
export const EDITED_PERSON_FRAGMENT = gql<"EditedPersonFragment">`
  fragment EditedPersonFragment on User {
    id
    primaryRole
    roleAttributes
    displayName
    firstName
    middleInitial
    lastName
    cellPhone
    email
    dateOfBirth
    hasDateOfBirth
    assistants {
      id
      ...PersonFragment
    }
    manager {
      id
      ...PersonFragment
    }
    defaultOrMostRecentlyUpdatedAddress {
      id
      street1
      street2
      city
      state
      zipCode
      googlePlaceId
      verified
    }
    authenticatedUser {
      id
      pendingEmail
      emailVerifiedAt
      companies(first: 0) {
        totalCount
      }
    }
    useCompanyMailingAddress
    permittedActions {
      delete
      updatePersonalInformation
    }
  }
  ${PERSON_FRAGMENT}
`;

/**
 * The person is fetched as a plain node under the alias user, so the fragment's fields are filled
 * only if the id belongs to a User.
 */
export const PROFILE_EDIT_SCREEN_QUERY = gql<"ProfileEditScreenQuery">`
  query ProfileEditScreenQuery($userId: ID!) {
    currentUser {
      id
      permittedActions {
        editAssistants
      }
    }
    user: node(id: $userId) {
      id
      ...EditedPersonFragment
    }
  }
  ${EDITED_PERSON_FRAGMENT}
`;

type ProfileEditScreenProps = {
  /** Without it, oneself. */
  userId?: string;
  /** The person has left the company, and the form has closed. */
  onDeleted?(): void;
};

/** Changes what the company knows of a person: of oneself, or of a colleague. */
export function ProfileEditScreen({ userId: asked, onDeleted }: ProfileEditScreenProps) {
  const { closeFlow } = useCoreNavigation();
  const { permittedActions, data: rights, instead: insteadOfRights } = usePermittedActions();
  // An empty id counts as none, since || passes over it as well.
  const userId = asked || rights?.currentUser?.id;
  // Nothing is requested before an id is known. The empty string merely satisfies the variable's
  // type: whenever it would be used, skip is true.
  const {
    record: user,
    instead,
    data,
    refetch,
  } = useRecord(PROFILE_EDIT_SCREEN_QUERY, "User", { variables: { userId: userId ?? "" }, skip: !userId });
  const { currentUser } = data ?? {};
  // Whether the form is one's own is told by comparing ids, not by a missing prop, so somebody who
  // passes their own id is recognised too.
  if (permittedActions && currentUser && user) {
    return (
      <ProfileEditForm
        person={user}
        isOwn={user.id === currentUser.id}
        canEditAssistants={!!currentUser.permittedActions?.editAssistants}
        canEditRoles={!!permittedActions.updateUserRoles}
        managesCards={!!permittedActions.cardManagePhysical}
        refetch={refetch}
        onDeleted={onDeleted}
      />
    );
  }
  // Missing rights are explained first, as without them the person's query may not even have
  // started.
  return (
    <>
      <SubPageHeader LeftComponent={<NavigationButton.Cancel onPress={closeFlow} />} />
      {permittedActions ? instead : insteadOfRights}
    </>
  );
}
