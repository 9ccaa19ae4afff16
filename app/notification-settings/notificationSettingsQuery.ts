/*
 * Asks for all that the settings page and the frequency selector show, so that both read the same
 * data.
 */
import { gql } from "../core/graphql/gql";

export const NOTIFICATION_SETTINGS_QUERY = gql<"NotificationSettingsQuery">`
  query NotificationSettingsQuery {
    currentUser {
      id
      smsOptIn
      cellPhone
      notificationSettings {
        id
        type
        frequency
      }
      company {
        id
        reimbursementsInfo {
          id
          active
        }
      }
    }
  }
`;
