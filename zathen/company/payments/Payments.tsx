/*
 * Lists the company's payments page by page, with PaymentsHeader on top. The header runs a query
 * of its own, so once the list is there a slow or failed balance doesn't hold up the rows. A
 * pressed row passes on only the payment's id, and PaymentDetailsScreen fetches the rest.
 */
import { View } from "react-native";
import { formatBankAccount } from "~/app/core/formatting";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { useScrollToTopFlatList } from "~/app/core/screenHooks";
import type { PaymentRowFragment } from "~/generated/api";
import {
  FormattedCurrency,
  InfiniteFlatList,
  ListItem,
  StyledText,
  Text,
  useThemeImages,
  ZeroState,
} from "~/lumbrel/src";
import { formatDay } from "../days";
import { PaymentsHeader } from "./PaymentsHeader";
import { PaymentStatusTag, typeText } from "./paymentTexts";

/**
 * Its generated type is the prop type of PaymentRowItem, so a field the row is to show has to be
 * selected here first.
 */
const PAYMENT_ROW_FRAGMENT = gql<"PaymentRowFragment">`
  fragment PaymentRowFragment on Payment {
    id
    status
    amount
    initiatedAt
    accountNumber
    type
  }
`;

/**
 * Payments in a status other than the three listed don't reach the list. The component passes no
 * variables, so the first page holds up to 50 payments and starts without a cursor.
 */
export const PAYMENTS_QUERY = gql<"PaymentsQuery">`
  query PaymentsQuery($first: Int = 50, $cursor: String) {
    currentUser {
      id
      company {
        id
        payments(first: $first, after: $cursor, statuses: [POSTED, RETURNED, PENDING]) {
          edges {
            node {
              id
              ...PaymentRowFragment
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${PAYMENT_ROW_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

/** What the company has paid, below what it still owes. */
export function Payments() {
  const list = useScrollToTopFlatList();
  const { company: images } = useThemeImages();
  const { data, instead, ...result } = useQuery(PAYMENTS_QUERY);
  const payments = data?.currentUser?.company?.payments;
  // The dotted path follows the nesting of the query down to the list, and has to change with it.
  const paging = usePagedList("currentUser.company.payments", payments?.pageInfo, result);
  // Applies while loading, after a failure and when there is no company. A company without
  // payments has an empty list instead, which gets past this line and shows the ZeroState.
  if (!payments) return instead;
  return (
    <InfiniteFlatList
      {...paging}
      ref={list}
      data={payments.edges.flatMap(({ node }) => node ?? [])}
      keyExtractor={({ id }) => id}
      ListHeaderComponent={<PaymentsHeader />}
      ListEmptyComponent={
        <ZeroState.Custom
          image={images?.emptyPaymentsList}
          title="You haven't made a card payment yet."
          subText="All your card payments will show here when they have been made."
        />
      }
      renderItem={({ item }) => <PaymentRowItem payment={item} />}
    />
  );
}

/**
 * The status tag may wrap below a long payment type, which is why the subtitle sets only a column
 * gap. An absent amount goes to FormattedCurrency as it is.
 */
function PaymentRowItem({ payment }: { payment: PaymentRowFragment }) {
  const { id, amount, status, type, initiatedAt, accountNumber } = payment;
  return (
    <ListItem.Normal
      title={<StyledText.BodyMediumEmphasis>{formatDay(initiatedAt, "MM/DD/YY")}</StyledText.BodyMediumEmphasis>}
      subtitle={
        <View style={{ flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8 }}>
          <StyledText.BodySmall>{typeText(type)}</StyledText.BodySmall>
          <PaymentStatusTag status={status} />
        </View>
      }
      value={
        <Text.FieldValueMain>
          <FormattedCurrency value={amount} />
        </Text.FieldValueMain>
      }
      subValue={formatBankAccount(accountNumber)}
      onPress={() => openScreen("PaymentDetailsScreen", { paymentId: id })}
    />
  );
}
