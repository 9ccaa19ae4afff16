type Nothing = { [name: string]: never };
/** A flow, and the step that it begins with. */
type Begun<Steps> = { [Step in keyof Steps]: { screen: Step; params?: Steps[Step] } }[keyof Steps];

/**
 * Screens to which ways are offered already, though their feature is still to come: `wayTo` leads nowhere until then.
 * Whoever builds one takes its line away, and its own properties say from then on what it asks for.
 */
export interface AwaitedScreens {
  // People
  addPersonFlow: Begun<{ addPersonScreen: { companyId: string; currentUserId: string } }>;
  peopleScreen: Nothing;
  profileDetailsScreen: { userId?: string };
  profileEditFlow: Begun<{ profileEditScreen: { userId?: string } }>;
  // Requests
  budgetMemberFundsRequests: { budgetId: string; userId: string };
  fundRequestDetail: { allocationRequestId: string };
  requestFunds: { budgetId: string; declinedTransactionId?: string; onFinish?(): void };
  requestLimitIncrease: { budgetId: string };
  requests: Nothing;
  resolveAllocationRequest: { allocationRequestId: string };
  resolveBudgetLimitIncreaseRequest: { budgetLimitIncreaseRequestId: string };
  // The company's account
  billPayments: Nothing;
}
