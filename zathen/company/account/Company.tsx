/*
 * Shows a company's account as a header with actions over a row of tabs. One query brings the
 * permissions, and both the actions and the tabs are built as lists in which a refused entry is
 * falsy and gets dropped by compact. Company decides which tab is wanted; Tabs then keeps the
 * user's own choice as state and turns it into an index. When no tab remains, what useQuery offers
 * takes their place.
 */
import { compact } from "es-toolkit";
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { CorvenaTab, CorvenaTabView } from "~/app/core/components";
import { useFeatureFlags } from "~/app/core/featureFlags";
import { gql, useQuery } from "~/app/core/graphql";
import { MainPageProfileHeader } from "~/app/core/headers";
import { openScreen } from "~/app/core/navigation";
import { Payments } from "../payments/Payments";
import { usePaymentPortal } from "../portal/usePaymentPortal";
import { PREPAY_BILLING_CYCLE } from "../settings/billingCycles";
import { Statements } from "../statements/Statements";
import { CreditInfoScreen } from "./CreditInfoScreen";
import { CompanyTabs } from "./companyTabs";
import { SpendDetailsScreen } from "./SpendDetailsScreen";

export const COMPANY_QUERY = gql<"CompanyQuery">`
  query CompanyQuery {
    currentUser {
      id
      company {
        id
        corvenaUuid
        hasSecuredLine
        billingSettings {
          id
          billingFrequency
        }
        permittedActions {
          settingsEditGeneralSettings
          settingsView
          statementView
          viewCreditInfoSummary
          viewPayments
          paymentSettingsView
          securedLineView
        }
      }
    }
  }
`;

const securedLines = "rollout-mobile-secured-line";

type CompanyProps = {
  selectedTab?: CompanyTabs;
  /** Its list is shown, whatever else is asked for. */
  selectedStatementId?: string;
};

/**
 * The kind identifies a tab whatever its position or label, and serves as its React key.
 */
type CompanyTab = { kind: CompanyTabs; tabLabel: string; testID: string; content: ReactNode };

/** The company's own account: what it owes, what it has paid, and its statements. */
export function Company({ selectedTab = CompanyTabs.CREDIT_INFO, selectedStatementId }: CompanyProps) {
  const { data, instead } = useQuery(COMPANY_QUERY);
  const { canMakePayment, paymentButtonLabel, onAddPaymentPress } = usePaymentPortal();
  const { flags } = useFeatureFlags({ [securedLines]: false });
  const company = data?.currentUser?.company;
  const { corvenaUuid = "", permittedActions, billingSettings, hasSecuredLine } = company ?? {};
  // Three conditions must hold together: the permission, an existing secured line and the feature
  // flag.
  const hasDeposits = permittedActions?.securedLineView && hasSecuredLine && flags[securedLines];
  const actions = compact([
    canMakePayment && { label: paymentButtonLabel, onPress: onAddPaymentPress },
    permittedActions?.settingsView &&
      permittedActions.settingsEditGeneralSettings && {
        label: "Company Info",
        onPress: () => openScreen("CompanyInformationScreen"),
      },
    permittedActions?.paymentSettingsView && {
      label: "Payment Settings",
      onPress: () => openScreen("PaymentSettingsScreen"),
    },
    hasDeposits && {
      label: "Deposit History",
      // The default in the destructuring covers undefined but not null, hence the second fallback.
      onPress: () => openScreen("DepositHistoryScreen", { corvenaUuid: corvenaUuid ?? "" }),
    },
  ]);

  // A prepaid company gets spending in place of credit info under the same kind, so a caller that
  // asks for CREDIT_INFO reaches whichever of the two is there.
  const isPrepaid = billingSettings?.billingFrequency === PREPAY_BILLING_CYCLE;
  const tabs: CompanyTab[] = compact([
    permittedActions?.viewCreditInfoSummary && {
      kind: CompanyTabs.CREDIT_INFO,
      ...(isPrepaid
        ? { tabLabel: "Spending", testID: "spend details tab", content: <SpendDetailsScreen /> }
        : {
            tabLabel: "Credit info",
            testID: "credit info tab",
            content: <CreditInfoScreen corvenaUuid={corvenaUuid ?? ""} />,
          }),
    },
    permittedActions?.viewPayments && {
      kind: CompanyTabs.PAYMENTS,
      tabLabel: "Payments",
      testID: "payments tab",
      content: <Payments />,
    },
    permittedActions?.statementView && {
      kind: CompanyTabs.STATEMENTS,
      tabLabel: "Statements",
      testID: "statements tab",
      content: <Statements companyId={company?.id ?? ""} billingFrequency={billingSettings?.billingFrequency} />,
    },
  ]);
  // A statement id outranks the tab: PAYMENTS together with an id leads to STATEMENTS.
  const wanted = selectedStatementId ? CompanyTabs.STATEMENTS : selectedTab;
  return (
    <View style={{ flex: 1 }}>
      <MainPageProfileHeader title="Company" headerActions={actions} />
      {tabs.length > 0 ? (
        // Whoever is led here anew gets to the tab that they are led to.
        <Tabs key={`${wanted} ${selectedStatementId}`} tabs={tabs} wanted={wanted} />
      ) : (
        instead
      )}
    </View>
  );
}

function Tabs({ tabs, wanted }: { tabs: CompanyTab[]; wanted: CompanyTabs }) {
  // The initial value is read at mount, which is why Company changes the key to lead somewhere
  // else. Keeping the kind and not the index lets the choice survive when a tab before it comes or
  // goes.
  const [selected, setSelected] = useState(wanted);
  // With Payments and Statements as the tabs, STATEMENTS gives 1, while CREDIT_INFO isn't found
  // and its -1 becomes 0, the first tab.
  const index = Math.max(
    0,
    tabs.findIndex(({ kind }) => kind === selected),
  );
  // An index outside the tabs is ignored, since it has no kind to store.
  return (
    <CorvenaTabView selectedIndex={index} onIndexChange={(next) => tabs[next] && setSelected(tabs[next].kind)}>
      {tabs.map(({ kind, content, ...tab }) => (
        <CorvenaTab key={kind} {...tab}>
          {content}
        </CorvenaTab>
      ))}
    </CorvenaTabView>
  );
}
