import { amber, black, blue, green, grey, indigo, orange, red, rose, white } from "./ramps";
import type { Shade } from "./shades";

type Pair = readonly [light: string, dark: string];

/** The colours by role. Each has an `inverted` twin that holds its light value in the dark theme and its dark value in the light one. */
const swappedRoles = {
  basicStrong: [black, white],
  basic: [grey[900], grey[200]],
  basicSoft: [grey[700], grey[400]],
  neutralStrong: [grey[800], grey[300]],
  neutral: [grey[700], grey[400]],
  neutralSubNeutral: [grey[600], grey[500]],
  neutralSoft: [grey[200], grey[860]],
  inactive: [grey[300], grey[800]],
  alternateBackground: [grey[50], black],
  background: [white, grey[900]],
  actionStrong: [indigo[800], indigo[400]],
  action: [indigo[600], indigo[500]],
  actionSoft: [indigo[200], grey[700]], // what can't be pressed now, which in the dark indigo looks ready to be
  actionHover: [indigo[100], indigo[800]],
  actionSelected: [indigo[600], indigo[500]],
  successStrong: [green[700], green[300]],
  success: [green[600], green[400]],
  successSoft: [green[200], green[600]],
  successHover: [green[50], green[800]],
  successSelected: [green[100], green[700]],
  warningStrong: [amber[700], amber[100]],
  warning: [amber[200], amber[200]],
  warningSoft: [amber[50], amber[700]],
  dangerStrong: [red[800], red[300]],
  danger: [red[600], red[500]],
  dangerSoft: [red[200], rose[500]],
  accentStrong: [orange[200], orange[300]],
  accent: [orange[100], orange[400]],
  accentSoft: [orange[50], orange[500]],
  alternateActionStrong: [blue[800], blue[200]],
  alternateAction: [blue[500], blue[500]],
  alternateActionSoft: [blue[200], blue[800]],
} satisfies Record<string, Pair>;

function inverted<Role extends string>(roles: Record<Role, Pair>) {
  const entries = Object.entries<Pair>(roles).map(([role, [light, dark]]) => [
    `inverted${role.charAt(0).toUpperCase()}${role.slice(1)}`,
    [dark, light],
  ]);
  return Object.fromEntries(entries) as Record<`inverted${Capitalize<Role>}`, Pair>;
}

export const roles = {
  ...swappedRoles,
  webOverlay: "#1b1c2366",
  transparent: "#00000000",
  ...inverted(swappedRoles),
} satisfies Record<string, Shade>;
