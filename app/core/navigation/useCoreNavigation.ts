import { useNavigation } from "@react-navigation/native";
import { useMemo } from "react";
import type { StackNavigation } from "~/platform/stackNavigator";
import type { ObjectEditorProps } from "../../developerGateway/ObjectEditor";
import type { CorvenaAlertParams } from "../alertDialog/CorvenaAlert";
import type { CalendarPickerParams } from "../components/CalendarPickerScreen";
import type { DocumentViewerProps } from "../components/document-viewer/DocumentViewer";
import type { ErrorForcedUpdateProps } from "../errorViews/ErrorForcedUpdate";
import { type CoreExternalNavigation, useCoreBoundary } from "./coreBoundary";
import { openerOf } from "./openerOf";
import { useLeaveScreen } from "./useLeaveScreen";

/** All ways to the app's common screens, and to those of the features that common parts open. */
function coreNavigation(navigation: StackNavigation, goBack: () => void, externalNav: CoreExternalNavigation) {
  const to = openerOf(navigation);
  return {
    ...externalNav,
    canGoBack: () => navigation.getState().index > 0,
    goBack,
    popToTop: () => navigation.popToTop(),
    navToErrorForcedUpdate: to<ErrorForcedUpdateProps>("ErrorForcedUpdate"),
    navToAutoRetirePicker: (params: object) => to("AutoRetire")({ screen: "AutoRetirePicker", params }),
    navToCalendarPicker: to<CalendarPickerParams>("CalendarPicker"),
    navToVeylGateway: to("VeylGateway"),
    navToButtonBottomSheet: to<{
      actions: { label: string; onPress(): void; isDestructive?: boolean }[];
      cancelText?: string;
    }>("ButtonBottomSheet"),
    navToCorvenaAlert: to<CorvenaAlertParams>("CorvenaAlertDialog"),
    navToCustomTagSelector: to("CustomTagSelector"),
    navToDocumentViewer: to<DocumentViewerProps>("DocumentViewer"),
    navToAppInfoBottomSheet: to("AppInfoBottomSheet"),
    navToShippingAddressForm: to("ShippingAddressForm"),
    navToVerifyAddress: to("VerifyAddressPopsheet"),
    navToAddressAutocomplete: to("AddressAutocomplete"),
    navToStateRegionSelector: to<{ initialRegion: string; country?: string; onChange(region: string): void }>(
      "StateRegionSelector",
    ),
    navToObjectEditor: to<ObjectEditorProps>("ObjectEditor"),
    navToTagNoteInput: to("TagNoteInput"),
    navToPeopleTagSelector: to("PeopleTagSelector"),
    navToPendingInfoBottomSheet: (params: object = {}) => to("PendingInfoBottomSheet")(params),
    navToBillableSelect: to("BillableSelect"),
    navToDisputeUpdatedInfoSheet: to("DisputeUpdatedInfoSheet"),
    navToDisputedInfoBottomSheet: to("DisputedInfoBottomSheet"),
    navToUserRestrictedPermissionsBottomSheet: () => to("userRestrictedPermissionsBottomSheet")({}),
    navToRecentTagsBottomSheet: to<{ setNote(note: string): void }>("recentTagsBottomSheet"),
  };
}

type CoreNavigation = ReturnType<typeof coreNavigation>;

export function useCoreNavigation(): CoreNavigation {
  const navigation = useNavigation<StackNavigation>();
  const goBack = useLeaveScreen();
  const { externalNav } = useCoreBoundary();
  return useMemo(() => coreNavigation(navigation, goBack, externalNav), [navigation, goBack, externalNav]);
}
