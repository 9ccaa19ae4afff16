/*
 * Shows a company's credit line, or its spending if it is prepaid, in a panel with a menu of
 * related screens. The work is split over two queries: the first finds out whether the user may
 * see the summary and under which uuid, and only then is the card mounted that asks for the
 * amounts. A parent refreshes both through one ref, which the outer component passes on to the
 * card. The billing frequency then decides the title and which of the two bodies is drawn.
 */
import { compact, sumBy } from "es-toolkit";
import { type Ref, useImperativeHandle, useRef } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Panel, ShimmerPlaceHolder } from "~/app/core/components";
import { useFeatureFlags } from "~/app/core/featureFlags";
import { gql, useQuery } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { IconButton, OrvaneIcons, StyledText } from "~/lumbrel/src";
import { CompanyTabs } from "../account/companyTabs";
import {
  CREDIT_LINE_FRAGMENT,
  creditLineOf,
  lacksDeposit,
  neededAmounts,
  PENDING_DEPOSITS_FRAGMENT,
} from "../account/creditLine";
import { NoCreditLimit } from "../account/NoCreditLimit";
import { thisMonth } from "../days";
import { PREPAY_BILLING_CYCLE } from "../settings/billingCycles";
import { CreditLineBalance } from "./CreditLineBalance";
import { CreditLinePrepaySection } from "./CreditLinePrepaySection";
import { PaymentButton } from "./PaymentButton";

export const CREDIT_INFO_WIDGET_AVAILABLE_QUERY = gql<"CreditInfoWidgetAvailableQuery">`
  query CreditInfoWidgetAvailableQuery {
    currentUser {
      id
      company {
        id
        corvenaUuid
        permittedActions {
          viewCreditInfoSummary
        }
      }
    }
  }
`;

/**
 * spendThisMonth is an alias for the total of CLEAR spending between the two dates, so its meaning
 * rests on the variables passed in. The fragments at the end must stay as long as their names are
 * spread above.
 */
const CREDIT_INFO_WIDGET_QUERY = gql<"CreditInfoWidgetQuery">`
  query CreditInfoWidgetQuery($spendDateStart: UnixTime, $spendDateEnd: UnixTime, $companyCorvenaUuid: ID!) {
    securedTransfers(first: 25, companyCorvenaUuid: $companyCorvenaUuid, transferStatusFilter: PENDING) {
      ...PendingDepositsFragment
    }
    currentUser {
      id
      company {
        id
        nextPaymentDate
        hasSecuredLine
        permittedActions {
          viewPayments
          statementView
          paymentSettingsView
          securedLineView
        }
        billingSettings {
          id
          billingFrequency
        }
        companyPrograms(first: 100, hideInactivePrograms: true) {
          edges {
            node {
              id
              ...CreditLineFragment
              spendThisMonth: totalSpend(dateStart: $spendDateStart, dateEnd: $spendDateEnd, types: [CLEAR])
            }
          }
        }
      }
    }
  }
  ${PENDING_DEPOSITS_FRAGMENT}
  ${CREDIT_LINE_FRAGMENT}
`;

/**
 * Both the widget and its inner card offer this handle, which is how a refresh travels from the
 * parent down to the amounts.
 */
type Handle = { refresh(): void };
type CreditLineWidgetProps = { style: StyleProp<ViewStyle>; ref?: Ref<Handle> };

/** What the company can borrow and owes, for those who may see it. */
export function CreditLineWidget({ style, ref }: CreditLineWidgetProps) {
  const card = useRef<Handle>(null);
  const { data, refetch } = useQuery(CREDIT_INFO_WIDGET_AVAILABLE_QUERY);
  // The two refetches start together, neither waiting for the other. A rejected one is swallowed,
  // as nobody awaits it here, and the card is skipped while it isn't mounted.
  useImperativeHandle(ref, () => ({
    refresh() {
      refetch().catch(() => {});
      card.current?.refresh();
    },
  }));
  const { corvenaUuid, permittedActions } = data?.currentUser?.company ?? {};
  // Nothing is drawn while the permission is still loading, when that query has failed, or when
  // the user may not see the summary. The card, and with it the larger query, starts only past
  // this point.
  if (!corvenaUuid || !permittedActions?.viewCreditInfoSummary) return null;
  return <CreditLineCard ref={card} corvenaUuid={corvenaUuid} style={style} />;
}

/**
 * Key of the feature flag that Deposit History needs, on top of the permission and a secured line.
 */
const securedLines = "rollout-mobile-secured-line";

