/*
 * Shows a bottom sheet with the companies of the signed-in person and acts on the one that is
 * pressed. The query brings the current company and all that can be chosen, the search narrows
 * them on the phone, and the to-do totals add a badge to each row that has some. A press first
 * closes the sheet; then, depending on the variant, the app switches companies and reports the
 * outcome in a toast, or the caller is merely told the id.
 */
import { useRef, useState } from "react";
import { View } from "react-native";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { CompanySelectVariant } from "~/app/core/appEnums";
import { useAllCompaniesTodos } from "~/app/core/badge";
import { CompanySwitcher } from "~/app/core/companySwitcher";
import { gql, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { COMPANY_AVATAR_FRAGMENT } from "~/app/core/people";
import {
  Avatar,
  BadgeSize,
  BottomSheet,
  InfiniteFlatList,
  ListItem,
  NavigationButton,
  type OverlayHandle,
  SearchBar,
  ZeroState,
} from "~/lumbrel/src";
import { useWindowSize } from "~/platform/windowSize";

/**
 * The search filters what this has brought, so a company beyond the first 1000 can be neither seen
 * nor found.
 */
export const COMPANY_SELECT_QUERY = gql<"CompanySelectQuery">`
  query CompanySelectQuery {
    currentUser {
      id
      company {
        id
      }
      authenticatedUser {
        id
        companies(first: 1000) {
          edges {
            node {
              id
              ...CompanyAvatarFragment
            }
          }
        }
      }
    }
  }
  ${COMPANY_AVATAR_FRAGMENT}
`;

type CompanySelectProps = {
  /** Somebody who shares a receipt only names its company; else the app switches to the chosen one. */
  variant?: CompanySelectVariant;
  /**
   * Marks a row as selected. Without it, or if it is empty, the current company is marked.
   */
  selectedCompanyId?: string;
  onSelectCompanyCallback?(companyId: string): unknown;
};

/**
 * Counted before filtering: nine companies get no search bar, ten do, and it stays while the
 * search shortens the list.
 */
const companiesWorthASearch = 10;

/** Lets somebody choose one of their companies. */
export function CompanySelectBottomSheet({
  variant = CompanySelectVariant.Default,
  selectedCompanyId,
  onSelectCompanyCallback,
}: CompanySelectProps) {
  const { goBack } = useCoreNavigation();
  const { height } = useWindowSize();
  const sheet = useRef<OverlayHandle>(null);
  const [search, setSearch] = useState("");
  const switchTo = useSwitchCompany();
  const { data, instead } = useQuery(COMPANY_SELECT_QUERY);
  const { company, authenticatedUser } = data?.currentUser ?? {};
  const { companyTotals } = useAllCompaniesTodos(company?.id);
  // Edges without a node are dropped, and until the query has answered the list is empty.
  const companies = (authenticatedUser?.companies?.edges ?? []).flatMap(({ node }) => node ?? []);
  // An empty search keeps every company. One without a name is matched as an empty text, so it
  // disappears with the first letter typed.
  const found = companies.filter(({ name }) => (name ?? "").toLowerCase().includes(search.toLowerCase()));
  const selectedId = selectedCompanyId || company?.id;
  const isDefault = variant === CompanySelectVariant.Default;

  async function choose({ id, name }: (typeof companies)[number]) {
    // Nothing is chosen unless the sheet reports that it has closed, so a switch never starts
    // under an open sheet.
    if (!(await sheet.current?.dismiss())) return;
    // The caller is told even if the marked company is pressed again. In the default variant that
    // press just closes the sheet.
    if (!isDefault) onSelectCompanyCallback?.(id);
    else if (id !== selectedId) await switchTo(id, name ?? "");
  }
  return (
    <BottomSheet ref={sheet} height={height / 1.5} edges={["bottom"]} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title="Company account"
        LeftComponent={<NavigationButton.Cancel onPress={() => void sheet.current?.dismiss()} />}
      />
      {isDefault && companies.length >= companiesWorthASearch && <SearchBar value={search} onChangeText={setSearch} />}
      <View style={{ flex: 1 }}>
        <InfiniteFlatList
          data={found}
          extraData={companyTotals}
          keyExtractor={({ id }) => id}
          ListEmptyComponent={data ? <ZeroState.Search /> : instead}
          renderItem={({ item }) => {
            // A company without a total counts as zero and gets no badge.
            const toDos = companyTotals.get(item.id) ?? 0;
            return (
              <ListItem.Small
                avatar={<Avatar.CompanyAvatar company={item} darkMode />}
                title={item.name}
                zero
                isSelected={item.id === selectedId}
                hasBadge={toDos > 0}
                badgeSize={BadgeSize.Large}
                badgeCount={toDos}
                onPress={() => void choose(item)}
              />
            );
          }}
        />
      </View>
    </BottomSheet>
  );
}

/**
 * Makes the function that switches and tells the result. It catches what goes wrong, logs it and
 * shows an error toast, so whoever awaits it needs no handling of its own.
 */
function useSwitchCompany() {
  const { APM } = useFeatureAPM();
  const showToast = useShowToast();
  return async (companyId: string, name: string) => {
    try {
      await CompanySwitcher.switchCompanies({ companyId });
      showToast({ text: `Company changed to ${name}.` });
    } catch (error) {
      void APM.log.error("Error swtiching companies", { error });
      showToast({ text: "The company could not be changed. Please try again.", type: ToastType.ERROR });
    }
  };
}
