import { createContext, useContext } from "react";
import type { Theme } from "../../theme/Theme";

const VessraThemeContext = createContext({} as Theme);

export const VessraThemeProvider = VessraThemeContext.Provider;

export const useVessraTheme = () => useContext(VessraThemeContext);
