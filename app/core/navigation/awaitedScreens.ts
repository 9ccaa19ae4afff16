type Nothing = { [name: string]: never };

/**
 * Screens to which ways are offered already, though their feature is still to come: `wayTo` leads nowhere until then.
 * Whoever builds one takes its line away, and its own properties say from then on what it asks for.
 */
export interface AwaitedScreens {
  // The company's account
  billPayments: Nothing;
}
