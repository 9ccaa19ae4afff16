import { openScreen } from "~/app/core/navigation";

/** For lists of purchases, whose rows need a function that stays the same. */
export const openDetails = (transactionId: string) => openScreen("transactionDetails", { transactionId });
