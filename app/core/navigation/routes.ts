import { CorvenaAlertDialog } from "../alertDialog/CorvenaAlertDialog";
import { featureScreens } from "./screens";

/** The dialogs and sheets that every feature opens. */
export const CoreOverlays = featureScreens("core", {
  CorvenaAlertDialog: { Component: CorvenaAlertDialog },
  FilePickerBottomSheet: () => import("../filePicker/FilePickerBottomSheet").then((file) => file.FilePickerBottomSheet),
});
