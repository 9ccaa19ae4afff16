import type { AlertType, Types } from "~/generated/api";
import { visibilityFor } from "../company/visibility";
import { connection } from "../connection";
import type { Feature, Fields } from "../features";
import type { Entity } from "../store";

type MaybeUser = Types["User"] | null | undefined;

/** Its own screen still reads one that was answered, by its id. */
type Alert = Entity<"Alert"> & { __typename?: "Alert"; isAnswered?: boolean };

type News = {
  user: MaybeUser;
  at: number | null | undefined;
  /** Ids are those by which the app asks. */
  info?: { [field: string]: unknown };
  initiator?: MaybeUser;
  isAnswered?: boolean;
};

/** Tells somebody of a thing that happened. Features derive theirs from what they hold: nobody sends or ends one. */
export const alertOf = (type: AlertType, about: { id?: string }, { at, info = {}, ...news }: News): Alert => ({
  ...news,
  __typename: "Alert",
  id: btoa(`Alert:${type}:${about.id}:${news.user?.id}`),
  type,
  insertedAt: at,
  info: JSON.stringify(info),
});

export const fields: Fields = {
  User: {
    actionableAlerts(user, { types, ...page }, context) {
      const alerts = context.store
        .all("Alert")
        .filter((alert: Alert) => alert.user === user && !alert.isAnswered)
        .filter(({ type }) => !types || (type && types.includes(type)))
        .filter(visibilityFor(context));
      return connection(alerts, page, ({ insertedAt, id }) => [-(insertedAt ?? 0), id]);
    },
  },
};

export const visible: Feature["visible"] = {
  Alert: ({ user }, viewer) => user === viewer.user || Boolean(viewer.user.companyAdmin),
};
