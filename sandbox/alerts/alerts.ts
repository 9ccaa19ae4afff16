import { connection } from "../connection";
import type { Feature, Fields } from "../features";

export const fields: Fields = {
  User: {
    actionableAlerts(user, { types, ...page }, { store }) {
      const alerts = store.all("Alert").filter((alert) => alert.user === user);
      return connection(alerts.filter(({ type }) => !types || (type && types.includes(type))).reverse(), page);
    },
  },
};

export const visible: Feature["visible"] = {
  Alert: ({ user }, viewer) => user === viewer.user || Boolean(viewer.user.companyAdmin),
};
