/** "1 transaction", "2 transactions" */
export const countOf = ({ length }: readonly unknown[]) => `${length} transaction${length === 1 ? "" : "s"}`;
