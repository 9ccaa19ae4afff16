import { CorvenaAlertDialog } from "../alertDialog/CorvenaAlertDialog";
import { ErrorForcedUpdate } from "../errorViews/ErrorForcedUpdate";
import { featureScreens } from "./screens";

/** The screens that every feature opens. An app that is too old may find no code of its own to load any more. */
export const CoreScreens = featureScreens("core", { ErrorForcedUpdate: { Component: ErrorForcedUpdate } });

/** The dialogs and sheets that every feature opens. */
export const CoreOverlays = featureScreens("core", {
  CorvenaAlertDialog: { Component: CorvenaAlertDialog },
  FilePickerBottomSheet: () => import("../filePicker/FilePickerBottomSheet").then((file) => file.FilePickerBottomSheet),
});
