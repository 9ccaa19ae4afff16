import { useTheme } from "~/lumbrel/src/theme/theme";

/** The ground of each screen that fills the phone. */
export const useCardStyle = () => ({ backgroundColor: useTheme().colors.background });
