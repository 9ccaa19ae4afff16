import type { Types } from "~/generated/api";
import { daysAgo } from "../clock";
import { visibilityFor } from "../company/visibility";
import type { Feature, Fields } from "../features";
import type { Store } from "../store";

const orders: [
  number: number,
  user: number,
  card: number,
  status: Types["CardOrder"]["status"],
  orderedDaysAgo: number,
][] = [
  [1, 3, 3, "ACTIVATED", 700],
  [2, 3, 14, "SHIPPED", 4],
  [3, 8, 8, "DELIVERED", 11],
];

export function seed(store: Store) {
  for (const [number, user, card, status, orderedDaysAgo] of orders) {
    store.entity("CardOrder", number, {
      user: store.entity("User", user),
      card: store.entity("Card", card),
      status,
      orderDate: daysAgo(store, orderedDaysAgo, 10),
      shipDate: daysAgo(store, orderedDaysAgo - 2, 16),
      tracking: `CRV${7_300_000 + number}`,
      shippingMethod: { orderCode: "MQ_STANDARD" },
      addressLine1: "400 Harbour Ln",
      addressLine2: "Suite 12",
      addressCity: "Portland",
      addressState: "ME",
      addressPostalCode: "04101",
    });
  }
}

export const fields: Fields = {
  User: {
    cardOrders: (user, _, context) =>
      context.store.all("CardOrder").filter((order) => order.user === user && visibilityFor(context)(order)),
  },
};

export const visible: Feature["visible"] = {
  CardOrder: ({ user }, viewer) => user === viewer.user || Boolean(viewer.user.companyAdmin),
};
