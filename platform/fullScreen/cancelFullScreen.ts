import { reports } from "../reports";

const cancels = reports<void>();

export const onCancelFullScreen = cancels.listen;

/** Ends the camera or the crop screen, as its "Cancel" does: they lie above all of the app, also above its lock. */
export const cancelFullScreen = (): void => cancels.tell();
