import { isEqual } from "es-toolkit";
import { useEffect, useState } from "react";
import { localInsightsFilters } from "~/app/core/records";
import { type InsightsFilterSet, noFilters } from "./reportFilters";

/** What the page is filtered by. The phone keeps it for each company. Undefined until it is known. */
export function useInsightsFilters(companyId: string | undefined) {
  const [known, setKnown] = useState<{ companyId: string; filters: InsightsFilterSet }>();
  useEffect(() => {
    if (!companyId) return;
    let isCurrent = true;
    localInsightsFilters
      .get(companyId)
      .catch(() => undefined) // the page works without them
      .then((stored) => isCurrent && setKnown({ companyId, filters: { ...noFilters, ...stored } }));
    return () => {
      isCurrent = false;
    };
  }, [companyId]);

  function change(filters: InsightsFilterSet) {
    if (!companyId) return;
    setKnown({ companyId, filters });
    const stored = isEqual(filters, noFilters) ? undefined : filters;
    localInsightsFilters.set(companyId, stored).catch(() => {}); // they hold for this visit
  }
  return [known?.companyId === companyId ? known?.filters : undefined, change] as const;
}
