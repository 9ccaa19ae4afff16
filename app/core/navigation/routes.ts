/*
 * Lists the screens that features share, in four groups, and adds their names and parameters to
 * the types that openScreen checks against. Most entries hold a function that imports the screen's
 * file, so its code comes when the screen is opened or while the phone is idle. Two are given as
 * finished components, which come along with this file and need no download of their own. The key
 * of an entry is the route's name, by which others open it.
 */
import { CorvenaAlertDialog } from "../alertDialog/CorvenaAlertDialog";
import { ErrorForcedUpdate } from "../errorViews/ErrorForcedUpdate";
import { featureScreens, type ScreensOf } from "./screens";

/** The screens that every feature opens. An app that is too old may find no code of its own to load any more. */
export const CoreScreens = featureScreens("core", {
  ErrorForcedUpdate: { Component: ErrorForcedUpdate },
  // The loader has to resolve to the component itself, not to its module, hence the step that
  // picks one export.
  AddressAutocomplete: () =>
    import("../addresses/AddressAutocompleteScreen").then((file) => file.AddressAutocompleteScreen),
  StateRegionSelector: () => import("../addresses/StateRegionSelector").then((file) => file.StateRegionSelector),
  ShippingAddressForm: () => import("../addresses/ShippingAddressForm").then((file) => file.ShippingAddressForm),
  CalendarPicker: () => import("../components/CalendarPickerScreen").then((file) => file.CalendarPickerScreen),
});

/** What several features filter by. A flow of filters that is a stack of its own lists them too. */
export const SharedFilterScreens = featureScreens("spend-insights", {
  // The route's name needn't match the component's: this one draws BudgetOrGroupFilterSelector.
  // Whoever opens it goes by the key, so a renamed component changes nothing for them.
  BudgetFilterSelector: () =>
    import("../filters/BudgetOrGroupFilterSelector").then((file) => file.BudgetOrGroupFilterSelector),
  InsightsCardsSelector: () => import("../filters/InsightsCardsSelector").then((file) => file.InsightsCardsSelector),
  InsightsUsersSelector: () => import("../filters/InsightsUsersSelector").then((file) => file.InsightsUsersSelector),
  InsightsMerchantsSelector: () =>
    import("../filters/InsightsMerchantsSelector").then((file) => file.InsightsMerchantsSelector),
  InsightsCustomCategorySelector: () =>
    import("../filters/InsightsCustomCategorySelector").then((file) => file.InsightsCustomCategorySelector),
  InsightsCustomCategoryItemsSelector: () =>
    import("../filters/InsightsCustomCategoryItemsSelector").then((file) => file.InsightsCustomCategoryItemsSelector),
});

/**
 * Three routes take their sheet from this one module. It stays whole here, so that each can pick
 * its own export, and once it has been loaded the others need no further download.
 */
const infoSheets = () => import("../components/TransactionInfoSheets");
/**
 * This file exports one object that holds the sheets, so a route picks its member, such as
 * AddressRequest, in a second step.
 */
const confirmationSheets = () => import("../components/ConfirmationSheets").then((file) => file.ConfirmationSheets);

/**
 * A bare function is short for an entry that has nothing but a loader. The object form is for
 * those that also need settings, such as getId or isRare.
 */
export const CoreModals = featureScreens("core", {
  CustomTagSelector: {
    load: () => import("../tags/CustomTagSelector").then((file) => file.CustomTagSelector),
    // The id tells apart two openings of the same route: another tag gets a screen of its own,
    // while the same one is returned to. Both parts count, and the space keeps them apart: 1 and
    // 23 give "1 23", 12 and 3 give "12 3", where both would be "123" without it.
    getId: ({ tagId, tagTypeId }) => `${tagId} ${tagTypeId}`,
  },
  PeopleTagSelector: {
    load: () => import("../tags/PeopleTagSelector").then((file) => file.PeopleTagSelector),
    getId: ({ transactionTagId }) => transactionTagId,
  },
  selectPeople: () => import("../people/SelectPeople").then((file) => file.SelectPeople),
  TagNoteInput: () => import("../tags/TagNoteInput").then((file) => file.TagNoteInput),
  AutoRetire: () => import("../components/auto-retire/AutoRetirePicker").then((file) => file.AutoRetirePicker),
  DocumentViewer: () => import("../components/document-viewer/DocumentViewer").then((file) => file.DocumentViewer),
  VeylGateway: {
    // Being rare, it is left out of the code that is loaded ahead, so its first opening has to
    // wait for the file.
    load: () => import("../../developerGateway/VeylGateway").then((file) => file.VeylGateway),
    isRare: true,
  },
  ObjectEditor: {
    load: () => import("../../developerGateway/ObjectEditor").then((file) => file.ObjectEditor),
    isRare: true,
  },
});

/** The dialogs and sheets that every feature opens. */
export const CoreOverlays = featureScreens("core", {
  EligibleReviewersBottomSheet: () =>
    import("../approvals/EligibleReviewersBottomSheet").then((file) => file.EligibleReviewersBottomSheet),
  recentTagsBottomSheet: () => import("../tags/RecentTagsBottomSheet").then((file) => file.RecentTagsBottomSheet),
  AppInfoBottomSheet: () => import("../components/AppInfoBottomSheet").then((file) => file.AppInfoBottomSheet),
  ButtonBottomSheet: () => import("../components/ButtonBottomSheet").then((file) => file.ButtonBottomSheet),
  VerifyAddressPopsheet: () => import("../addresses/VerifyAddressPopsheet").then((file) => file.VerifyAddressPopsheet),
  userRestrictedPermissionsBottomSheet: () =>
    import("../restrictions/UserRestrictedPermissionsBottomSheet").then(
      (file) => file.UserRestrictedPermissionsBottomSheet,
    ),
  userRestrictedPermissionsDialog: () =>
    import("../restrictions/UserRestrictedPermissionsDialog").then((file) => file.UserRestrictedPermissionsDialog),
  CorvenaAlertDialog: { Component: CorvenaAlertDialog },
  FilePickerBottomSheet: () => import("../filePicker/FilePickerBottomSheet").then((file) => file.FilePickerBottomSheet),
  AddressRequestConfirmationSheet: () => confirmationSheets().then((sheets) => sheets.AddressRequest),
  PendingInfoBottomSheet: () => infoSheets().then((file) => file.PendingInfoBottomSheet),
  DisputedInfoBottomSheet: () => infoSheets().then((file) => file.DisputedInfoBottomSheet),
  DisputeUpdatedInfoSheet: () => infoSheets().then((file) => file.DisputeUpdatedInfoSheet),
  // No screen of the app opens these yet: they wait for a backend that knows more.
  ShippingCountrySelector: () =>
    import("../addresses/ShippingCountrySelector").then((file) => file.ShippingCountrySelector),
  FilePickerDialog: () => import("../filePicker/FilePickerDialog").then((file) => file.FilePickerDialog),
  // It shares its file with AddressRequestConfirmationSheet, so whichever is loaded first brings
  // the code of both.
  CardRequestConfirmationSheet: () => confirmationSheets().then((sheets) => sheets.CardRequest),
});

/**
 * Merges these lists into the one Screens interface, for the type checker only; nothing of it
 * runs. A new list in this file has to be named here too, or openScreen won't accept its routes.
 * Two lists that give the same name different parameters don't compile.
 */
declare module "~/app/core/navigation" {
  interface Screens
    extends ScreensOf<typeof CoreScreens>,
      ScreensOf<typeof SharedFilterScreens>,
      ScreensOf<typeof CoreModals>,
      ScreensOf<typeof CoreOverlays> {}
}
