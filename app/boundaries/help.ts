/*
 * Lends the guides' percentage to the help boundary when fillHelp is called.
 */
import { guidePercentage } from "~/zathen/help/guides";
import { helpBoundary } from "../more/helpProgress";

export const fillHelp = () => helpBoundary.set({ guidePercentage });
