import type { ComponentProps } from "react";
import { LoadingAnimation } from "../../../vessra/LoadingIndicator/LoadingIndicator";
import { useOrvaneTheme } from "../../theme/orvaneTheme";

/** The app's loading animation in Orvane's mode. */
export const LoadingIndicator = (props: Omit<ComponentProps<typeof LoadingAnimation>, "mode">) => (
  <LoadingAnimation {...props} mode={useOrvaneTheme().mode} />
);
