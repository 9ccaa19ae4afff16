import { useTheme } from "~/lumbrel/src/theme/theme";

/**
 * How each stack draws its screens: as high as the phone. By itself the stack lets a screen of the whole page grow with
 * its content, for the browser to scroll; a long list would then draw every row, and headers would scroll away.
 */
export const useCardStyle = () =>
  ({ flex: 1, overflow: "hidden", backgroundColor: useTheme().colors.background }) as const;
