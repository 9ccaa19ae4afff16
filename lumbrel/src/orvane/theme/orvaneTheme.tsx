import { createContext, useContext } from "react";
import type { Theme } from "../../theme/Theme";

const OrvaneThemeContext = createContext({} as Theme);

export const OrvaneThemeProvider = OrvaneThemeContext.Provider;

export const useOrvaneTheme = () => useContext(OrvaneThemeContext);
