/*
 * Shows the card screens, sheets and dialogs one by one, each inside DemoCoreApp with the card
 * routes. Most stories pass no more than a card's id and leave its state to the demo data, so they
 * differ by the number of the card and by whether the app gets the admin's email. The stories
 * about a budget and a shipment bring their values along as props.
 */
import { DemoCoreApp } from "~/app/core/testing/DemoCoreApp";
import { CardDetailsScreen } from "../details/CardDetailsScreen";
import { MultiCardDetailsScreen } from "../details/MultiCardDetailsScreen";
import { ShippingStatusBottomSheet } from "../order/ShippingStatusBottomSheet";
import { FraudReportedDialog } from "../replacement/FraudReportedDialog";
import { ReplaceCardBottomSheet } from "../replacement/ReplaceCardBottomSheet";
import { ReplaceCardDialog } from "../replacement/ReplaceCardDialog";
import { UnfreezeFraudCardDialog } from "../replacement/UnfreezeFraudCardDialog";
import * as routes from "../routes";
import type { SingleCardBudget } from "../spendTarget/balance";
import { CardNotificationSettings } from "../spendTarget/CardNotificationSettings";
import { SingleCardBudgetRows } from "../spendTarget/SingleCardBudgetRows";
import { SingleVendorBalanceChart } from "../spendTarget/SingleVendorBalanceChart";

export default { title: "Zathen/Cards" };

/**
 * Encodes type and number as one id: card(3) encodes "Card:3" and gives "Q2FyZDoz".
 */
const card = (number: number) => btoa(`Card:${number}`);
/**
 * Carries the routes as well, so spreading it replaces the routes prop.
 */
const admin = { email: "admin@corvena.test", routes };

export const SeveralCards = () => (
  <DemoCoreApp routes={routes}>
    <MultiCardDetailsScreen cardId={card(23)} index={0} />
  </DemoCoreApp>
);

export const PhysicalCard = () => (
  <DemoCoreApp routes={routes}>
    <CardDetailsScreen cardId={card(3)} />
  </DemoCoreApp>
);

/**
 * Nothing here says that the card is blocked. That comes from the demo card with this number, as
 * it does for the frozen and the canceled card below.
 */
export const Blocked = () => (
  <DemoCoreApp {...admin}>
    <CardDetailsScreen cardId={card(10)} />
  </DemoCoreApp>
);

export const FrozenByAnAdministrator = () => (
  <DemoCoreApp {...admin}>
    <CardDetailsScreen cardId={card(13)} />
  </DemoCoreApp>
);

export const Canceled = () => (
  <DemoCoreApp {...admin}>
    <CardDetailsScreen cardId={card(30)} />
  </DemoCoreApp>
);

/**
 * This dialog takes the card itself, so the frozen state is written here and only the id refers to
 * the demo data.
 */
export const UnderSuspicion = () => (
  <DemoCoreApp routes={routes}>
    <UnfreezeFraudCardDialog card={{ id: card(25), type: null, frozen: true, frozenReason: null }} />
  </DemoCoreApp>
);

/**
 * Opened with the admin's email, unlike the next story, which shows the same sheet for card 3
 * without it.
 */
export const PhysicalCardLostToFraud = () => (
  <DemoCoreApp {...admin}>
    <ReplaceCardBottomSheet cardId={card(2)} />
  </DemoCoreApp>
);

/** Its holder had ordered another one before. */
export const PhysicalCardLostWithAnotherOneOrdered = () => (
  <DemoCoreApp routes={routes}>
    <ReplaceCardBottomSheet cardId={card(3)} />
  </DemoCoreApp>
);

/**
 * Card 23 also serves the stories for several cards, a refused payment and a reported virtual
 * card, so a change to it shows in all of them.
 */
export const VirtualCardLostToFraud = () => (
  <DemoCoreApp routes={routes}>
    <ReplaceCardDialog cardId={card(23)} />
  </DemoCoreApp>
);

/** Its holder has refused a payment that they didn't make. */
export const CardCanceledForARefusedPayment = () => (
  <DemoCoreApp routes={routes}>
    <ReplaceCardDialog cardId={card(23)} isCompromised />
  </DemoCoreApp>
);

/**
 * Uses the same card 2 as the sheet for a physical card lost to fraud.
 */
export const PhysicalCardReportedForFraud = () => (
  <DemoCoreApp {...admin}>
    <FraudReportedDialog cardId={card(2)} />
  </DemoCoreApp>
);

export const VirtualCardReportedForFraud = () => (
  <DemoCoreApp routes={routes}>
    <FraudReportedDialog cardId={card(23)} />
  </DemoCoreApp>
);

export const CardOnItsWay = () => (
  <DemoCoreApp routes={routes}>
    <ShippingStatusBottomSheet
      status="SHIPPED"
      orderCode="MQ_STANDARD"
      addressLine1="400 Harbour Ln"
      addressLine2="Suite 12"
      addressCity="Portland"
      addressState="ME"
      addressPostalCode="04101-2210"
    />
  </DemoCoreApp>
);

/**
 * The numbers have to be kept consistent by hand: the goal of 20,000 and the buffer of 5,000 make
 * the limit of 25,000. With 12,000 spent, 13,000 are available; with the 27,000 of the second
 * chart it is -2,000.
 */
const period = { id: "1", goal: 20_000, totalSpent: 12_000, buffer: 5_000, limit: 25_000, limitless: false };
/**
 * The available amount isn't part of the shared period, so each variant has to state its own
 * beside totalSpent.
 */
const budget: SingleCardBudget = {
  id: "1",
  limitlessGoal: null,
  policy: { id: "1" },
  users: {
    edges: [{ node: { id: "1", displayName: "Mina Okafor" } }, { node: { id: "2", displayName: "Tomas Reyes" } }],
  },
  activeBudgetPeriod: { ...period, availableLimitAmount: 13_000 },
};

/** A card with a budget of its own, within its target and beyond it. */
export const OwnBudget = () => (
  <DemoCoreApp routes={routes}>
    <SingleVendorBalanceChart budget={budget} />
    <SingleVendorBalanceChart
      budget={{ ...budget, activeBudgetPeriod: { ...period, totalSpent: 27_000, availableLimitAmount: -2_000 } }}
    />
    <SingleCardBudgetRows cardId="1" budget={budget} holderName="Mina Okafor" />
  </DemoCoreApp>
);

export const Notifications = () => (
  <DemoCoreApp routes={routes}>
    <CardNotificationSettings />
  </DemoCoreApp>
);
