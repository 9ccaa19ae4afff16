/*
 * Shows the confirmation dialog in three degrees of completeness, once for each platform.
 * `Dialogs` sets the variant and holds the status line; each `Opener` owns one dialog and opens it
 * through its ref. An answer travels back through `tell`, or through a callback given in its
 * place, and replaces the status text.
 */
import { type ComponentProps, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { DeleteIcon } from "../../../foundation/icon/icons/DeleteIcon";
import { HomeIcon } from "../../../foundation/icon/icons/HomeIcon";
import { SaveIcon } from "../../../foundation/icon/icons/SaveIcon";
import { CommonButton } from "../../common-button/CommonButton";
import { StyledText } from "../../styled-text/StyledText";
import { ConfirmationDialog, type ConfirmationDialogHandle } from "../ConfirmationDialog";

export default { title: "Orvane/patterns/ConfirmationDialog" };

/**
 * The dialog's props are partial because `Opener` fills in the required ones.
 */
type OpenerProps = Partial<ComponentProps<typeof ConfirmationDialog>> & { label: string; tell(status: string): void };

/**
 * `label` and `tell` are taken out, and the rest is spread after the defaults, so a story can
 * replace any of them. A dialog given nothing else still reports confirm and cancel.
 */
function Opener({ label, tell, ...props }: OpenerProps) {
  const dialog = useRef<ConfirmationDialogHandle>(null);
  return (
    <>
      <CommonButton.ActionEmphasis onPress={() => dialog.current?.show()}>{label}</CommonButton.ActionEmphasis>
      <ConfirmationDialog
        ref={dialog}
        confirmButtonLabel="Confirm"
        confirmIcon={DeleteIcon}
        onConfirm={() => tell("Confirm pressed")}
        onCancel={() => tell("Cancel pressed")}
        {...props}
      />
    </>
  );
}

/**
 * Shared by the first two dialogs; the third goes without it and shows the fallback "Cancel".
 */
const cancel = { cancelButtonLabel: "Nevermind", cancelIcon: HomeIcon };

function Dialogs({ variant }: { variant: PlatformVariant }) {
  const [status, setStatus] = useState("Nothing pressed");
  // Set while rendering, ahead of the children: the dialogs read the variant when they render, so
  // an effect would come too late for their first pass.
  setPlatformVariant(variant);
  return (
    <Page ground="surfaceBasePaper">
      <View style={styles.column}>
        <StyledText.TitleMedium>{status}</StyledText.TitleMedium>
        <Opener
          label="All options"
          tell={setStatus}
          title="A title"
          additionalButtonLabel="Additional"
          additionalIcon={SaveIcon}
          onAdditionalButtonPress={() => setStatus("Additional pressed")}
          {...cancel}
        />
        <Opener
          label="No additional options"
          tell={setStatus}
          title="This is a title that is really long and should wrap to multiple lines"
          {...cancel}
        />
        <Opener label="No optional fields" tell={setStatus} />
      </View>
    </Page>
  );
}

export const _Default = () => <Dialogs variant="ios" />;
export const OnAndroid = () => <Dialogs variant="android" />;

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: "center", justifyContent: "space-evenly", padding: 24 },
});
