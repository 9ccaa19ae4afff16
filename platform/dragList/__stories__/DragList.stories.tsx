/*
 * Shows the sortable list by itself, once with eight names and once with eighteen. The names live
 * in state: a drop or an arrow key hands the whole new order to `setData`, and the next render
 * draws the rows from it.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { OrvaneIcons } from "~/lumbrel/src/orvane/foundation/icon";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { DragHandle, DragList } from "../DragList";

export default { title: "Platform/DragList" };

/**
 * Each name also serves as its row's key, so none may occur twice, not even across these two
 * lists, which one story joins.
 */
const planets = ["Mercury", "Venus", "Earth", "Mars", "Jupiter", "Saturn", "Uranus", "Neptune"];
const moons = ["Moon", "Phobos", "Deimos", "Io", "Europa", "Ganymede", "Callisto", "Mimas", "Titan", "Titania"];

function Sorted({ names }: { names: string[] }) {
  // `names` is only the starting order; a later change of the prop would leave the sorted rows as
  // they are.
  const [data, setData] = useState(names);
  const { colors } = useTheme();
  return (
    <ScrollView>
      <DragList
        data={data}
        keyExtractor={(name) => name}
        onReorder={setData}
        renderItem={({ item }) => (
          <View style={{ backgroundColor: colors.background }}>
            <View style={{ flexDirection: "row", alignItems: "center", height: 56, paddingLeft: 24 }}>
              <StyledText.BodyMedium style={{ flex: 1 }}>{item}</StyledText.BodyMedium>
              <DragHandle accessibilityLabel={`Place of ${item}`}>
                <View style={{ padding: 16 }}>
                  <OrvaneIcons.HandleDrag />
                </View>
              </DragHandle>
            </View>
            <Divider />
          </View>
        )}
      />
    </ScrollView>
  );
}

/**
 * Eight rows of 56 come to 448 in height, dividers aside; the eighteen below come to 1008.
 */
export const Short = () => <Sorted names={planets} />;

/** Hold a row near the lower edge: the list scrolls. */
export const LongerThanTheScreen = () => <Sorted names={[...planets, ...moons]} />;
