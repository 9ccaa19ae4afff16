/** What the log says of a payment. The company's id follows each text; monitoring finds them by their words. */
export type PaymentLogs = {
  bankPaid: string;
  /**
   * Has a text of its own, so that a reached limit can be told from the other failures in the log.
   */
  overLimit: string;
  bankFailed: string;
  depositPaid: string;
  depositFailed: string;
};

/**
 * For paying a single line. Each text ends in a space because the id comes right after it. Keep
 * the wording letter for letter, spelling and uneven beginnings included, unless the monitoring
 * changes with it.
 */
export const singleProgramLogs: PaymentLogs = {
  bankPaid: "Successful Single Payment Portal: User successfuly submitted a bank payment ",
  overLimit: "Limit Exceeded Single Payment Portal: User reached limit ",
  bankFailed: "Failed Single Payment Portal: User failed to submit a bank payment ",
  depositPaid:
    "Company - Payment portal: Successful Single Payment Portal: User successfuly submitted a payment with secured funds ",
  depositFailed:
    "Company - Payment portal: Failed Single Payment Portal: User failed to submit a secured funds payment ",
};

/**
 * For paying off the balance. The words "Pay Off Balance" stand in all five texts and in none of
 * the others, which lets a search tell the two flows apart.
 */
export const payOffLogs: PaymentLogs = {
  bankPaid: "Company - Payment portal: Successful Pay Off Balance: User successfuly submitted a bank payment ",
  overLimit: "Company - Payment portal: Limit Exceeded Pay Off Balance: User reached limit ",
  bankFailed: "Company - Payment portal: Failed Pay Off Balance: User failed to submit a bank payment ",
  depositPaid: "Company - Payment portal: Pay Off Balance: User successfuly submitted a payment with secured funds ",
  depositFailed: "Company - Payment portal: Failed Pay Off Balance: User failed to submit a secured funds payment ",
};
