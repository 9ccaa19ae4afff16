/*
 * Loads a person's overview fields for display and logs an error when loading ends without a
 * person.
 */
import { useEffect } from "react";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { gql, useRecord } from "~/app/core/graphql";
import { PERSONAL_FIELDS_FRAGMENT } from "./PersonalFields";

export const PROFILE_OVERVIEW_QUERY = gql<"ProfileOverviewQuery">`
  query ProfileOverviewQuery($userId: ID!) {
    user: node(id: $userId) {
      id
      ...PersonalFieldsFragment
    }
  }
  ${PERSONAL_FIELDS_FRAGMENT}
`;

/** What the company knows of a person. */
export function usePersonOverview(userId: string) {
  const { log } = useFeatureAPM().APM;
  const { record: person, ...result } = useRecord(PROFILE_OVERVIEW_QUERY, "User", { variables: { userId } });
  // While loading, a missing person is normal, so it doesn't count yet.
  const isMissing = !result.loading && !person;
  // As an effect on a boolean, this logs when the state changes and not on each render.
  useEffect(() => {
    if (isMissing) void log.error("Person Overview: Nil data after loading profile.");
  }, [isMissing, log]);
  return { ...result, person };
}
