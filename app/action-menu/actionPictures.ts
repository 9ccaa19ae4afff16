// They come with the code: whoever opens the menu without a connection would see empty tiles.

import payment from "~/lumbrel/src/vessra/resources/images/close_up_hand_virtual_card.svg?inline";
import newPerson from "~/lumbrel/src/vessra/resources/images/gift_2.svg?inline";
import sendFunds from "~/lumbrel/src/vessra/resources/images/instant_money_2.svg?inline";
import newBudget from "~/lumbrel/src/vessra/resources/images/money_jar_full.svg?inline";
import reimbursement from "~/lumbrel/src/vessra/resources/images/money_wallet_1.svg?inline";
import rewards from "~/lumbrel/src/vessra/resources/images/trophy_2.svg?inline";
import newCard from "~/lumbrel/src/vessra/resources/images/virtual_card_1.svg?inline";
import requestFunds from "~/lumbrel/src/vessra/resources/images/virtual_card_3.svg?inline";

/** What stands above the words of each action, in place of a file of its own. */
export const actionPictures = {
  newCard: { uri: newCard },
  sendFunds: { uri: sendFunds },
  requestFunds: { uri: requestFunds },
  reimbursement: { uri: reimbursement },
  payment: { uri: payment },
  rewards: { uri: rewards },
  newPerson: { uri: newPerson },
  newBudget: { uri: newBudget },
};
