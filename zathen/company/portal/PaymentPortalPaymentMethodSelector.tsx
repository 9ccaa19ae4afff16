/*
 * Lists the ways to pay in sections and reports the one picked to whoever opened the screen. Banks
 * and lines come from a query of its own, while the current choice, the amount and the setters
 * come in as props. Picking a row calls the setters and goes back, so nothing is kept or paid
 * here.
 */
import { View } from "react-native";
import { useFeatureFlags } from "~/app/core/featureFlags";
import { gql, usePullToRefreshApollo, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { formatUsCurrency, InfiniteSectionList, ListItem, SectionHeader, StyledText, Tag } from "~/lumbrel/src";
import type { PaymentMethodChoice } from "./PaymentMethodField";
import {
  arrival,
  bankOf,
  PaymentPortalPaymentMethod as Method,
  PAYMENT_BANK_FRAGMENT,
  type PaymentPortalBank,
} from "./paymentMethods";

/**
 * Fetches balances and limits for the lines, because the props name the secured line just by its
 * uuid.
 */
export const PAYMENT_PORTAL_PAYMENT_METHOD_SELECTOR_QUERY = gql<"PaymentPortalPaymentMethodSelectorQuery">`
  query PaymentPortalPaymentMethodSelectorQuery {
    currentUser {
      id
      company {
        id
        companyPrograms(first: 100, hideInactivePrograms: true) {
          edges {
            node {
              id
              uuid
              creditInfo {
                id
                availableBalance
                creditLimit
              }
            }
          }
        }
        paymentBankAccounts(first: 50) {
          edges {
            node {
              id
              ...PaymentBankFragment
            }
          }
        }
      }
    }
  }
  ${PAYMENT_BANK_FRAGMENT}
`;

/**
 * The bank is there on bank rows alone, and both choose and the selection mark depend on that.
 * Keys are bank ids or fixed words.
 */
type Row = { key: string; title: string; method: Method; bank?: PaymentPortalBank };
/**
 * The key doubles as the section's visible heading, so changing it changes the screen.
 */
type MethodSection = { key: string; fees: string; data: Row[] };

const depositsPay = "rollout-mobile-secured-funds-payment";

/** Lets somebody choose from where, and how, they pay. */
export function PaymentPortalPaymentMethodSelector({
  paymentMethod,
  selectedBank,
  OnSetPaymentMethod,
  onSelectedBank,
  paymentAmount,
  securedLineUuid,
}: PaymentMethodChoice) {
  const { goBack } = useCoreNavigation();
  const { flags } = useFeatureFlags({ [depositsPay]: false });
  const { data, refetch, instead } = useQuery(PAYMENT_PORTAL_PAYMENT_METHOD_SELECTOR_QUERY, {
    mustBeCurrent: true,
  });
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  const { paymentBankAccounts, companyPrograms } = data?.currentUser?.company ?? {};
  // Accounts that bankOf gives nothing for are left out of the list.
  const banks = (paymentBankAccounts?.edges ?? []).flatMap(({ node }) => bankOf(node) ?? []);
  // Without a securedLineUuid this finds no line: an edge with no node could match undefined, but
  // it yields an empty node, so secured stays empty.
  const secured = companyPrograms?.edges.find(({ node }) => node?.uuid === securedLineUuid)?.node;
  // The smaller figure rules: with 80,000 cents available and a limit of 50,000, at most 50,000
  // can be paid from the deposit. A missing figure counts as 0.
  const available = Math.min(secured?.creditInfo?.availableBalance ?? 0, secured?.creditInfo?.creditLimit ?? 0);
  // The deposit's section needs both a secured line and the feature flag. The transfers are listed
  // in any case, so a company without a bank account still has something to choose.
  const sections: MethodSection[] = [
    {
      key: "Bank accounts",
      fees: "No fees",
      data: banks.map((bank) => ({ key: bank.id, title: bank.title, method: Method.BANK_ACCOUNT, bank })),
    },
    ...(secured && flags[depositsPay]
      ? [
          {
            key: "Additional accounts",
            fees: "No fees",
            data: [{ key: "deposit", title: "Secured deposit", method: Method.SECURED_DEPOSIT }],
          },
        ]
      : []),
    {
      key: "Other ways to pay",
      fees: "Fees may apply",
      data: [
        { key: "wire", title: "Wire transfer", method: Method.WIRE_TRANSFER },
        { key: "ach", title: "ACH transfer", method: Method.ACH_TRANSFER },
      ],
    },
  ];

  function choose({ method, bank }: Row) {
    // Rows without a bank leave the selected one alone, so it is still there if somebody returns
    // to paying by bank.
    if (bank) onSelectedBank(bank);
    OnSetPaymentMethod(method);
    // Comes last, when the opener already has the new choice.
    goBack();
  }

  const list = (
    <InfiniteSectionList<Row, MethodSection>
      sections={sections}
      keyExtractor={({ key }) => key}
      refreshing={refreshing}
      onRefresh={onRefresh}
      renderSectionHeader={({ section }) => (
        <SectionHeader
          label={section.key}
          rightContent={<StyledText.BodySmall style={{ paddingRight: 24 }}>{section.fees}</StyledText.BodySmall>}
        />
      )}
      renderItem={({ item }) => {
        const { method, bank, title } = item;
        // Decides on the row's available amount and on whether it can be disabled. A payment equal
        // to what is available is still allowed; one cent more disables the row.
        const isDeposit = method === Method.SECURED_DEPOSIT;
        // Several bank rows share one method, so their ids must match as well. On other rows bank
        // is undefined and both sides of that comparison are undefined, which leaves the method to
        // decide even while selectedBank is set.
        return (
          <ListItem.Normal
            title={<StyledText.BodyMediumEmphasis>{title}</StyledText.BodyMediumEmphasis>}
            subtitle={
              <View style={{ flexDirection: "row", alignItems: "center", gap: 8 }}>
                <StyledText.BodySmall>{arrival[method]}</StyledText.BodySmall>
                {bank?.isPrimary && <Tag.Primary text="Primary" />}
                {isDeposit && (
                  <StyledText.BodySmall>{`Available: ${formatUsCurrency(available)}`}</StyledText.BodySmall>
                )}
              </View>
            }
            isSelected={method === paymentMethod && bank?.id === (bank && selectedBank?.id)}
            disabled={isDeposit && paymentAmount > available}
            onPress={() => choose(item)}
          />
        );
      }}
    />
  );
  // Until there is data, the query's own replacement stands in the list's place, under a header
  // that still lets somebody go back.
  return (
    <View style={{ flex: 1 }}>
      <SubPageHeader title="Payment method" navigationDismiss={goBack} />
      {data ? list : instead}
    </View>
  );
}
