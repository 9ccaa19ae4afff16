/*
 * Merges the route lists of the feature folders into one export each for tab screens, modals and
 * overlays.
 */
import { bankModals, bankOverlays } from "./bank/routes";
import { detailModals, detailOverlays } from "./details/routes";
import { formModals, formOverlays } from "./form/routes";
import { listScreens } from "./lists/routes";

export const tabScreens = listScreens;

export const modals = [...detailModals, ...formModals, ...bankModals];

export const overlays = [...formOverlays, ...detailOverlays, ...bankOverlays];
