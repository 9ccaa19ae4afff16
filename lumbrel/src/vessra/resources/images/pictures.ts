const files = import.meta.glob<string>("./*.svg", { eager: true, query: "?no-inline", import: "default" });

/** How large a picture is shown where nothing else is said, in points. */
const sizes = {
  bank_gold: [200, 200],
  binoculars: [200, 200],
  cheers: [290, 250],
  close_up_hand_03_cropped: [200, 200],
  close_up_hand_06: [290, 210],
  dark_mode_casing_1: [350, 350],
  dark_mode_casing_2: [350, 350],
  earth_2: [250, 250],
  holding_card_01: [290, 230],
  laptop_09: [240, 290],
  money_safe_3: [200, 200],
  office_files_1: [290, 230],
  penny_stack: [200, 200],
  phone_03: [290, 230],
  splotch_white: [300, 300],
  toy_robot: [200, 200],
  zero_alert: [200, 200],
  zero_budget_admin: [200, 200],
  zero_budget_group: [200, 200],
  zero_card: [200, 200],
  zero_search_add: [200, 200],
  zero_statement_adj: [200, 200],
  zero_statement_fees: [200, 200],
  zero_statement_payments: [200, 200],
  zero_transaction: [200, 200],
  zero_virtual_cards: [200, 200],
} satisfies Record<string, [width: number, height: number]>;

export type PictureName = keyof typeof sizes;

/** A picture as the source of an `Image`. Its file is loaded when it is first shown. */
export function picture(name: PictureName) {
  const [width, height] = sizes[name];
  return { uri: files[`./${name}.svg`], width, height };
}
