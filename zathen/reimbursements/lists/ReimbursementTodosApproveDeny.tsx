/*
 * Loads the reader's to-dos of one type, page by page, and shows them in the shared reimbursement
 * list under a header of its own. One `useMultiSelect` state joins the two: the header switches
 * selecting on and off and shows how many are selected, and the list gets the same state through
 * the provider. The total of the to-dos goes separately to `useLeaveWhenDone`.
 */
import { StyleSheet, View } from "react-native";
import { gql, PAGE_INFO_FRAGMENT } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { MultiSelectProvider, useLeaveWhenDone, useMultiSelect } from "~/app/core/screenHooks";
import { NavigationButton } from "~/lumbrel/src";
import { REIMBURSEMENT_CELL_FRAGMENT } from "../reimbursementCell";
import { ReimbursementsList } from "./ReimbursementsList";
import { SelectAllButton } from "./SelectionHeader";
import { useReimbursementsData } from "./useReimbursementsData";

export const REIMBURSEMENT_TODOS_APPROVE_DENY_QUERY = gql<"ReimbursementTodosApproveDenyQuery">`
  query ReimbursementTodosApproveDenyQuery($cursor: String, $first: Int = 25) {
    currentUser {
      id
      toDo(types: [REIMBURSEMENT_REQUEST]) {
        count
        items(first: $first, after: $cursor) {
          edges {
            node {
              ... on Reimbursement {
                id
                ...ReimbursementCellFragment
              }
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${REIMBURSEMENT_CELL_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

/** The reimbursements that wait for the reader's decision. It closes for whoever comes back to an empty list. */
export function ReimbursementTodosApproveDeny({ removeItem }: { removeItem?: () => void }) {
  const { goBack } = useCoreNavigation();
  const list = useReimbursementsData({
    query: REIMBURSEMENT_TODOS_APPROVE_DENY_QUERY,
    path: "currentUser.toDo[0].items",
  });
  const { data, loading, reload, reimbursements } = list;
  // `count` stays undefined until there is an answer, so a list that is still loading isn't taken
  // for an empty one; a missing entry in the answer counts as 0. It is the total and not the
  // number of loaded rows, which are 25 at first.
  useLeaveWhenDone({ count: data && (data.currentUser?.toDo?.[0]?.count ?? 0), loading, reload }, removeItem);
  const state = useMultiSelect();
  const { multiSelect, setMultiSelect, numSelected } = state;
  // One row alone needs no selection: the button goes, and the list turns selecting off.
  const isSingle = reimbursements.length <= 1;

  const begin = <NavigationButton.Custom label="Select" disabled={loading} onPress={() => setMultiSelect(true)} />;
  return (
    <View style={styles.fill}>
      <SubPageHeader
        title={multiSelect ? `${numSelected} selected` : "Reimbursements"}
        LeftComponent={
          multiSelect ? (
            <NavigationButton.Cancel onPress={() => setMultiSelect(false)} />
          ) : (
            <NavigationButton.BackArrow onPress={goBack} />
          )
        }
        RightComponent={multiSelect ? <SelectAllButton selection={state} /> : !isSingle && begin}
      />
      <MultiSelectProvider value={state}>
        <ReimbursementsList list={list} disableMultiSelect={isSingle} hideSearch />
      </MultiSelectProvider>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
