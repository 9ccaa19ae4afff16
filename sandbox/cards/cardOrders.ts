import { GraphQLError } from "graphql";
import type { PhysicalCardParams, Types } from "~/generated/api";
import { sendMessage } from "../authentication/mailbox";
import { refuseFrozen } from "../budgets/money";
import { daysAgo, now } from "../clock";
import { permittedActions } from "../company/permissions";
import { programOf } from "../company/programs";
import { visibilityFor } from "../company/visibility";
import type { Context, Feature, Fields } from "../features";
import { isStoppedForFraud } from "../fraud/suspicion";
import type { Entity, Store } from "../store";
import { isPhysical, stateOfNew } from "./cards";
import { cardKinds, expirationDates } from "./demo";
import { freeze } from "./use";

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

/** Nobody holds a demo company's card in their hands: the number that is printed on it comes by mail. */
function tellNumber(store: Store, { email }: Types["User"], { lastFour }: Types["Card"]) {
  sendMessage(store, { to: email!, text: `Your new card ends in ${lastFour}.` });
}

export const history: Feature["history"] = (store) => {
  for (const { user, card } of store.all("CardOrder")) {
    if (card?.activationStatus === "NOT_ACTIVATED") tellNumber(store, user!, card);
  }
};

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

const ordersADay = 5;

type Order = { cardParams: PhysicalCardParams; waiveFee?: boolean | null };

/** Charges the company for faster ways, unless the card takes the place of one that was lost or stolen. */
function chargeShipping(
  store: Store,
  card: Entity<"Card">,
  method: Types["ShippingMethod"] | null | undefined,
  waived: boolean,
) {
  const { company, user } = card;
  const amount = method?.feeInCents;
  const isLost = (one: Types["Card"]) => one.deleted || isStoppedForFraud(one);
  const isFree = waived && store.all("Card").some((one) => one.user === user && isPhysical(one) && isLost(one));
  if (!amount || isFree) return;
  const type = store.add("FeeType", { name: "SHIPPING", description: "Expedited card shipping" });
  const fee = { company, companyProgram: programOf(card), type, amount, reason: "Card order", insertedAt: now() };
  store.add("Fee", fee);
}

/** Prints a card for somebody and sends it. It works once its holder has activated it. */
export function order({ store, user }: Context, holder: Entity<"User">, { cardParams: params, waiveFee }: Order) {
  const today = store.all("CardOrder").filter((one) => one.user === holder && one.orderDate! >= daysAgo(store, 0));
  if (today.length >= ordersADay) throw new GraphQLError("daily limit reached");
  if (!params.addressLine?.trim()) throw new GraphQLError("Validation Error: the address is missing");
  const card = store.add("Card", {
    ...cardKinds.physical,
    company: user.company,
    user: holder,
    name: `${holder.firstName}'s card`,
    brand: "visa",
    activationStatus: "NOT_ACTIVATED",
    ...stateOfNew(user),
    ...expirationDates(store, 3 * 365),
  });
  const number = Number(atob(card.id).split(":")[1]);
  Object.assign(card, { token: `card-${number}`, lastFour: String(1000 + ((number * 1237) % 9000)) });
  tellNumber(store, holder, card);
  const shippingMethod = user.company?.shippingMethods?.find((method) => method?.orderCode === params.orderCode);
  chargeShipping(store, card, shippingMethod, Boolean(waiveFee));
  store.add("CardOrder", {
    user: holder,
    card,
    status: "PENDING",
    orderDate: now(),
    shippingMethod,
    addressLine1: params.addressLine,
    addressLine2: params.addressSecondary,
    addressCity: params.city,
    addressState: params.state,
    addressPostalCode: params.zipCode,
  });
}

/** People order for themselves; for others, administrators do. */
function holdersOf({ store, user }: Context, ids: readonly string[]): Entity<"User">[] {
  refuseFrozen(user);
  const holders = [...new Set(ids)].map((id) => store.find("User", id));
  const { cardBulkRequestPhysical } = permittedActions(user);
  const isAllowed = (holder: Entity<"User">) =>
    holder === user || (cardBulkRequestPhysical && holder.company === user.company);
  if (!holders.length || !holders.every(isAllowed)) throw new GraphQLError("not_authorized");
  return holders;
}

export const fields: Fields = {
  User: {
    cardOrders: (user, _, context) =>
      context.store.all("CardOrder").filter((one) => one.user === user && visibilityFor(context)(one)),
  },
  Mutation: {
    requestPhysicalCard(_, { input }, context) {
      const holders = holdersOf(context, input.userIds ?? [input.userId ?? ""]);
      for (const holder of holders) order(context, holder, input);
      return { user: holders[0] };
    },
    requestPhysicalCardForUsers(_, { input }, context) {
      for (const holder of holdersOf(context, input.userIds)) order(context, holder, input);
      return { success: true };
    },
    freezePhysicalCardsForUsers(_, { input }, context) {
      const holders = holdersOf(context, input.userIds);
      for (const card of context.store.all("Card")) {
        const isInUse = isPhysical(card) && card.activationStatus === "ACTIVATED" && !card.frozen;
        if (isInUse && holders.some((holder) => holder === card.user)) freeze(context, card);
      }
      return { success: true };
    },
  },
};

export const visible: Feature["visible"] = {
  CardOrder: ({ user }, viewer) => user === viewer.user || Boolean(viewer.user.companyAdmin),
};
