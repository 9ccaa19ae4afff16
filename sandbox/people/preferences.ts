/*
 * Keeps notification settings in memory, one map for each user in a sandbox. The query and the
 * mutation both go through own, which fills in the default groups when it first meets a user and
 * hands out the stored map itself, so a change written there shows in the next query.
 */
import type { Types } from "~/generated/api";
import type { Context, Fields } from "../features";
import { perSandbox } from "../store";

type Preference = Types["UserPreference"];

/** Each person's, by their groups. What nobody has changed is sent by e-mail and to the phone. */
const preferencesOf = perSandbox(() => new Map<unknown, Map<string, Preference>>());

const groups = ["scb_card_approaching_target", "scb_card_target_exceeded"];

function own({ store, user }: Context): Map<string, Preference> {
  const known =
    preferencesOf(store).get(user) ??
    new Map(groups.map((group) => [group, { group, sendEmail: true, sendMobilePush: true, sendSlack: false }]));
  preferencesOf(store).set(user, known);
  return known;
}

export const fields: Fields = {
  Query: {
    notificationPreferences: (_, { group }, context) =>
      [...own(context).values()].filter((preference) => !group || preference.group === group),
  },
  Mutation: {
    updateUserPreferences(_, { input }, context) {
      const preferences = own(context);
      for (const { group, ...changes } of input.notificationPreferences) {
        // The stored entry comes before the changes, so sending sendSlack alone keeps sendEmail as
        // it was.
        preferences.set(group, { ...preferences.get(group), ...changes, group });
      }
      return { newNotificationPreferences: [...preferences.values()] };
    },
  },
};
