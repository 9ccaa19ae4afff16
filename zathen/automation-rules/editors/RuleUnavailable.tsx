import type { ComponentType } from "react";
import { useThemeImages, ZeroState } from "~/lumbrel/src";

type RuleUnavailableProps = { kind: "budget" | "merchant"; ErrorComponent?: ComponentType };

/** A rule that can't be shown: it may be gone. */
export function RuleUnavailable({ kind, ErrorComponent }: RuleUnavailableProps) {
  const images = useThemeImages().automationRules;
  if (ErrorComponent) return <ErrorComponent />;
  return (
    <ZeroState.Custom
      image={kind === "budget" ? images?.newBudgetRuleError : images?.newMerchantRuleError}
      title="Looks like something went wrong..."
      subText="We're looking into it. Try again in a couple of minutes."
    />
  );
}
