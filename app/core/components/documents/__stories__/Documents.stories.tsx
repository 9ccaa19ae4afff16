/*
 * Shows the receipts of one demo transaction inside the demo app, with feature flags and analytics
 * replaced while the story is mounted.
 */
import { useEffect } from "react";
import {
  FeatureFlagsService,
  ProductAnalytics,
  setFeatureFlagsService,
  setProductAnalytics,
} from "../../../../configuration/registries";
import { DemoCoreApp } from "../../../testing/DemoCoreApp";
import { ReceiptsOfPurchase } from "./ReceiptsOfPurchase";

export default { title: "Pellion/Documents" };

/** Cropping is switched on, and analytics hear nothing. */
function useOutsideServices() {
  useEffect(() => {
    // These are copies of the fields, so the cleanup gives back the values as they stood here,
    // whatever the setters do to the registries.
    const before = { flags: { ...FeatureFlagsService }, analytics: { ...ProductAnalytics } };
    setFeatureFlagsService({ fetchFlags: async (defaults) => ({ ...defaults, "mobile-picture-cropping": true }) });
    setProductAnalytics({ track() {} });
    return () => {
      setFeatureFlagsService(before.flags);
      setProductAnalytics(before.analytics);
    };
  }, []);
}

export const Receipts = () => {
  useOutsideServices();
  return (
    <DemoCoreApp>
      <ReceiptsOfPurchase transactionId={btoa("Transaction:7")} />
    </DemoCoreApp>
  );
};
