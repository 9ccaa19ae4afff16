import { ModalType } from "~/app/core/formatting";
import { DemoCoreApp } from "~/app/core/testing/DemoCoreApp";
import { BankAccountTypeForm } from "../bank/BankAccountTypeForm";
import { PersonalBankAccount } from "../bank/PersonalBankAccount";
import { ReimbursementDetailsScreen } from "../details/ReimbursementDetailsScreen";
import { ReimbursementMileageCreateScreen, ReimbursementPurchaseCreateScreen } from "../form/createScreens";
import { ReimbursementsScreen } from "../lists/ReimbursementsScreen";
import * as routes from "../routes";

export default { title: "Zathen/Reimbursements" };

const reimbursement = (number: number) => btoa(`Reimbursement:${number}`);
const admin = { email: "admin@corvena.test", routes };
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
