import { createContext, type PropsWithChildren, useContext, useMemo } from "react";
import { APM, type Monitor, setAPM } from "./APM";

/** Sends the app's monitoring to `APM` for as long as the app runs. */
export function APMAppProvider({ APM: monitor, children }: PropsWithChildren<{ APM: Monitor }>) {
  setAPM(monitor);
  return children;
}

const FeatureContext = createContext("unspecified");

/** Tells the screens inside it which feature they belong to. */
export function APMFeatureProvider({ featureName, children }: PropsWithChildren<{ featureName: string }>) {
  return <FeatureContext value={featureName}>{children}</FeatureContext>;
}

export function createAPMFeatureProvider(featureName: string) {
  return ({ children }: PropsWithChildren) => (
    <APMFeatureProvider featureName={featureName}>{children}</APMFeatureProvider>
  );
}

export function useFeatureAPM() {
  const featureName = useContext(FeatureContext);
  return useMemo(() => ({ featureName, APM: APM.forFeature(featureName) }), [featureName]);
}
