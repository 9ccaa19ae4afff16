/*
 * Puts a purchase's details together from nothing but its id. The data hook returns either the
 * transaction or an element to show instead, for which it is given the list's row and an error
 * state. With a transaction, the fragments are turned into models for the sections of a form,
 * whose footer holds the decision buttons and the retry. A purchase that has expired sends the
 * reader back.
 */
import { useEffect } from "react";
import { FormScreen } from "~/app/core/components";
import { useFeatureFlags } from "~/app/core/featureFlags";
import { useCoreNavigation } from "~/app/core/navigation";
import { usePermittedActions } from "~/app/core/permissions";
import { TransactionType } from "~/app/core/schemaEnums";
import { TagSectionHeader } from "~/app/core/tags";
import { CardInfoField, CardInfoFieldFragmentToModel, listedTransaction } from "~/app/core/transactions";
import { JaggedSeparator, useTheme } from "~/lumbrel/src";
import { MerchantLocationRow, TransactionLocationFragmentToModel } from "./MerchantLocationRow";
import { NoTransaction } from "./NoTransaction";
import { TransactionApproveDenyButtons } from "./TransactionApproveDenyButtons";
import { TransactionDetailHeader } from "./TransactionDetailHeader";
import { TransactionDetailNavBar } from "./TransactionDetailNavBar";
import { TransactionTagFields } from "./TransactionTagFields";
import { TryAgainSubmitTransaction } from "./TryAgainSubmitTransaction";
import { TransactionTagFieldsFragmentToModel } from "./tagFieldsModel";
import { useGetTransactionDetailsData } from "./useGetTransactionDetailsData";

/** One purchase: where it stands, what is still missing, and what can be done with it. */
export function TransactionDetailsScreen({ transactionId }: { transactionId: string }) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  // Decides two things that belong together: whether the location row is there, and whether the
  // card field above it draws a separator. With the flag off the card field comes last and needs
  // none.
  const { flags } = useFeatureFlags({ mobileTransactionLocation: false });
  // Passing elements doesn't mount them: the hooks inside Listed run only if this element is
  // really rendered.
  const { transaction, instead, currentUser, refreshing, onRefresh } = useGetTransactionDetailsData(transactionId, {
    known: <Listed transactionId={transactionId} />,
    excuse: <NoTransaction />,
  });

  // Reduced to a boolean so that the effect depends on whether there is an expiry, not on its
  // value. A refresh that brings another value doesn't go back a second time.
  const isExpired = !!transaction?.expiredAt;
  // Navigating during render would update the navigator while React is still drawing this screen,
  // so it waits for the effect. The expired purchase can be drawn once before the screen leaves.
  useEffect(() => {
    if (isExpired) goBack();
  }, [isExpired, goBack]);

  // Built ahead of the check below, so that the way back is there while loading and after a
  // failure. Until the transaction has come, the bar leaves out its actions.
  const header = <TransactionDetailNavBar transaction={transaction} currentUserId={currentUser?.id} />;
  if (!transaction) {
    return (
      <>
        {header}
        {instead}
      </>
    );
  }
  // Without a current user the form keeps its header, its footer and the purchase's top, but no
  // fields, as these need to know who is reading. A declined purchase still has its purchase info.
  // If the company is missing, both settings taken from it are false.
  return (
    <FormScreen
      header={header}
      footer={
        <>
          <TransactionApproveDenyButtons transaction={transaction} />
          <TryAgainSubmitTransaction transaction={transaction} currentUserId={currentUser?.id} />
        </>
      }
      onRefresh={onRefresh}
      refreshing={refreshing}
      backgroundColor={colors.alternateBackground}
      testID="transaction detail"
    >
      <TransactionDetailHeader transaction={transaction} currentUserId={currentUser?.id} />
      <JaggedSeparator inverted backgroundColor={colors.alternateBackground} />
      {!!currentUser && (
        <>
          {/* What was declined has cost nothing, and nobody has to complete it. */}
          {transaction.type !== TransactionType.DECLINE && (
            <TransactionTagFields
              transaction={TransactionTagFieldsFragmentToModel(transaction)}
              currentUserId={currentUser.id}
              canViewTransactionSettings={!!currentUser.company?.permittedActions?.settingsViewTransactionSettings}
              singleBudget={!!currentUser.company?.defaultBudget}
            />
          )}
          <TagSectionHeader title="Purchase info">
            <CardInfoField
              card={CardInfoFieldFragmentToModel(transaction.card)}
              isTransactionDetails
              hideSeparator={!flags.mobileTransactionLocation}
            />
            {flags.mobileTransactionLocation && (
              <MerchantLocationRow location={TransactionLocationFragmentToModel(transaction)} />
            )}
          </TagSectionHeader>
        </>
      )}
    </FormScreen>
  );
}

/** What the list has said of the purchase. */
function Listed({ transactionId }: { transactionId: string }) {
  const { data } = usePermittedActions(); // known since the start, and with it who reads
  const listed = listedTransaction(transactionId);
  // If the list doesn't hold this purchase, nothing is drawn. A row is enough for the header,
  // whose props allow for the fields it lacks.
  return listed && <TransactionDetailHeader transaction={listed} currentUserId={data?.currentUser?.id} />;
}
