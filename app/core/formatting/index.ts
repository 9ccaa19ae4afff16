/** Numbers, texts and addresses as people read them. */

export { isAccountNumber, validateRoutingNumber, withoutSeparators } from "./accountNumbers";
export {
  formatBankAccount,
  formatBankAccountAsterisks,
  formatBankAccountDots,
  getBankAccountInfo,
  getBankAccountInfoAsterisks,
  getRoutingNumber,
  ModalType,
} from "./bankAccount";
export { daySections } from "./daySections";
export { nameWithin, textWithin } from "./nameWithin";
export { displayPhoneNumber, formatPhoneNumber, getRawNumber, validatePhoneNumber } from "./phoneNumber";
export { timeText } from "./timeText";
export { getOrdinalNumber, hexToRGBA, inWords, isDefined, largestAmount, validateEmail } from "./values";
export { buildFinalEncodedUrl, getFileNameFromUrl, getUrlPath } from "./webAddress";
