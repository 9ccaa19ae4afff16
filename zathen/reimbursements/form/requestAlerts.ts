/**
 * Texts for requests that fail or ask for too much, kept apart from the code that decides which
 * one to show.
 */
export const overDailyLimitAlert = {
  title: "Request amount limit",
  message:
    "Your company has exceeded its daily limit for reimbursement requests. Please try resubmitting your request tomorrow.",
};

export const errorCreatingReimbursementAlert = {
  title: "Error creating reimbursement",
  message: "There was an error creating your reimbursement. Please try again",
};

export const errorUpdatingReimbursementAlert = {
  title: "Error updating reimbursement",
  message: "Could not update reimbursement. Please try again later.",
};

/**
 * Takes the limit as ready text, and the name of the field to lower, as both go into the message
 * unchanged.
 */
export const exceedReimbursementAmountLimitAlert = (limit: string, field: string) => ({
  title: "Request amount limit",
  message: `Reimbursement requests cannot exceed ${limit}. Adjust your ${field} and resubmit your request.`,
});
