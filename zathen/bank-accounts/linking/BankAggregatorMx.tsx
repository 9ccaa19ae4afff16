import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { useShowAlerts } from "~/app/core/alerts";
import { gql, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { LoadingIndicator, NavigationButton } from "~/lumbrel/src";
import { open } from "~/platform/links";
import { WebView } from "~/platform/WebView";
import { useConnection } from "../connection/useConnection";
import { LinkingStatus } from "./useLinkBank";
import { readWidgetLink, type WidgetEvent } from "./widgetLink";

export const BANK_AGGREGATOR_MX_QUERY = gql<"BankAggregatorMxQuery">`
  query BankAggregatorMxQuery($mode: BankIntegrationsMode!, $connectionId: String) {
    currentUser {
      id
      company {
        id
        bankIntegrations(isMobile: true, mode: $mode, connectionUuid: $connectionId) {
          widgetUrl
        }
      }
    }
  }
`;

/** Whoever leaves while the bank works would lose what they have done; after this long they may. */
const longestWait = 20_000;

type BankAggregatorMxProps = {
  companyId: string;
  /** Of a connection that is to work again. */
  connectionId?: string;
  connectionGuid?: string;
  /** Imports the accounts of a bank that has let somebody in, and tells whether they are there. */
  syncBankConnectionMutation(memberGuid: string): Promise<boolean>;
  onClose(status: LinkingStatus): void;
  /** There is no widget. */
  onWidgetFailure(): void;
};

/** The bank's own window, in which somebody lets it share the company's accounts. */
export function BankAggregatorMx(props: BankAggregatorMxProps) {
  const { companyId, connectionId = "", connectionGuid } = props;
  const { APM } = useFeatureAPM();
  const { goBack } = useCoreNavigation();
  const { showCriticalDecision } = useShowAlerts();
  const { connection, loading: isConnectionLoading } = useConnection(connectionGuid);
  const { data, loading } = useQuery(BANK_AGGREGATOR_MX_QUERY, {
    variables: { mode: connectionId ? "AGGREGATION" : "VERIFICATION", connectionId },
    isLoadedOnce: true, // as each address works once
  });
  const [isBusy, setBusy] = useState(false);
  const [isTrapped, setTrapped] = useState(false);
  const outcome = useRef<Promise<LinkingStatus>>(Promise.resolve(LinkingStatus.None));

  useEffect(() => {
    if (!isBusy) return;
    const timer = setTimeout(() => setBusy(false), longestWait);
    return () => clearTimeout(timer);
  }, [isBusy]);

  const widgetUrl = data?.currentUser?.company?.bankIntegrations?.widgetUrl;
  const isMissing = !loading && !widgetUrl;
  useEffect(() => {
    if (!isMissing) return;
    goBack();
    props.onWidgetFailure();
  }, [isMissing]);

  useEffect(() => {
    if (!isTrapped || isConnectionLoading) return;
    goBack();
    if (connection) openScreen("DeleteBankConnectionDialog", { connection });
  }, [isTrapped, isConnectionLoading]);

  async function close() {
    goBack();
    props.onClose(await outcome.current); // the accounts may still be on their way
  }

  async function importAccounts(memberGuid: string) {
    const isDone = await props.syncBankConnectionMutation(memberGuid);
    if (!isDone) goBack(); // and what somebody can do now lies above the page below
    return isDone ? LinkingStatus.Success : LinkingStatus.None;
  }

  /** The bank's own page opens beside the app. Some browsers allow that only right after a press in the app itself. */
  async function openBank(url: string, isPressed = false) {
    setBusy(true);
    try {
      await open(url);
    } catch (error) {
      setBusy(false);
      void APM.log.warn("MX widget: The bank's own page could not be opened", { error });
      if (isPressed) return;
      showCriticalDecision({
        title: "Sign in at your bank",
        message: "Your bank's own page opens beside this app. Come back here when you are done.",
        confirmButtonLabel: "Continue",
        onConfirm: () => void openBank(url, true),
      });
    }
  }

  const reactions: { [path: string]: (metadata: WidgetEvent["metadata"]) => void } = {
    "/oauthRequested": ({ url }) => void (url && openBank(url)),
    "/memberStatusUpdate": () => setBusy(true),
    "/stepChange": ({ current }) => setBusy(current === "connecting" || current === "timeout"),
    "/memberConnected"({ member_guid: memberGuid }) {
      setBusy(false);
      if (memberGuid) outcome.current = importAccounts(memberGuid);
    },
    "/memberError"() {
      setBusy(false);
      outcome.current = Promise.resolve(LinkingStatus.Error);
    },
    "/connected/primaryAction": () => void close(),
  };

  function hear(link: string) {
    const event = readWidgetLink(link);
    if (!event) return;
    if (event.metadata.trapped && connectionGuid) setTrapped(true);
    const react = reactions[event.path] ?? (() => setBusy(false));
    if (event.path) react(event.metadata);
  }

  function abandon() {
    void close();
    if (connectionGuid) return;
    void APM.log.info("Abandon Link a Bank Connection: User abandoned flow through MX widget", { companyId });
  }

  return (
    <View style={styles.fill}>
      <SubPageHeader
        modal
        title="Connect a bank"
        LeftComponent={isBusy ? false : <NavigationButton.Close onPress={abandon} />}
      />
      {widgetUrl ? (
        <WebView uri={widgetUrl} title="Connect a bank" onMessage={hear} />
      ) : (
        <LoadingIndicator size="large" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
