/*
 * Puts a header above the searchable list of people, with a button to add somebody for those who
 * are allowed to.
 */
import { StyleSheet, View } from "react-native";
import { MainPageProfileHeader } from "~/app/core/headers";
import { openScreen } from "~/app/core/navigation";
import { usePermittedActions } from "~/app/core/permissions";
import { PeopleList } from "./PeopleList";

/** All people of the company. */
export function PeopleScreen() {
  const { permittedActions } = usePermittedActions();
  const addPerson = {
    label: " + Add person",
    onPress: () => openScreen("addPersonFlow", { screen: "addPersonScreen" }),
  };
  // While the permissions are still unknown the header has no action, so the button never appears
  // only to vanish again.
  return (
    <View style={styles.fill}>
      <MainPageProfileHeader title="People" headerActions={permittedActions?.createUsers ? [addPerson] : []} />
      <PeopleList />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
