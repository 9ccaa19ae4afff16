import { useVessraTheme, ZeroState } from "~/lumbrel/src";

/** For a company that has deposited nothing yet. */
export const NoCreditLimit = () => (
  <ZeroState.Custom
    image={useVessraTheme().images.zeroState.budgetAdmin}
    title="You haven’t set a credit limit yet."
    subText="Sign in on desktop to set a credit limit in Tesmer Quillora."
  />
);
