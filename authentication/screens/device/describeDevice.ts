import { manufacturer, model, platformVariant } from "~/platform/device";

/** The phone as its owner knows it, such as "(Google Pixel 8) ", or nothing when the phone doesn't tell. */
export async function describeDevice(): Promise<string> {
  const name = await model().catch(() => undefined);
  if (!name) return "";
  const maker = platformVariant() === "ios" ? "unknown" : manufacturer();
  return maker === "unknown" || name.startsWith(maker) ? `(${name}) ` : `(${maker} ${name}) `;
}
