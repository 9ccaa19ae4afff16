/*
 * Holds the brand's wording for features that know no brand themselves. configureZathen hands the
 * whole object to the registry, from which screens read it as customText, for instance the app
 * name in the menu's reimbursement entry. Most entries are plain strings; those that depend on a
 * value, such as a sender or an interval, are functions that build the sentence when called.
 */
import { inWords } from "../core/formatting/values";
import type { PeriodInterval } from "../core/schemaEnums";
import type { customText } from "./registries";

/**
 * NONE is a real interval in the schema but means no repetition, so it is treated like a missing
 * one and never reaches inWords.
 */
const describe = (interval?: PeriodInterval) => (interval && interval !== "NONE" ? inWords(interval) : "");

/**
 * The annotation makes the compiler refuse a text that is missing or has the wrong shape. Only the
 * type is imported, so this module doesn't load the registry.
 */
export const brandTexts: typeof customText = {
  recentActivity: "*May not reflect payments made within the last 24 hours.",
  appName: "Tesmer",
  appNameVerbose: "Tesmer Quillora",
  cardProgramName: "Tesmer Corvena Corporate Card",
  companyInfoTab: "Settings",
  alternativeCompanyWebsite: "",
  alternativeCompanyLink: "",
  actionCenter: { nudgeTransactionTitle: (sender) => `\u203c\ufe0f ${sender} sent you a message.` },
  card: {
    cardDetails: { notchLabel: "Vendor Card" },
    cardCreateEdit: {
      noLimitWarning: "This card has full funds access and can spend any available budget funds.",
      limitTitle: () => "Limit this month",
      limitLabel: () => "Set specific limit",
      ongoingLimitTitle: () => "Limit for future",
      // MONTHLY gives "Repeat limit monthly". For NONE or undefined the label ends with the space
      // after "limit".
      ongoingLimitLabel: (interval) => `Repeat limit ${describe(interval)}`,
      cardExpiresTitle: "Card expires",
      cardExpiresExtraMsg: () => "",
      cardholderCaption: "Choose who should see and manage this card number.",
    },
  },
  core: {
    mfa: {
      resetWarning:
        "Resetting your multi-factor authentication will require you to set it up again next time you log in.",
    },
    reimbursementsList: {
      zeroStateSubTextForUser: "Whether it's an out-of-pocket business expense or mileage, we have you covered.",
      zeroStateSubTextForOtherUser:
        "Whether it's for an out-of-pocket business expense or mileage, we have your people covered.",
    },
  },
  people: {
    userRoleDescriptions: {
      ADMIN: "Admins can edit all budgets, people, cards, and transactions.",
      BOOKKEEPER: "Bookkeepers can edit all transactions and spend from any budget they belong to.",
      MEMBER: "Members can be added to budgets and sent funds to spend on physical or virtual cards.",
      AUDITOR: "Auditors can view all account activity and spend from any budget they belong to.",
    },
  },
  login: { resetPasswordButtonText: "Trouble logging in?" },
  reimbursements: {
    insufficientFunds: "Insufficient funds. Please select another budget or request funds for this budget.",
    reimbursementTypeDialog: {
      // The name comes from the caller, not from appName above.
      outOfPocketSubTitle: (appName) => `For purchases made outside of ${appName}.`,
      mileageSubTitle: "Get reimbursed based on how far you drove.",
      fromMapsSubTitle: "Use Google maps to auto-fill your route.",
      manualAddSubTitle: "Upload your route info to get reimbursed.",
    },
  },
  transactions: {
    transactionDefaultsHeaderDescription:
      "Setting up transaction defaults will help you complete your transactions a lot faster.",
  },
};
