import type { ReactElement } from "react";
import { View } from "react-native";
import { Catalogue } from "./Catalogue";

const renderExample = (example: ReactElement) => (
  <View style={{ flexDirection: "row", alignItems: "center", paddingHorizontal: 24, paddingVertical: 16 }}>
    {example}
  </View>
);

type ExamplesProps = { groups: { readonly [group: string]: readonly ReactElement[] } };

/** Ready examples of a component in groups, one below the other. */
export const Examples = ({ groups }: ExamplesProps) => <Catalogue groups={groups} renderItem={renderExample} />;
