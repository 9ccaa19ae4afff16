/*
 * Shows one person's account page and decides between two layouts by comparing the id asked for
 * with that of the signed-in user. One's own page has an editable picture, the company and an
 * overview; a colleague's has tabs and, with the right permission, a button for more actions. The
 * screen's query is about the signed-in user alone, since it supplies the fallback id and the
 * company settings that decide which tabs exist. The person shown is loaded by the children, each
 * from the id handed down.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { CorvenaTab, CorvenaTabView } from "~/app/core/components";
import { gql, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { usePermittedActions } from "~/app/core/permissions";
import { MultiSelectProvider, useMultiSelect } from "~/app/core/screenHooks";
import { useTheme } from "~/lumbrel/src";
import { usePeopleBoundary } from "../boundary";
import { AccountClosedBanner } from "./AccountClosedBanner";
import { CURRENT_COMPANY_FRAGMENT, CurrentCompanyListItem } from "./CurrentCompanyListItem";
import { OwnOverview } from "./OwnOverview";
import { PersonOverview } from "./PersonOverview";
import { ProfileAvatarCell } from "./ProfileAvatarCell";
import { ProfileMoreButton } from "./ProfileMoreButton";

export const PROFILE_DETAILS_SCREEN_QUERY = gql<"ProfileDetailsScreenQuery">`
  query ProfileDetailsScreenQuery {
    currentUser {
      id
      ...CurrentCompanyFragment
      company {
        id
        defaultBudget {
          id
        }
        reimbursementsInfo {
          id
          active
        }
      }
    }
  }
  ${CURRENT_COMPANY_FRAGMENT}
`;

/** Somebody's own account, or a colleague with what they have and do. Without a name it is one's own. */
export function ProfileDetailsScreen({ userId: asked }: { userId?: string }) {
  const { goBack } = useCoreNavigation();
  const { colors, mode } = useTheme();
  const { data, instead } = useQuery(PROFILE_DETAILS_SCREEN_QUERY);
  const { permittedActions } = usePermittedActions();
  const { currentUser } = data ?? {};
  // With || an empty string counts as no id too, so both a missing and an empty parameter lead to
  // one's own account.
  const userId = asked || currentUser?.id;
  // Until the signed-in user is known, own and colleague can't be told apart, so only a header
  // with a way back and whatever the query offers instead are drawn.
  if (!currentUser || !userId) {
    return (
      <>
        <SubPageHeader navigationDismiss={goBack} />
        {instead}
      </>
    );
  }
  // Asking for one's own id explicitly gives the same page as asking for none.
  const isOwn = userId === currentUser.id;
  const colleague = mode === "dark" ? colors.alternateBackground : colors.vorlTileInteractiveColorBackgroundDefault;
  // Header and avatar cell share this style, so that they read as one coloured area above a
  // colleague's tabs.
  const top = { backgroundColor: isOwn ? undefined : colleague };
  return (
    <View style={styles.fill}>
      <AccountClosedBanner />
      <SubPageHeader
        title={isOwn ? "Account" : "Person details"}
        navigationDismiss={goBack}
        RightComponent={!isOwn && permittedActions?.updateUser && <ProfileMoreButton userId={userId} />}
        style={top}
      />
      <ProfileAvatarCell userId={userId} editable={isOwn} displayEmail style={top} />
      {isOwn ? (
        <>
          <CurrentCompanyListItem user={currentUser} />
          <OwnOverview userId={userId} />
        </>
      ) : (
        <ColleagueTabs
          userId={userId}
          hasReimbursements={!!currentUser.company?.reimbursementsInfo?.active}
          hasBudgets={!currentUser.company?.defaultBudget && !!permittedActions?.viewBudgets}
        />
      )}
    </View>
  );
}

type ColleagueTabsProps = { userId: string; hasReimbursements: boolean; hasBudgets: boolean };

/**
 * Keeps the tabs and which of them is open. The multi-select state is created here, above the tab
 * view, so the tabs share one selection.
 */
function ColleagueTabs({ userId, hasReimbursements, hasBudgets }: ColleagueTabsProps) {
  const { colors, mode } = useTheme();
  const { UserReimbursements, UserBudgets, UserWallet } = usePeopleBoundary();
  // By its name: tabs before it may still come.
  const [chosen, choose] = useState("Overview");
  // Spreading false adds nothing, so a tab that isn't allowed leaves no gap. Keys keep the order
  // written here, which is the order of the tabs. The elements are built for closed tabs too,
  // which is why the wallet is told whether it is open.
  const tabs: { [label: string]: ReactNode } = {
    Overview: <PersonOverview userId={userId} />,
    ...(hasReimbursements && { Reimbursements: <UserReimbursements userId={userId} /> }),
    ...(hasBudgets && { Budgets: <UserBudgets userId={userId} /> }),
    Wallet: <UserWallet userId={userId} isOpen={chosen === "Wallet"} />,
  };
  // Turns names into positions and back. With Overview and Wallet alone, index 1 stores "Wallet";
  // if Budgets then appears, Wallet is found at 2 and stays open. A chosen tab that disappears
  // gives -1, which becomes 0, the overview.
  const labels = Object.keys(tabs);
  return (
    <MultiSelectProvider value={useMultiSelect()}>
      <CorvenaTabView
        alternateBackgroundColor={mode === "dark" ? colors.alternateBackground : colors.accentSoft}
        selectedIndex={Math.max(0, labels.indexOf(chosen))}
        onIndexChange={(index) => choose(labels[index] ?? "Overview")}
      >
        {labels.map((label) => (
          <CorvenaTab key={label} tabLabel={label}>
            {tabs[label]}
          </CorvenaTab>
        ))}
      </CorvenaTabView>
    </MultiSelectProvider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
