/*
 * Two empty states for lists of budgets, with the same title but their own image and advice.
 * BudgetsList picks one by whose budgets it lists.
 */
import { customText } from "~/app/configuration/registries";
import { useThemeImages } from "~/lumbrel/src/theme/theme";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";

/**
 * A function, so that the app's name is read at render and not once when the module loads.
 */
const title = () => `Spending with ${customText.appName} happens in budgets`;

/** For somebody who is in no budget. */
export const ZeroStateBudget = () => (
  <ZeroState.Custom
    image={useThemeImages().zeroState.budget}
    title={title()}
    subText="Talk to an admin or budget owner to be added to a budget and assigned funds to spend."
  />
);

/** For a company without budgets. */
export const ZeroStateBudgetAdmin = () => (
  <ZeroState.Custom
    image={useThemeImages().zeroState.budgetAdmin}
    title={title()}
    subText="Your company does not have any budgets. Create a budget to send money and start spending."
  />
);
