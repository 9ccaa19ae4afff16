/*
 * Shows the company's bank accounts as a sectioned list and lets those with the right to do so
 * link or reconnect a bank. Permissions are looked at before the accounts: the page waits for
 * them, then either refuses or goes on to the query's result. sectionsOf turns the connections
 * into the list's sections, and useLinkBank gets its ids from the same answer. The two functions
 * it returns serve the header's button and the reconnecting in a section's header.
 */
import { useEffect, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { gql, usePullToRefreshApollo, useQuery } from "~/app/core/graphql";
import { MainPageProfileHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { usePermittedActions } from "~/app/core/permissions";
import { useScrollToTopSectionList } from "~/app/core/screenHooks";
import { InfiniteSectionList, ZeroState } from "~/lumbrel/src";
import type { BankAccount } from "../bankAccount";
import { COMPANY_BANK_ACCOUNT_FRAGMENT } from "../bankAccountFragment";
import { useLinkBank } from "../linking/useLinkBank";
import { BankAccountsRowItem } from "./BankAccountsRowItem";
import { BankAccountsSectionHeader } from "./BankAccountsSectionHeader";
import { type ConnectionSection, sectionsOf } from "./sections";

/**
 * The connections bring their accounts along, so one answer feeds both the sections and the ids of
 * accounts already linked.
 */
export const PAYMENT_BANK_ACCOUNTS_QUERY = gql<"PaymentBankAccountsQuery">`
  query PaymentBankAccountsQuery {
    currentUser {
      id
      company {
        id
        corvenaUuid
        bankConnections {
          connectionGuid
          connectionId
          connectionType
          connectionStatus
          institutionName
          institutionSmallLogoUrl
          bankAccounts {
            ...CompanyBankAccountFragment
          }
        }
      }
    }
  }
  ${COMPANY_BANK_ACCOUNT_FRAGMENT}
`;

const noAccess = "Admin access required to view page.";

/** The company's bank accounts, under the banks that they came from. */
export function BankAccounts() {
  const showToast = useShowToast();
  const { goBack, canGoBack } = useCoreNavigation();
  const { permittedActions, instead: withoutRights } = usePermittedActions();
  const { data, refetch, instead } = useQuery(PAYMENT_BANK_ACCOUNTS_QUERY, {
    needs: ["bankConnections", "bankAccounts"],
  });
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  const list = useScrollToTopSectionList();

  const company = data?.currentUser?.company;
  // The hooks below run before the company is there, so its ids fall back to empty strings. The
  // button and the list that use them appear only once there is a company.
  const companyId = company?.id ?? "";
  // Kept between renders while the connections are the same object, so the list isn't given new
  // sections for nothing.
  const sections = useMemo(() => sectionsOf(company?.bankConnections ?? []), [company?.bankConnections]);
  const { openInformation, openMxWidget } = useLinkBank({
    companyId,
    companyUuid: company?.corvenaUuid ?? "",
    canAddByHand: Boolean(permittedActions?.bankAccountCreate),
    linkedIds: (company?.bankConnections ?? []).flatMap(({ bankAccounts }) => (bankAccounts ?? []).map(({ id }) => id)),
  });

  // Stays falsy until the permissions are known, so nobody is turned away while they load.
  const isRefused = permittedActions && !permittedActions.viewBankInfo;
  // Runs again only when `isRefused` changes, so later renders don't repeat the message.
  useEffect(() => {
    if (!isRefused) return;
    showToast({ text: noAccess, type: ToastType.ERROR });
    // With no screen to go back to, the page stays and shows the same text in place of the list.
    if (canGoBack()) goBack();
  }, [isRefused]);

  // Both are needed: the right to link, and the loaded company whose ids the linking sends.
  const canLink = company && permittedActions?.connectBankAccount;
  return (
    <View style={styles.fill}>
      <MainPageProfileHeader
        title="Bank Accounts"
        headerActions={canLink ? [{ label: "Link Bank", onPress: openInformation }] : []}
      />
      {!permittedActions ? (
        withoutRights
      ) : isRefused ? (
        <ZeroState.Custom subText={noAccess} />
      ) : !company ? (
        instead
      ) : (
        <InfiniteSectionList<BankAccount, ConnectionSection>
          ref={list}
          sections={sections}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <BankAccountsRowItem account={item} companyId={companyId} />}
          renderSectionHeader={({ section }) => (
            <BankAccountsSectionHeader
              section={section}
              companyId={companyId}
              onReconnect={() => openMxWidget(section)}
            />
          )}
          ListEmptyComponent={ZeroState.BankAccount}
          refreshing={refreshing}
          onRefresh={onRefresh}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
