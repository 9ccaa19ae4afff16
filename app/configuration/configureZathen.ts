import { darkTheme, lightTheme } from "../theme/themes";
import { brandTexts } from "./brandTexts";
import { setCustomText } from "./registries";
import { setThemes } from "./themes";

/** Gives the features, which know no brand, this one's themes and texts. */
export function configureZathen(): void {
  setThemes({ lightTheme, darkTheme });
  setCustomText(brandTexts);
}
