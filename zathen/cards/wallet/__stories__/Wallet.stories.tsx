/*
 * Shows the wallet's screens and sheets inside the demo app. Stories that spread admin sign in
 * with that account; the others leave the choice to DemoCoreApp. The ids point at records of the
 * demo data, so a change there can alter what a story shows.
 */
import { DemoCoreApp } from "~/app/core/testing/DemoCoreApp";
import { PhysicalCardOwnerOnlySelectScreen } from "../../form/PhysicalCardOwnerOnlySelectScreen";
import * as routes from "../../routes";
import { AdditionalCardUsersSheet } from "../AdditionalCardUsersSheet";
import { AutoCreateFirstVirtualCardButtonBottomSheet } from "../AutoCreateFirstVirtualCardButtonBottomSheet";
import { UserWallet } from "../UserWallet";
import { UserWalletPhysicalCard } from "../UserWalletPhysicalCard";
import { WalletScreen } from "../WalletScreen";

export default { title: "Zathen/Cards/Wallet" };

/**
 * Builds an id as the base64 of type and number: User and 3 give "User:3", encoded as VXNlcjoz.
 */
const id = (type: string, number: number) => btoa(`${type}:${number}`);
const admin = { email: "admin@corvena.test", routes };

export const Wallet = () => (
  <DemoCoreApp routes={routes}>
    <WalletScreen />
  </DemoCoreApp>
);

/** On their profile. */
export const OfAColleague = () => (
  <DemoCoreApp {...admin}>
    <UserWallet userId={id("User", 3)} isOpen />
  </DemoCoreApp>
);

/**
 * With one to three cards and no search, the create button sits in the list's footer and there is
 * no search bar.
 */
export const OfAColleagueWithOneCard = () => (
  <DemoCoreApp {...admin}>
    <UserWallet userId={id("User", 5)} isOpen />
  </DemoCoreApp>
);

export const PhysicalCardOfAColleague = () => (
  <DemoCoreApp {...admin}>
    <UserWalletPhysicalCard userId={id("User", 3)} isOpen />
  </DemoCoreApp>
);

/**
 * The wording shown is the one about a colleague, unless the signed-in account is user 13 itself.
 */
export const NoPhysicalCard = () => (
  <DemoCoreApp {...admin}>
    <UserWalletPhysicalCard userId={id("User", 13)} isOpen />
  </DemoCoreApp>
);

/** What somebody finds after their first login. */
export const FirstCard = () => (
  <DemoCoreApp routes={routes}>
    <AutoCreateFirstVirtualCardButtonBottomSheet cardId={id("Card", 22)} />
  </DemoCoreApp>
);

/** All who can pay with a card that has a budget of its own. */
export const SharedCard = () => (
  <DemoCoreApp {...admin}>
    <AdditionalCardUsersSheet cardId={id("Card", 22)} />
  </DemoCoreApp>
);

/** Nobody else can be given the card. */
export const OwnersOfPhysicalCards = () => (
  <DemoCoreApp {...admin}>
    <PhysicalCardOwnerOnlySelectScreen budgetId={id("Budget", 2)} onComplete={() => {}} />
  </DemoCoreApp>
);
