import { type ComponentType, createElement } from "react";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";

/** The component, in whose place an indicator stands while its owner `isLoading`. Make it once, outside of the owner. */
export const LoadingHOC =
  <Props extends object>(Component: ComponentType<Props>) =>
  ({ isLoading, ...props }: Props & { isLoading: boolean }) =>
    isLoading ? <LoadingIndicator size="large" /> : createElement(Component, props as unknown as Props);