function CreditLineCard({ corvenaUuid, style, ref }: CreditLineWidgetProps & { corvenaUuid: string }) {
  const { flags } = useFeatureFlags({ [securedLines]: false });
  const { data, loading, refetch, instead } = useQuery(CREDIT_INFO_WIDGET_QUERY, {
    variables: { companyCorvenaUuid: corvenaUuid, ...thisMonth() },
    needs: neededAmounts,
  });
  // The month is worked out again at the time of the refresh, so a screen left open past the end
  // of a month asks for the new month's spending.
  useImperativeHandle(ref, () => ({ refresh: () => void refetch(thisMonth()).catch(() => {}) }));
  const company = data?.currentUser?.company;
  // Without a company there are no amounts to draw: the title and grey bars stand in during
  // loading, and whatever the query hook offers instead is shown once loading is over.
  if (!company) {
    return (
      <Panel style={style}>
        {loading ? <Title text="Credit line details" /> : instead}
        {loading && placeholder}
      </Panel>
    );
  }

  const { permittedActions, hasSecuredLine, billingSettings, companyPrograms, nextPaymentDate } = company;
  // Edges without a node are dropped: nodes A, null and B become a list of A and B, so the sums
  // below needn't check for null programs.
  const programs = (companyPrograms?.edges ?? []).flatMap(({ node }) => node ?? []);
  const isPrepaid = billingSettings?.billingFrequency === PREPAY_BILLING_CYCLE;
  // The prepaid check comes first, so a prepaid company gets its spending details whatever
  // lacksDeposit would say about its programs.
  if (!isPrepaid && lacksDeposit(hasSecuredLine, programs)) {
    return (
      <Panel style={style}>
        <NoCreditLimit />
      </Panel>
    );
  }
  // Each entry is either an object or a falsy value left by its condition, and compact removes the
  // latter. A user who has only viewPayments gets a list of one; an empty list hides the menu
  // button.
  const options = compact([
    permittedActions?.viewPayments && {
      label: "Payments",
      onPress: () => openScreen("Company", { selectedTab: CompanyTabs.PAYMENTS }),
    },
    permittedActions?.statementView && {
      label: "Statements",
      onPress: () => openScreen("Company", { selectedTab: CompanyTabs.STATEMENTS }),
    },
    permittedActions?.paymentSettingsView && {
      label: "Payment Settings",
      onPress: () => openScreen("PaymentSettingsScreen"),
    },
    permittedActions?.securedLineView &&
      hasSecuredLine &&
      flags[securedLines] && {
        label: "Deposit History",
        onPress: () => openScreen("DepositHistoryScreen", { corvenaUuid }),
      },
  ]);
  // A program without a spending figure counts as 0, so 1200, null and 300 add up to 1500.
  // PaymentButton is placed under either body and decides by itself whether to appear.
  return (
    <Panel style={style}>
      <Title text={isPrepaid ? "Spend details" : "Credit line details"}>
        {options.length > 0 && (
          <IconButton
            accessibilityLabel="Credit line options"
            Icon={OrvaneIcons.MoreVertical}
            onPress={() => openScreen("ButtonBottomSheet", { actions: options, cancelText: "Cancel" })}
          />
        )}
      </Title>
      {isPrepaid ? (
        <CreditLinePrepaySection
          prepaySpent={sumBy(programs, ({ spendThisMonth }) => spendThisMonth ?? 0)}
          prepayAvailable={creditLineOf(programs).available}
        />
      ) : (
        <CreditLineBalance
          programs={programs}
          deposits={data?.securedTransfers}
          nextPaymentDate={nextPaymentDate}
          hasCycle={!!permittedActions?.viewPayments}
        />
      )}
      <PaymentButton />
    </Panel>
  );
}

/**
 * Used by the loading panel and the loaded one alike. The minimum height of its row holds with or
 * without the menu button, and the text shrinks to leave room for that button.
 */
const Title = ({ text, children }: React.PropsWithChildren<{ text: string }>) => (
  <View style={styles.title}>
    <StyledText.BodyMediumEmphasis accessibilityRole="header" style={styles.words}>
      {text}
    </StyledText.BodyMediumEmphasis>
    {children}
  </View>
);

const styles = StyleSheet.create({
  title: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    minHeight: 56,
    paddingLeft: 24,
    paddingRight: 8,
  },
  words: { flexShrink: 1 },
  placeholder: { gap: 16, paddingHorizontal: 24, paddingBottom: 24 },
  placeholderRow: { flexDirection: "row", justifyContent: "space-between" },
});

/**
 * Built once when the module loads, and it reads styles at that moment, so it has to stay below
 * them. The card may use it further up because it does so only when rendering.
 */
const placeholder = (
  <View style={styles.placeholder}>
    <ShimmerPlaceHolder width="100%" height={16} />
    {["balance", "available"].map((row) => (
      <View key={row} style={styles.placeholderRow}>
        <ShimmerPlaceHolder width={75} height={20} />
        <ShimmerPlaceHolder width={100} height={20} />
      </View>
    ))}
  </View>
);
