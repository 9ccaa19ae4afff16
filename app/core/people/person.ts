import type { PersonFragment } from "~/generated/api";
import { gql } from "../graphql/gql";

/** A person as lists and pickers show them. */
export const PERSON_FRAGMENT = gql<"PersonFragment">`
  fragment PersonFragment on User {
    id
    displayName
    firstName
    lastName
    avatarUrl
    email
  }
`;

export type PersonModel = Omit<PersonFragment, "__typename">;

/** Nothing for somebody without an id, so that lists can leave them out. */
export function PersonFragmentToModel(user?: PersonFragment | null): PersonModel | undefined {
  if (!user?.id) return;
  const { id, displayName, firstName, lastName, avatarUrl, email } = user;
  return { id, displayName, firstName, lastName, avatarUrl, email };
}
