import type { Types } from "~/generated/api";
import { daysAgo } from "../clock";
import { visibilityFor } from "../company/visibility";
import { connection } from "../connection";
import type { Fields } from "../features";
import type { Store } from "../store";

type Card = Types["Card"];

const kinds = {
  physical: { type: "PHYSICAL", cardType: "PHYSICAL", materialType: "PHYSICAL", fundType: "MEMBER" },
  virtual: { type: "VIRTUAL", cardType: "VIRTUAL_MEMBER", materialType: "VIRTUAL", fundType: "MEMBER" },
  vendor: { type: "VIRTUAL", cardType: "VIRTUAL_VENDOR", materialType: "VIRTUAL", fundType: "BUDGET" },
  recurring: {
    type: "RECURRING",
    cardType: "RECURRING",
    materialType: "VIRTUAL",
    fundType: "MEMBER",
    intervalType: "RECURRING",
  },
  oneTime: {
    type: "ONE_TIME",
    cardType: "ONE_TIME",
    materialType: "VIRTUAL",
    fundType: "MEMBER",
    intervalType: "ONE_TIME",
  },
} satisfies { [kind: string]: Card };

const inWallet: Card = {
  digitalWalletTokens: [{ token: "wallet-1", tokenRequestorName: "APPLE_PAY", state: "ACTIVE" }],
};
const notActivated: Card = { activationStatus: "NOT_ACTIVATED" };
const frozenByOwner: Card = { frozen: true, frozenReason: "FROZEN_BY_OWNER" };
const frozenByAdmin: Card = { frozen: true, frozenReason: "FROZEN_BY_ADMIN" };

type Seed = [
  number: number,
  user: number,
  budget: number,
  kind: keyof typeof kinds,
  name: string,
  state?: Card,
  expiresInDays?: number,
];

const cards: Seed[] = [
  [1, 1, 1, "physical", "Ada's card", inWallet],
  [2, 2, 1, "physical", "Marcus's card"],
  [3, 3, 1, "physical", "Mina's card", {}, 21],
  [4, 4, 3, "physical", "Ingrid's card"],
  [5, 5, 1, "physical", "Tomas's card"],
  [6, 6, 2, "physical", "Yuki's card"],
  [7, 7, 3, "physical", "Priya's card"],
  [8, 8, 4, "physical", "Noah's card", notActivated],
  [9, 9, 8, "physical", "Beatriz's card"],
  [10, 10, 5, "physical", "Samuel's card", { blocked: true }],
  [11, 11, 12, "physical", "Ada's card"],
  [12, 12, 12, "physical", "Lena's card"],
  [13, 14, 1, "physical", "Otis's card", frozenByAdmin],
  [14, 3, 1, "physical", "Mina's new card", notActivated],
  [20, 1, 2, "vendor", "Cloud hosting"],
  [21, 3, 2, "vendor", "Type library"],
  [22, 3, 2, "recurring", "Stock footage"],
  [23, 3, 3, "virtual", "Location scouting", inWallet],
  [24, 3, 1, "oneTime", "Prop auction", {}, -12],
  [25, 3, 2, "virtual", "Trial subscriptions", frozenByOwner],
  [26, 2, 4, "virtual", "Client dinners"],
  [27, 2, 5, "vendor", "Friday catering"],
  [28, 4, 7, "virtual", "Lighthouse props"],
  [29, 6, 9, "oneTime", "Launch posters"],
  [30, 6, 8, "virtual", "Second-hand lenses", { frozen: true, frozenReason: "CONFIRMED_FRAUD" }],
  [31, 1, 2, "recurring", "Video calls"],
];

/** A date as cards have it: 31 01 2024. */
function expiration(store: Store, inDays: number) {
  const date = new Date(daysAgo(store, -inDays) * 1000);
  const [day, month] = [date.getDate(), date.getMonth() + 1].map((part) => String(part).padStart(2, "0"));
  return `${day} ${month} ${date.getFullYear()}`;
}

/** Whose card it is. Other seeds ask here, since this one's may not have run yet. */
export function cardOwners(store: Store, number: number) {
  const [, user, budget] = cards.find(([known]) => known === number)!;
  return {
    company: store.entity("Company", budget === 12 ? 2 : 1),
    user: store.entity("User", user),
    budget: store.entity("Budget", budget),
  };
}

export function seed(store: Store) {
  for (const [number, , , kind, name, state, expiresInDays] of cards) {
    store.entity("Card", number, {
      ...kinds[kind],
      ...cardOwners(store, number),
      name,
      lastFour: String(4000 + ((number * 1237) % 6000)),
      brand: "visa",
      activationStatus: "ACTIVATED",
      frozen: false,
      blocked: false,
      fullExpirationDate: expiration(store, expiresInDays ?? 500 + number * 17),
      ...state,
    });
  }
}

export const fields: Fields = {
  User: {
    allCards(user, { search, materialTypes, types, ...page }, context) {
      const canSee = visibilityFor(context);
      const words = (search ?? "").trim().toLowerCase();
      const found = context.store
        .all("Card")
        .filter(
          (card) =>
            card.user === user &&
            canSee(card) &&
            `${card.name} ${card.lastFour}`.toLowerCase().includes(words) &&
            (!materialTypes || materialTypes.includes(card.materialType!)) &&
            (!types || types.includes(card.cardType!)),
        );
      return connection(found, page);
    },
  },
  Card: {
    userAllocation: ({ user, budget }, _, { store }) =>
      store.all("UserAllocation").find((allocation) => allocation.user === user && allocation.budget === budget),
    permittedActions({ user: holder, type }, _, { user }) {
      const isOwn = holder === user;
      const isAdmin = Boolean(user.companyAdmin);
      const isPhysical = type === "PHYSICAL";
      return {
        activateForUser: isOwn && isPhysical,
        addToDigitalWallet: isOwn,
        delete: (isOwn || isAdmin) && !isPhysical,
        requestPhysical: (isOwn || isAdmin) && isPhysical,
        toggleFrozen: isOwn || isAdmin,
        update: (isOwn || isAdmin) && !isPhysical,
        updateMember: isAdmin && !isPhysical,
        view: true,
      };
    },
  },
};
