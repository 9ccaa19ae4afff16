/** What screens of every kind are made of. Whole screens are opened by their routes instead. */

export { ErrorRow } from "../errorViews/ErrorRow";
export { ActionDialog } from "./ActionDialog";
export { ApproveDenyButton } from "./ApproveDenyButton";
export { AutoRetireField } from "./auto-retire/AutoRetireField";
export { BottomSlideSheet, type BottomSlideSheetHandle } from "./bottom-slide-sheet/BottomSlideSheet";
export { ConfirmSheet } from "./ConfirmSheet";
export { CorvenaTab, CorvenaTabView } from "./CorvenaTabView";
export { DocumentViewer } from "./document-viewer/DocumentViewer";
export { CountOfDocuments } from "./documents/CountOfDocuments";
export { Document } from "./documents/Document";
export type { DocumentItem } from "./documents/DocumentItem";
export { DocumentList, DocumentListVariant } from "./documents/DocumentList";
export { UploadProgressIndicator } from "./documents/UploadProgressIndicator";
export { FormScreen } from "./FormScreen";
export { HighlightedText } from "./HighlightedText";
export { HistoryCell, NewHistoryCell } from "./HistoryCell";
export { LoadingHOC } from "./LoadingHOC";
export { MoreSpacer } from "./MoreSpacer";
export { Panel } from "./Panel";
export { PlacesMap } from "./PlacesMap";
export { ShimmerPlaceHolder } from "./ShimmerPlaceHolder";
export { TabBar } from "./TabBar";
export { UnsavedChoices } from "./UnsavedChoices";
export { WebPage } from "./WebPage";
