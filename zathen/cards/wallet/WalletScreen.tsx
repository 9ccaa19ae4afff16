/*
 * Puts a header over one of three contents: what useQuery offers while there is no data, the
 * restricted state for a frozen user, or the list of virtual cards. The header's create button
 * depends on the permissions and not on the frozen flag; that flag goes to unlessRestricted when
 * the button is pressed.
 */
import { StyleSheet, View } from "react-native";
import { gql, useQuery } from "~/app/core/graphql";
import { MainPageProfileHeader } from "~/app/core/headers";
import {
  UPDATED_USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT,
  useGetUserFrozenStatus,
  useUpdatedRestrictedPermissions,
} from "~/app/core/permissions";
import { createCard } from "../form/openCardForm";
import { UserRestrictedPermissionsEmptyState } from "./UserRestrictedPermissionsEmptyState";
import { VirtualCardsList } from "./VirtualCardsList";

export const WALLET_SCREEN_PERMITTED_ACTIONS_QUERY = gql<"WalletScreenPermittedActionsQuery">`
  query WalletScreenPermittedActionsQuery {
    currentUser {
      id
      ...UpdatedUserHasRestrictedPermissionsFragment
      permittedActions {
        createVendorCard
        cardCreate
      }
    }
  }
  ${UPDATED_USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT}
`;

/** Somebody's own virtual cards. */
export function WalletScreen() {
  const { data, instead } = useQuery(WALLET_SCREEN_PERMITTED_ACTIONS_QUERY);
  // This refetch, and not one of the query above, is what a pull in the restricted state runs.
  const { userFrozenStatusRefetch: refresh } = useGetUserFrozenStatus();
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useUpdatedRestrictedPermissions();

  // The query doesn't list frozen itself; it comes with the spread fragment.
  const { permittedActions, frozen } = data?.currentUser ?? {};
  const canCreateCard = permittedActions?.createVendorCard || permittedActions?.cardCreate;
  const addCard = { label: "+ New virtual card", onPress: () => unlessRestricted(frozen, createCard) };
  return (
    <View style={styles.fill}>
      <MainPageProfileHeader title="Virtual cards" headerActions={canCreateCard ? [addCard] : []} />
      {!data ? instead : frozen ? <UserRestrictedPermissionsEmptyState refresh={refresh} /> : <VirtualCardsList />}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
