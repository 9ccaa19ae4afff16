import { useRef } from "react";
import { Pressable } from "react-native";
import { TesmerLogoWordmark } from "~/lumbrel/src/vessra/resources/icons/TesmerLogoWordmark";
import { openScreen } from "../core/navigation/openScreen";

const tapsBefore = 11;

/** The parent brand's name. Whoever taps it twelve times finds the component gallery. */
export function FooterComponent() {
  const taps = useRef(0);
  const tap = () => {
    if (taps.current === tapsBefore) openScreen("storybook");
    else taps.current += 1;
  };
  return (
    <Pressable onPress={tap}>
      <TesmerLogoWordmark />
    </Pressable>
  );
}
