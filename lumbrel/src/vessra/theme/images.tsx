/*
 * Holds the pictures for empty states as ready elements, one set for each theme, under names that
 * say where they are shown. The light set uses plain pictures. The dark set starts from it and
 * replaces some entries, mostly by the same picture on a dark ground, so an entry missing there
 * falls back to the light one. The elements are created once, when the module loads, and shared by
 * all places that show them.
 */
import { Picture, PictureAmid, PictureOn } from "../resources/images/Picture";

/**
 * Replaces the size a picture has by itself: `laptop_09` goes from 240 by 290 to a box of 250 by
 * 250, in which it keeps its proportions. `reimbursements` does without it and shows its hand at
 * 290 by 210.
 */
const middle = { width: 250, height: 250 };

/** What empty lists and empty or failed screens show. */
export const defaultImagesThemeLight = {
  zeroState: {
    budget: <Picture name="penny_stack" />,
    budgetHistory: <Picture name="zero_alert" />,
    budgetAdmin: <Picture name="money_safe_3" />,
    budgetGroup: <Picture name="zero_budget_group" />,
    filters: <Picture name="binoculars" />,
    virtualCards: <Picture name="zero_virtual_cards" />,
    alerts: <Picture name="laptop_09" {...middle} />,
    automationRules: <Picture name="zero_search_add" />,
    transactions: <Picture name="close_up_hand_06" {...middle} />,
    transactionsAdmin: <Picture name="close_up_hand_06" {...middle} />,
    search: <Picture name="office_files_1" {...middle} />,
    searchAdd: <Picture name="zero_search_add" />,
    error: <Picture name="earth_2" {...middle} />,
    update: <Picture name="zero_alert" />,
    requestSent: <Picture name="holding_card_01" {...middle} />,
    requestReceived: <Picture name="phone_03" {...middle} />,
    reimbursements: <Picture name="close_up_hand_06" />,
    statementAdjustments: <Picture name="zero_statement_adj" />,
    statementFees: <Picture name="zero_statement_fees" />,
    statementPayments: <Picture name="zero_statement_payments" />,
    statements: <Picture name="zero_transaction" />,
    statementTransactions: <Picture name="zero_card" />,
    document: <Picture name="zero_search_add" />,
    noPhysicalCard: <Picture name="toy_robot" />,
    bankAccounts: <Picture name="bank_gold" width={132} height={128} marginTop={100} />,
    insights: <Picture name="office_files_1" {...middle} />,
    todo: <Picture name="cheers" {...middle} />,
    noCard: <Picture name="close_up_hand_03_cropped" width={151} height={150} />,
    noBudgets: <Picture name="decline_hand_card" width={150} height={140} />,
  },
};

/**
 * Spreading is shallow, so `zeroState` needs a spread of its own. Without it the dark theme would
 * lose the entries that aren't repeated here, such as `budget`. Null for `filters` means no
 * picture at all. The ground alone gives a `PictureOn` its size, so the upper picture should fit
 * inside: in `alerts`, `laptop_09` reaches from 55 to 295 across and from 30 to 320 down, on a
 * ground of 350.
 */
export const defaultImagesThemeDark = {
  ...defaultImagesThemeLight,
  zeroState: {
    ...defaultImagesThemeLight.zeroState,
    filters: null,
    alerts: <PictureOn ground="dark_mode_casing_1" side={350} name="laptop_09" left={55} top={30} />,
    budgetAdmin: <PictureAmid ground="dark_mode_casing_1" name="money_safe_3" />,
    insights: (
      <PictureOn
        ground="dark_mode_casing_2"
        side={300}
        name="office_files_1"
        width={200}
        height={200}
        left={30}
        top={50}
      />
    ),
    search: <PictureOn ground="dark_mode_casing_2" side={350} name="office_files_1" left={30} top={60} />,
    noBudgets: (
      <PictureOn
        ground="dark_mode_casing_1"
        side={190}
        name="decline_hand_card"
        width={150}
        height={140}
        left={20}
        top={10}
      />
    ),
    todo: <PictureOn ground="dark_mode_casing_2" side={350} name="cheers" left={30} top={50} />,
    transactions: <PictureOn ground="dark_mode_casing_1" side={350} name="close_up_hand_06" left={30} top={70} />,
    requestSent: <PictureOn ground="dark_mode_casing_2" side={350} name="holding_card_01" left={30} top={60} />,
    requestReceived: <PictureOn ground="dark_mode_casing_2" side={350} name="phone_03" left={30} top={60} />,
    reimbursements: <PictureOn ground="dark_mode_casing_1" side={350} name="close_up_hand_06" left={20} top={70} />,
  },
};
