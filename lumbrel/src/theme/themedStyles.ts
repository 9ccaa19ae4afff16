import { StyleSheet } from "react-native";
import { perTheme } from "./perTheme";

/** A design system's factory of style sheets that follow its theme: `const useStyles = create((theme) => ({ ... }))`. */
export function themedStyles<Theme extends object>(useTheme: () => Theme) {
  return <Styles extends StyleSheet.NamedStyles<Styles>>(
    build: (theme: Theme) => Styles & StyleSheet.NamedStyles<Styles>,
  ) => {
    const sheetOf = perTheme((theme: Theme) => StyleSheet.create(build(theme)));
    return () => sheetOf(useTheme());
  };
}
