/*
 * Lays out the pictures of the current colour mode as captioned tiles. `Shown` walks the nested
 * image table by calling itself, until it reaches something that can be drawn.
 */
import { isValidElement, type ReactNode } from "react";
import { Image, type ImageURISource, ScrollView, View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { imagesDarkMode, imagesLightMode } from "../images";

export default { title: "Pellion/Pictures" };

const isSource = (entry: object): entry is ImageURISource => "uri" in entry;

function Shown({ name, entry }: { name: string; entry: unknown }): ReactNode {
  // An entry may be a function that makes the picture, so it is called without arguments and its
  // result goes through the same checks.
  if (typeof entry === "function") return <Shown name={name} entry={entry()} />;
  // This has to come before the walk below: elements and sources are objects too, and would be
  // taken apart into their own fields.
  if (isValidElement(entry) || isSource(entry as object))
    return (
      <View style={{ width: 160, gap: 4, overflow: "hidden" }}>
        <View style={{ height: 160, alignItems: "center", justifyContent: "center", overflow: "hidden" }}>
          {isValidElement(entry) ? (
            entry
          ) : (
            <Image source={entry as ImageURISource} style={{ width: 160, height: 160 }} resizeMode="contain" />
          )}
        </View>
        <Text.Caption>{name}</Text.Caption>
      </View>
    );
  // What is left is a group. Each caption shows only the innermost key, not the path to it.
  return Object.entries(entry as object).map(([key, entry]) => <Shown key={key} name={key} entry={entry} />);
}

export const All = () => (
  <ScrollView contentContainerStyle={{ flexDirection: "row", flexWrap: "wrap", gap: 12, padding: 16 }}>
    <Shown name="" entry={useTheme().mode === "dark" ? imagesDarkMode : imagesLightMode} />
  </ScrollView>
);
