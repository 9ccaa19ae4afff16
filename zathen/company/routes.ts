/*
 * Joins the routes of the company's parts into one list for each of three kinds, and a part counts
 * for a kind only if it is named in that kind's line.
 */
import * as account from "./account/routes";
import * as information from "./information/routes";
import * as payments from "./payments/routes";
import * as portal from "./portal/routes";
import * as settings from "./settings/routes";
import * as statements from "./statements/routes";
import * as switcher from "./switcher/routes";

export const tabScreens = [account, payments, statements, settings, information].flatMap((part) => part.tabScreens);
export const modals = [...portal.modals, ...settings.modals];
export const overlays = [account, payments, portal, settings, information, switcher].flatMap((part) => part.overlays);
