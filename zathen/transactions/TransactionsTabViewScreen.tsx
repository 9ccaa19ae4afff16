import { View } from "react-native";
import { MainPageProfileHeader } from "~/app/core/components";
import { YourTransactions } from "./YourTransactions";

/** Everything that was bought. */
export const TransactionsTabViewScreen = () => (
  <View style={{ flex: 1 }}>
    <MainPageProfileHeader title="Transactions" />
    <YourTransactions />
  </View>
);
