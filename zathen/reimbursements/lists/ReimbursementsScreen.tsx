/*
 * Shows the reader's own reimbursements and, for those permitted to view all, a second tab with
 * the company's. Each tab has a selection state, which a provider gives to its list, and the
 * header works on the state of the tab in front. That state is their only link: the header reads
 * `hasItems` from it and starts or ends selecting in it.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CorvenaTab, CorvenaTabView } from "~/app/core/components";
import { MainPageProfileHeader } from "~/app/core/headers";
import { usePermittedActions } from "~/app/core/permissions";
import { MultiSelectProvider, type MultiSelectState, useMultiSelect } from "~/app/core/screenHooks";
import { useHandleAddReimbursementPress } from "../form/start";
import { ReimbursementsCompanyList, ReimbursementsUserList } from "./ReimbursementLists";
import { SelectionHeader } from "./SelectionHeader";

/** One's own reimbursements, and for whoever may see them those of the company. */
export function ReimbursementsScreen() {
  const { permittedActions } = usePermittedActions();
  // Both are created whether or not the second tab is shown, since hooks can't be called
  // conditionally and the permission may change between renders.
  const [submitted, received] = [useMultiSelect(), useMultiSelect()];
  const [index, setIndex] = useState(0);
  const canViewAll = !!permittedActions?.viewAllReimbursements;
  // The permission is asked again beside the index: if it goes while the second tab is open, just
  // the reader's own list is left, and the header has to follow.
  const selection = canViewAll && index === 1 ? received : submitted;
  const own = (
    <MultiSelectProvider value={submitted}>
      <ReimbursementsUserList />
    </MultiSelectProvider>
  );
  return (
    <View style={styles.fill}>
      <Header selection={selection} canSelect={!!permittedActions?.bulkApproveReimbursements} />
      {canViewAll ? (
        <CorvenaTabView
          selectedIndex={index}
          onIndexChange={(next) => {
            // Ends selecting in the tab that is being left, whose state `selection` still is here.
            selection.setMultiSelect(false);
            setIndex(next);
          }}
          hideTabs={selection.multiSelect}
        >
          <CorvenaTab tabLabel="Submitted">{own}</CorvenaTab>
          <CorvenaTab tabLabel="Received">
            <MultiSelectProvider value={received}>
              <ReimbursementsCompanyList />
            </MultiSelectProvider>
          </CorvenaTab>
        </CorvenaTabView>
      ) : (
        own
      )}
    </View>
  );
}

function Header({ selection, canSelect }: { selection: MultiSelectState; canSelect: boolean }) {
  // Stands before the early return, as hooks must run in the same order whether or not something
  // is being selected.
  const add = useHandleAddReimbursementPress(true);
  const { multiSelect, hasItems, setMultiSelect } = selection;
  if (multiSelect) return <SelectionHeader selection={selection} />;
  return (
    <MainPageProfileHeader
      title="Reimbursements"
      headerActions={[
        ...(add ? [{ label: "+ Reimbursement", onPress: () => add() }] : []),
        ...(hasItems && canSelect ? [{ label: "Select Reimbursements...", onPress: () => setMultiSelect(true) }] : []),
      ]}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
