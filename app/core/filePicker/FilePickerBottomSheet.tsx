import { Fragment, useRef } from "react";
import { StyleSheet } from "react-native";
import { Button } from "~/lumbrel/src/vessra/buttons/Button";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { Divider } from "~/lumbrel/src/vessra/misc/Divider";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { platformVariant } from "~/platform/device";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { type FilePickerSheetParams, FilePickerType } from "./FilePicker";
import { requestCameraPermission } from "./requestCameraPermission";

type Row = [label: string, choice: FilePickerType];

function rowsFor({ isOnlyImage, isOCRFlow }: Pick<FilePickerSheetParams, "isOnlyImage" | "isOCRFlow">): Row[] {
  const camera: Row = ["Take photo...", isOCRFlow ? FilePickerType.DOC_SCANNER : FilePickerType.CAMERA];
  if (platformVariant() === "android") return [camera, ["Choose from Files...", FilePickerType.FILES]];
  const library: Row = ["Choose from Photo Library...", FilePickerType.IMAGE];
  return isOnlyImage
    ? [camera, ["Choose from library...", FilePickerType.IMAGE], library]
    : [camera, library, ["Choose from Files...", FilePickerType.DOCUMENT]];
}

/** Asks where a file shall come from. The source opens over the screen that asked, once the sheet is gone. */
export function FilePickerBottomSheet({ isOnlyImage, isOCRFlow, onChange, onCancel }: FilePickerSheetParams) {
  const sheet = useRef<OverlayHandle>(null);
  const isAnswered = useRef(false);
  const { goBack } = useCoreNavigation();

  async function answer(act: () => void) {
    if (isAnswered.current) return;
    isAnswered.current = true;
    await sheet.current?.dismiss();
    act();
  }

  async function choose(choice: FilePickerType) {
    const isAllowed = choice !== FilePickerType.CAMERA || (await requestCameraPermission());
    if (isAllowed) onChange(choice);
    else onCancel?.();
  }

  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <SubPageHeader
        title="Select file"
        ignoreNotchPadding
        LeftComponent={<NavigationButton.Cancel onPress={() => answer(() => onCancel?.())} />}
      />
      {rowsFor({ isOnlyImage, isOCRFlow }).map(([label, choice], index) => (
        <Fragment key={label}>
          {index > 0 && <Divider />}
          <Button onPress={() => answer(() => void choose(choice))} style={styles.row}>
            <Text.FieldValueStandard>{label}</Text.FieldValueStandard>
          </Button>
        </Fragment>
      ))}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 56, paddingHorizontal: 24, justifyContent: "center" },
});
