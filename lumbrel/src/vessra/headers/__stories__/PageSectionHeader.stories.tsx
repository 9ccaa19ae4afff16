/*
 * Shows a locked section header between two grey bars, which make its outer edges and its padding
 * visible.
 */
import { View } from "react-native";
import { PageSectionHeader } from "../PageSectionHeader";

export default { title: "Vessra/Page Section Header" };

const bar = <View style={{ height: 50, backgroundColor: "grey" }} />;

export const Examples = () => (
  <View>
    {bar}
    <PageSectionHeader label="Page Section Header" locked style={{ padding: 16 }} />
    {bar}
  </View>
);
