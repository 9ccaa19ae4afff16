import type { ComponentType } from "react";
import { ScrollView, View } from "react-native";
import { ZeroState } from "../ZeroState";

export default { title: "Vessra/Zero states" };

const values = { value: "transactions", field: "Blue Bottle", companyName: "Acme", title: "Nothing", subText: "Yet" };

/** All of them, two in a row. */
export const All = () => (
  <ScrollView contentContainerStyle={{ flexDirection: "row", flexWrap: "wrap", gap: 24 }}>
    {Object.entries(ZeroState).map(([name, State]) => {
      const AnyState = State as ComponentType<typeof values>;
      return (
        <View key={name} style={{ width: 390 }}>
          <AnyState {...values} />
        </View>
      );
    })}
  </ScrollView>
);

export const NoConnection = () => <ZeroState.Error onPress={() => {}} />;
