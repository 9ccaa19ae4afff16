/*
 * Lists the transfers into and out of one company's security deposit, page by page. The query
 * result is split three ways: `data` feeds the rows, `instead` fills the screen while there is no
 * data, and the rest goes to usePagedList, which returns the paging props of the list. Pressing a
 * row hands its values to DepositHistoryDetailsScreen, which doesn't fetch, so whatever that
 * screen shows has to be selected in this query.
 */
import { View } from "react-native";
import { formatBankAccount } from "~/app/core/formatting";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { FormattedCurrency, InfiniteFlatList, ListItem, StyledText, Text, ZeroState } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { formatDay } from "../days";
import { DepositStatusTag } from "./DepositStatusTag";
import { depositTypes } from "./depositTexts";

/**
 * The screen passes only the company's id, so the first page takes the default of 50 entries and
 * starts without a cursor. PageInfoFragment supplies what usePagedList needs to go on from there.
 */
const DEPOSIT_HISTORY_QUERY = gql<"DepositHistoryQuery">`
  query DepositHistoryQuery($companyCorvenaUuid: ID!, $first: Int = 50, $cursor: String) {
    securedTransfers(first: $first, after: $cursor, companyCorvenaUuid: $companyCorvenaUuid) {
      edges {
        node {
          id
          transferType
          transferStatus
          signedAmount
          insertedAt
          postedAt
          paymentMethod
          bankAccount {
            id
            nickname
            institutionName
            bankAccountNumberLastFour
          }
        }
      }
      pageInfo {
        ...PageInfoFragment
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
`;

/** What came to the company's security deposit, and what left it. */
export function DepositHistoryScreen({ corvenaUuid }: { corvenaUuid: string }) {
  const { goBack } = useCoreNavigation();
  const { data, instead, ...result } = useQuery(DEPOSIT_HISTORY_QUERY, {
    variables: { companyCorvenaUuid: corvenaUuid },
  });
  // The string names where the list sits in the result, here at the top level, and has to change
  // along with the field in the query. The hook runs before the check for data, with an undefined
  // pageInfo until the data is there.
  const paging = usePagedList("securedTransfers", data?.securedTransfers?.pageInfo, result);
  // Edges without a node vanish in `flatMap`, because an empty array adds no entry; `keyExtractor`
  // and `renderItem` can therefore count on an item.
  return (
    <View style={{ flex: 1 }}>
      <SubPageHeader title="Security deposit history" navigationDismiss={goBack} />
      {!data ? (
        instead
      ) : (
        <InfiniteFlatList
          {...paging}
          data={(data.securedTransfers?.edges ?? []).flatMap(({ node }) => node ?? [])}
          keyExtractor={({ id }) => id}
          ListEmptyComponent={
            <ZeroState.Custom image={<Picture name="penny_stack" />} title="You haven't made any deposits yet." />
          }
          renderItem={({ item }) => {
            const { transferType, transferStatus, signedAmount, insertedAt, postedAt, paymentMethod } = item;
            // The fallback to an empty object lets a transfer without a bank account through, with
            // all three parts undefined.
            const { nickname, institutionName, bankAccountNumberLastFour } = item.bankAccount ?? {};
            // A nickname wins over the institution's name, and `||` also passes over an empty one.
            // Filtering before joining avoids a stray space: a nickname "Payroll" without account
            // digits to show gives just "Payroll".
            const accountDisplayName = [nickname || institutionName, formatBankAccount(bankAccountNumberLastFour)]
              .filter(Boolean)
              .join(" ");
            // The keys have to match DepositHistoryDetailsProps. That screen wants a number, hence
            // 0 for an absent amount, while the row itself passes `signedAmount` on unchanged.
            const deposit = {
              amount: signedAmount ?? 0,
              depositType: transferType,
              depositStatus: transferStatus,
              accountDisplayName,
              ...{ insertedAt, postedAt, paymentMethod },
            };
            return (
              <ListItem.Normal
                title={
                  <StyledText.BodyMediumEmphasis>{formatDay(insertedAt, "MM/DD/YY")}</StyledText.BodyMediumEmphasis>
                }
                subtitle={
                  <View style={{ flexDirection: "row", alignItems: "center", gap: 8 }}>
                    <StyledText.BodySmall>{transferType && depositTypes[transferType]}</StyledText.BodySmall>
                    <DepositStatusTag status={transferStatus} />
                  </View>
                }
                value={
                  <Text.FieldValueMain>
                    <FormattedCurrency value={signedAmount} />
                  </Text.FieldValueMain>
                }
                subValue={formatBankAccount(bankAccountNumberLastFour)}
                onPress={() => openScreen("DepositHistoryDetailsScreen", deposit)}
              />
            );
          }}
        />
      )}
    </View>
  );
}
