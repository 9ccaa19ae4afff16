import { useMemo } from "react";
import { useFeatureFlags } from "~/app/core/featureFlags";
import { isDefined } from "~/app/core/formatting";

type Card = { userAllocation: { isSingleCardBudget: boolean | null } | null };

const showsSingleCardBudgets = "rollout-cards-create-opex-card-mobile";

/** Somebody's cards without those that have a budget of their own, which are still being tried out. */
export function useVisibleCards<Shown extends Card>(edges: readonly { node: Shown | null }[] | undefined): Shown[] {
  const { flags } = useFeatureFlags({ [showsSingleCardBudgets]: false });
  const showsAll = flags[showsSingleCardBudgets];
  return useMemo(
    () =>
      (edges ?? [])
        .map(({ node }) => node)
        .filter(isDefined)
        .filter(({ userAllocation }) => showsAll || !userAllocation?.isSingleCardBudget),
    [edges, showsAll],
  );
}
