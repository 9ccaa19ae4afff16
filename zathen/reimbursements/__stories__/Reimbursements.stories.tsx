/*
 * Shows the reimbursement screens as stories, each within a demo app that gets the feature's
 * routes, so that links between screens can be followed. Stories differ in the account they sign
 * in with and in the record they open. Records are named by encoded ids, which have to match what
 * the demo backend holds.
 */
import { ModalType } from "~/app/core/formatting";
import { useQuery } from "~/app/core/graphql";
import { DemoCoreApp } from "~/app/core/testing/DemoCoreApp";
import { BankAccountTypeForm } from "../bank/BankAccountTypeForm";
import { PersonalBankAccount } from "../bank/PersonalBankAccount";
import { ReimbursementDetailsScreen } from "../details/ReimbursementDetailsScreen";
import { ReimbursementMileageCreateScreen, ReimbursementPurchaseCreateScreen } from "../form/createScreens";
import { REIMBURSEMENT_CREATE_QUERY } from "../form/formQueries";
import { ReimbursementsSelectedUserList } from "../lists/ReimbursementLists";
import { ReimbursementsScreen } from "../lists/ReimbursementsScreen";
import * as routes from "../routes";

export default { title: "Zathen/Reimbursements" };

/**
 * Ids are the type and the number in base64, as with btoa("User:3"), which gives "VXNlcjoz".
 */
const reimbursement = (number: number) => btoa(`Reimbursement:${number}`);
/**
 * Spread into the demo app by the stories that need this account; the others pass the routes alone
 * and leave the email to the demo app.
 */
const admin = { email: "admin@corvena.test", routes };
/**
 * The same person and budget serve the query below and both create screens.
 */
const start = { userId: btoa("User:3"), budgetId: btoa("Budget:3") };

export const Submitted = () => (
  <DemoCoreApp routes={routes}>
    <ReimbursementsScreen />
  </DemoCoreApp>
);

/** Has a tab for what others ask for, and can decide on several at once. */
export const Administrator = () => (
  <DemoCoreApp {...admin}>
    <ReimbursementsScreen />
  </DemoCoreApp>
);

/**
 * A component of its own because useQuery needs the client that the demo app provides, so it has
 * to be drawn inside it.
 */
function FromTravelBudget() {
  const { user } = useQuery(REIMBURSEMENT_CREATE_QUERY, { variables: start }).data ?? {};
  // Takes the first allocation the query returns. While loading, for a node of another type or
  // without allocations, this is falsy and nothing is drawn.
  const part = user?.__typename === "User" && user.allocations?.edges[0]?.node;
  return part && <ReimbursementsSelectedUserList allocationId={part.id} />;
}

/** Stands beside the purchases of a vendor card for whoever can't read the card. */
export const FromOneBudget = () => (
  <DemoCoreApp {...admin}>
    <FromTravelBudget />
  </DemoCoreApp>
);

export const NeedsFunds = () => (
  <DemoCoreApp {...admin}>
    <ReimbursementDetailsScreen reimbursementId={reimbursement(4)} />
  </DemoCoreApp>
);

export const PaymentFailed = () => (
  <DemoCoreApp {...admin}>
    <ReimbursementDetailsScreen reimbursementId={reimbursement(10)} />
  </DemoCoreApp>
);

export const Denied = () => (
  <DemoCoreApp routes={routes}>
    <ReimbursementDetailsScreen reimbursementId={reimbursement(7)} />
  </DemoCoreApp>
);

export const NewPurchase = () => (
  <DemoCoreApp routes={routes}>
    <ReimbursementPurchaseCreateScreen {...start} />
  </DemoCoreApp>
);

export const NewTrip = () => (
  <DemoCoreApp routes={routes}>
    <ReimbursementMileageCreateScreen {...start} inputMethod="MAPS" />
  </DemoCoreApp>
);

export const LinkedAccount = () => (
  <DemoCoreApp routes={routes}>
    <PersonalBankAccount />
  </DemoCoreApp>
);

export const LinkingAnAccount = () => (
  <DemoCoreApp routes={routes}>
    <BankAccountTypeForm modalType={ModalType.BANK_ADD} />
  </DemoCoreApp>
);
