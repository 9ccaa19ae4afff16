/*
 * Draws the "Select file" sheet and passes on a single answer from it. `rowsFor` derives the rows
 * from the platform and the parameters. A press on a row or on "Cancel" goes through `answer`,
 * which dismisses the sheet first and then calls `onChange` or `onCancel`; a sheet that is closed
 * in another way calls neither.
 */
import { Fragment, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { PressableHighlight } from "~/lumbrel/src/interaction/PressableHighlight";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";
import { platformVariant } from "~/platform/device";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { type FilePickerSheetParams, FilePickerType } from "./FilePicker";

type Row = [label: string, choice: FilePickerType];

/**
 * Android gets the same two labels whatever `isOnlyImage` says, so `FILES` can be chosen with
 * images only, and `FilePicker` then opens the photo picker for it. Elsewhere, with images only,
 * both library rows carry `IMAGE` and differ in nothing but their labels. Labels must be unique
 * within a list, as they are the React keys of the rows.
 */
function rowsFor({ isOnlyImage, isOCRFlow }: FilePickerSheetParams): Row[] {
  const camera: Row = ["Take photo...", isOCRFlow ? FilePickerType.DOC_SCANNER : FilePickerType.CAMERA];
  if (platformVariant() === "android") return [camera, ["Choose from Files...", FilePickerType.FILES]];
  const library: Row = ["Choose from Photo Library...", FilePickerType.IMAGE];
  return isOnlyImage
    ? [camera, ["Choose from library...", FilePickerType.IMAGE], library]
    : [camera, library, ["Choose from Files...", FilePickerType.DOCUMENT]];
}

/** Asks where a file shall come from, and leaves it to the caller to get it from there. */
export function FilePickerDialog(params: FilePickerSheetParams) {
  const sheet = useRef<OverlayHandle>(null);
  // A ref and not state, because a second press can come before the next render and must see the
  // change at once.
  const isAnswered = useRef(false);
  const { goBack } = useCoreNavigation();
  const { colors } = useTheme();

  /** The answer may open another screen, which would otherwise lie under the sheet. */
  async function answer(act: () => void) {
    if (isAnswered.current) return;
    // Set before the wait: otherwise two quick presses would both pass the check while the sheet
    // is closing, and the caller would be answered twice. It isn't set back, so a mounted sheet
    // answers once.
    isAnswered.current = true;
    await sheet.current?.dismiss();
    act();
  }

  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <SubPageHeader
        title="Select file"
        ignoreNotchPadding
        LeftComponent={<NavigationButton.Cancel onPress={() => answer(() => params.onCancel?.())} />}
      />
      {rowsFor(params).map(([label, choice], index) => (
        <Fragment key={label}>
          {index > 0 && <Divider />}
          <PressableHighlight onPress={() => answer(() => params.onChange(choice))} style={styles.row}>
            <StyledText.BodyMedium color={colors.interactiveForegroundActionNormal}>{label}</StyledText.BodyMedium>
          </PressableHighlight>
        </Fragment>
      ))}
      <View style={styles.end} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  end: { height: 16 },
  row: { alignItems: "center", paddingHorizontal: 24, paddingVertical: 16 },
});
