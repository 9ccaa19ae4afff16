/*
 * Loads the company's transfer details once and shows them in two tabs, one for wire transfers and
 * one for ACH deposits. Both tabs get the same funding source and customer id and differ in their
 * tab type. The caller picks the tab that opens first, and after that the index is local state.
 */
import { useState } from "react";
import { View } from "react-native";
import { CorvenaTab, CorvenaTabView } from "~/app/core/components";
import { gql, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { WireACHTabType } from "./transferTypes";
import { FUNDING_SOURCE_FRAGMENT, WireACHTab } from "./WireACHTab";

/**
 * Asks for a single funding source, the one read from the first edge below. The fragment's text
 * has to be appended because the query spreads it by name.
 */
const GET_COMPANY_FUNDING_SOURCE = gql<"GetCompanyFundingSource">`
  query GetCompanyFundingSource {
    currentUser {
      id
      company {
        id
        bankInfo(readable: true) {
          id
          partnerCompanyId
        }
        setFundingSources(first: 1) {
          edges {
            node {
              id
              ...FundingSourceFragment
            }
          }
        }
      }
    }
  }
  ${FUNDING_SOURCE_FRAGMENT}
`;

/** Tells how a company sends money by itself. */
export function OtherWaysToPay({ selectedTab = WireACHTabType.WireTransfer }: { selectedTab?: WireACHTabType }) {
  const { goBack } = useCoreNavigation();
  // The numbers follow the order of the tabs below, so reordering those means changing this. Later
  // changes of selectedTab have no effect.
  const [index, setIndex] = useState(selectedTab === WireACHTabType.WireTransfer ? 0 : 1);
  const { data, instead } = useQuery(GET_COMPANY_FUNDING_SOURCE, { mustBeCurrent: true });
  const { bankInfo, setFundingSources } = data?.currentUser?.company ?? {};
  // Either value may be undefined if the company lacks it; the tabs are shown all the same once
  // data is there.
  const instructions = {
    fundingSource: setFundingSources?.edges[0]?.node,
    customerId: bankInfo?.partnerCompanyId,
  };
  return (
    <View style={{ flex: 1 }}>
      <SubPageHeader title="Other ways to pay" navigationDismiss={goBack} />
      {data ? (
        <CorvenaTabView selectedIndex={index} onIndexChange={setIndex}>
          <CorvenaTab tabLabel="Wire transfer" testID="wire transfer">
            <WireACHTab tabType={WireACHTabType.WireTransfer} {...instructions} />
          </CorvenaTab>
          <CorvenaTab tabLabel="ACH deposit" testID="ach deposit">
            <WireACHTab tabType={WireACHTabType.ACHDeposit} {...instructions} />
          </CorvenaTab>
        </CorvenaTabView>
      ) : (
        instead
      )}
    </View>
  );
}
