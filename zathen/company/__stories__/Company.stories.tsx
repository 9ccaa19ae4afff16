/*
 * Shows the company pages, payment dialogs and settings inside the demo app. Two accounts supply
 * the data, one of them for the overdue states, so the same component can appear in both
 * conditions. Callbacks that a component takes are filled with functions that do nothing. The
 * autopay stories share one autoPay object and set single props on top of a common base.
 */
import { DemoCoreApp } from "~/app/core/testing/DemoCoreApp";
import { Company } from "../account/Company";
import { CompanyFrozenBottomSheet } from "../account/CompanyFrozenBottomSheet";
import { CompanyTabs } from "../account/companyTabs";
import { CreditLineWidget } from "../home/CreditLineWidget";
import { OtherWaysToPay } from "../portal/OtherWaysToPay";
import { PaymentExceedsLimitDialog } from "../portal/PaymentExceedsLimitDialog";
import { PayOffBalanceScreen } from "../portal/PayOffBalanceScreen";
import { SecuredFundsAreYouSureBottomSheet } from "../portal/SecuredFundsAreYouSureBottomSheet";
import * as routes from "../routes";
import { BillingCycleSelector } from "../settings/BillingCycleSelector";
import { LowBalanceAutopayBlock } from "../settings/LowBalanceAutopayBlock";
import { LowBalanceAutopayForm, LowBalanceAutopayScreen } from "../settings/LowBalanceAutopayScreen";
import { PaymentSettingsScreen } from "../settings/PaymentSettingsScreen";

export default { title: "Zathen/Company" };

const admin = { email: "admin@corvena.test", routes };
const late = { email: "overdue@corvena.test", routes };

/**
 * No tab is asked for, so Company starts with credit info, or with the first permitted tab if that
 * one is missing.
 */
export const TwoLinesOfCredit = () => (
  <DemoCoreApp {...admin}>
    <Company />
  </DemoCoreApp>
);

export const Payments = () => (
  <DemoCoreApp {...admin}>
    <Company selectedTab={CompanyTabs.PAYMENTS} />
  </DemoCoreApp>
);

/**
 * The same tab as in Payments; the account alone makes the difference.
 */
export const PastDue = () => (
  <DemoCoreApp {...late}>
    <Company selectedTab={CompanyTabs.PAYMENTS} />
  </DemoCoreApp>
);

export const Frozen = () => (
  <DemoCoreApp {...late}>
    <CompanyFrozenBottomSheet />
  </DemoCoreApp>
);

export const OnTheHomePage = () => (
  <DemoCoreApp {...admin}>
    <CreditLineWidget style={{ margin: 16 }} />
  </DemoCoreApp>
);

export const PayingEverythingOff = () => (
  <DemoCoreApp {...admin}>
    <PayOffBalanceScreen />
  </DemoCoreApp>
);

export const HardlyAnyCreditLeft = () => (
  <DemoCoreApp {...admin}>
    <SecuredFundsAreYouSureBottomSheet newCreditLimit={99_999} onPay={() => {}} />
  </DemoCoreApp>
);

export const TooMuchForAWeek = () => (
  <DemoCoreApp {...admin}>
    <PaymentExceedsLimitDialog />
  </DemoCoreApp>
);

export const TransferInstructions = () => (
  <DemoCoreApp {...admin}>
    <OtherWaysToPay />
  </DemoCoreApp>
);

export const Settings = () => (
  <DemoCoreApp {...admin}>
    <PaymentSettingsScreen />
  </DemoCoreApp>
);

/** For forms; no page has one with it yet. */
export const AnotherBillingCycle = () => (
  <DemoCoreApp {...admin}>
    <BillingCycleSelector initialBillingCycleType="daily" selectedBillingCycle="daily" onSelect={() => {}} />
  </DemoCoreApp>
);

/**
 * The base for the blocks below. Props written after the spread win, so the block with isAutodraft
 * has true in place of the false here, and what a block doesn't name stays as it is in this
 * object.
 */
const byHand = { isGFH: false, isAutodraft: false, autodraftPreference: null, autoPay: null, payOffBalance: false };
/**
 * Without the const assertion __typename would widen to string and no longer fit a type that
 * expects this exact name.
 */
const autoPay = { __typename: "AutoPayConfig", active: true, autoPayThreshold: 20, autoPayAmount: 50_000 } as const;

/** For the page of payment settings, which leaves it out yet. */
export const LowBalanceAutopaySetting = () => (
  <DemoCoreApp {...admin}>
    <LowBalanceAutopayBlock {...byHand} />
    <LowBalanceAutopayBlock {...byHand} autoPay={autoPay} />
    <LowBalanceAutopayBlock {...byHand} autoPay={autoPay} payOffBalance />
    <LowBalanceAutopayBlock {...byHand} isAutodraft autodraftPreference="DEPOSIT" />
    <LowBalanceAutopayBlock {...byHand} isGFH />
  </DemoCoreApp>
);

/** No page offers it yet. */
export const LowBalanceAutopay = () => (
  <DemoCoreApp {...admin}>
    <LowBalanceAutopayScreen />
  </DemoCoreApp>
);

/**
 * Lets the story render the form by itself with given values, among them the same autoPay that the
 * blocks above use.
 */
const settings = {
  companyId: "",
  totalCompanyCreditLimit: 5_000_000,
  accountDisplayName: "Harborline ••••4821",
  autoPay,
};

/**
 * Here refetch resolves with an empty object, which satisfies a caller that awaits it without
 * loading anything.
 */
export const PayingOffTheTotalBalance = () => (
  <DemoCoreApp {...admin}>
    <LowBalanceAutopayForm settings={settings} payOffBalance refetch={async () => ({})} />
  </DemoCoreApp>
);
