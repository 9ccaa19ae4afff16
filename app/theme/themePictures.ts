const files = import.meta.glob<string>("./images/*/*.svg", { eager: true, query: "?no-inline", import: "default" });

/** The app's own pictures, beside those of the design system, with their sizes in points. */
const sizes = {
  "fraud/close_up_hand_04": [200, 200],
  "fraud/spot_chat_support": [200, 200],
  "fraud/spot_device_payment": [200, 200],
  "fraud/spot_search_visibility": [200, 200],
  "fraud/spot_spend_card": [200, 200],
  "fraud/spot_training_lift_weights": [200, 200],
  "login/login_brand_fall_dark": [390, 844],
  "login/login_brand_fall_light": [390, 844],
  "login/smoke_edge_bottom": [390, 120],
  "login/smoke_edge_bottom_dark": [390, 120],
} satisfies Record<string, [width: number, height: number]>;

/** A picture as the source of an `Image`. Its file is loaded when it is first shown. */
export function themePicture(name: keyof typeof sizes) {
  const [width, height] = sizes[name];
  return { uri: files[`./images/${name}.svg`], width, height };
}
