/*
 * Shows one part of a split purchase, with its amount and its editable tag fields, under a header
 * that leads back and to the editing of the whole split. One query brings the part, its parent and
 * the current user; pulling down runs it again. The parent gives the header its subtitle and the
 * edit screen its id, since a split is edited from the purchase and not from a part.
 */
import { View } from "react-native";
import { FormScreen } from "~/app/core/components";
import { gql, usePullToRefreshApollo, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { JaggedSeparator, NavigationButton, PageAmount, useTheme } from "~/lumbrel/src";
import { NoTransaction } from "../details/NoTransaction";
import { TransactionTagFields } from "../details/TransactionTagFields";
import { TRANSACTION_TAG_FIELDS_FRAGMENT, TransactionTagFieldsFragmentToModel } from "../details/tagFieldsModel";
import { GET_TRANSACTION_SUBTITLE_FRAGMENT, getTransactionSubtitle } from "../transactionSubtitle";

export const CHILD_TRANSACTION_DETAIL_QUERY = gql<"ChildTransactionDetailQuery">`
  query ChildTransactionDetailQuery($transactionId: ID!) {
    currentUser {
      id
      company {
        id
        defaultBudget {
          id
        }
      }
    }
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        amount
        parentTransaction {
          id
          ...GetTransactionSubtitleFragment
        }
        ...TransactionTagFieldsFragment
      }
    }
  }
  ${GET_TRANSACTION_SUBTITLE_FRAGMENT}
  ${TRANSACTION_TAG_FIELDS_FRAGMENT}
`;

type ChildTransactionDetailProps = {
  transactionId: string;
  /** Its place among the parts, from 0. */
  index: number;
};

/** One part of a split purchase. */
export function ChildTransactionDetail({ transactionId, index }: ChildTransactionDetailProps) {
  const { colors, spacing } = useTheme();
  const { goBack } = useCoreNavigation();
  const result = useRecord(CHILD_TRANSACTION_DETAIL_QUERY, "Transaction", {
    variables: { transactionId },
    excuse: <NoTransaction />,
  });
  const [refreshing, onRefresh] = usePullToRefreshApollo(result.refetch);
  const { record: transaction, instead, data } = result;
  const currentUser = data?.currentUser;
  // Unset until the record is there, or when the transaction has no parent. The edit button is
  // disabled then, which is what allows `parent!` in its handler.
  const parent = transaction?.parentTransaction;

  // Built before the early return, so that the way back is there even while no part can be shown.
  // An `index` of 2 is titled "Split #3".
  const header = (
    <SubPageHeader
      title={`Split #${index + 1}`}
      subtitle={parent && getTransactionSubtitle(parent)}
      navigationDismiss={goBack}
      RightComponent={
        <NavigationButton.Edit
          disabled={!parent}
          onPress={() =>
            openScreen("transactionSplitEdit", {
              transactionId: parent!.id,
              // With `index` 2, a saved count of 2 leaves only the places 0 and 1, so this page
              // closes; with a count of 3 it stays open.
              onSaved: (count) => count <= index && goBack(), // this part has gone
            })
          }
        />
      }
    />
  );
  // The tag fields need the user's id, so a missing user also leads to `instead`, even if the part
  // itself has arrived.
  if (!transaction || !currentUser) {
    return (
      <>
        {header}
        {instead}
      </>
    );
  }
  return (
    <FormScreen
      header={header}
      onRefresh={onRefresh}
      refreshing={refreshing}
      backgroundColor={colors.alternateBackground}
    >
      <View style={{ alignItems: "center", paddingVertical: spacing.spacing4x, backgroundColor: colors.background }}>
        <PageAmount value={transaction.amount} />
      </View>
      <JaggedSeparator inverted backgroundColor={colors.alternateBackground} />
      <TransactionTagFields
        transaction={TransactionTagFieldsFragmentToModel(transaction)}
        currentUserId={currentUser.id}
        singleBudget={!!currentUser.company?.defaultBudget}
      />
    </FormScreen>
  );
}
