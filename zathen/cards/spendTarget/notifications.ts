/*
 * Holds the query and the mutation for messages about a card's spend target, and sums up the
 * chosen channels in words. The rows of a card and the settings sheet read through the same query.
 * The summary goes through a `Set`, which keeps the order of first appearance: a preference with
 * Mobile followed by one with both channels gives `Mobile, Email`.
 */
import { compact } from "es-toolkit";
import { gql, savesMeanwhile, useMutation } from "~/app/core/graphql";
import type { NotificationPreferencesFragment } from "~/generated/api";

const NOTIFICATION_PREFERENCES_FRAGMENT = gql<"NotificationPreferencesFragment">`
  fragment NotificationPreferencesFragment on UserPreference {
    group
    sendEmail
    sendMobilePush
  }
`;

/**
 * Asks for the same field twice with different arguments, which GraphQL allows only under separate
 * aliases. The settings sheet looks its groups up by these aliases.
 */
export const SINGLE_CARD_BUDGET_NOTIFICATIONS_QUERY = gql<"GetSingleCardBudgetNotifications">`
  query GetSingleCardBudgetNotifications {
    cardTargetExceeded: notificationPreferences(group: "scb_card_target_exceeded") {
      ...NotificationPreferencesFragment
    }
    cardApproachingTarget: notificationPreferences(group: "scb_card_approaching_target") {
      ...NotificationPreferencesFragment
    }
  }
  ${NOTIFICATION_PREFERENCES_FRAGMENT}
`;

export const UPDATE_USER_PREFERENCES_MUTATION = gql<"UpdateUserPreferencesMutation">`
  mutation UpdateUserPreferencesMutation($input: UpdateUserPreferencesInput!) {
    updateUserPreferences(input: $input) {
      newNotificationPreferences {
        group
        sendMobilePush
        sendEmail
        sendSlack
      }
    }
  }
`;

/** Changes how somebody hears of their cards. What isn't given stays. */
export const useUpdateUserPreferences = () =>
  useMutation(UPDATE_USER_PREFERENCES_MUTATION, { context: savesMeanwhile });

/** The ways in which somebody hears of any of these, each named once. */
export const getNotificationString = (preferences: readonly NotificationPreferencesFragment[]): string =>
  [
    ...new Set(
      preferences.flatMap(({ sendEmail, sendMobilePush }) =>
        compact([sendEmail && "Email", sendMobilePush && "Mobile"]),
      ),
    ),
  ].join(", ");
