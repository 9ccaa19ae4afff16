import { useThemeImages, ZeroState } from "~/lumbrel/src";

/** In place of a rule that can't be shown: it may be gone. */
export function RuleUnavailable({ kind }: { kind: "budget" | "merchant" }) {
  const images = useThemeImages().automationRules;
  return (
    <ZeroState.Custom
      image={kind === "budget" ? images?.newBudgetRuleError : images?.newMerchantRuleError}
      title="Looks like something went wrong..."
      subText="We're looking into it. Try again in a couple of minutes."
    />
  );
}
