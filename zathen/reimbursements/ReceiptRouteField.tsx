/*
 * Shows the documents attached to a reimbursement, with wording, picture and emphasis chosen by
 * its type. There are two faces: an invitation with a picture while nothing is attached, and a
 * list with a smaller add button as soon as there is a document or an upload under way. The
 * documents and the upload state belong to the caller; this field only draws them and passes
 * presses back.
 */
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { CountOfDocuments, type DocumentItem, DocumentList } from "~/app/core/components";
import type { UploadState } from "~/app/core/fileUpload";
import { entryFor, ReimbursementType } from "~/app/core/schemaEnums";
import { TagSectionHeader } from "~/app/core/tags";
import { CommonButton, StyledText, useTheme } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";

type ReceiptRouteFieldProps = {
  type: ReimbursementType | null;
  receipts: readonly DocumentItem[];
  /** Somebody may only look. */
  disabled?: boolean;
  upload?: UploadState;
  /**
   * Without it no add button is drawn at all, whereas disabled leaves the button visible but dead.
   */
  onAdd?(): void;
  onDelete?: ComponentProps<typeof DocumentList>["onDelete"];
};

const words = {
  [ReimbursementType.PURCHASE]: { title: "Receipt", add: "Add receipt", addMore: "+ Add another" },
  [ReimbursementType.MILEAGE]: { title: "Route", add: "Add route", addMore: "+ Add route" },
};

/** The receipts of a purchase, which needs one, or pictures of a route. */
export function ReceiptRouteField({ type, receipts, disabled, upload = {}, onAdd, onDelete }: ReceiptRouteFieldProps) {
  const { colors, spacing } = useTheme();
  // A type of null falls back to the words of a purchase, in step with the next line, which treats
  // whatever isn't mileage as needing a receipt.
  const { title, add, addMore } = entryFor(words, type, ReimbursementType.PURCHASE);
  const isRequired = type !== ReimbursementType.MILEAGE;
  // Compared with undefined because an upload at 0 has already begun. A first upload thus switches
  // to the list at once, where its progress can be seen although there are no items yet.
  const isBusy = !!upload.loading || upload.uploadProgress !== undefined;
  // Shared by both add buttons, so that neither can start a second upload during the first.
  const button = { onPress: onAdd, disabled: disabled || isBusy, testID: "add receipt" };
  // An empty purchase gets the emphasised "Add receipt", an empty trip the plainer "Add route".
  // The header's required mark goes away with the first receipt, or when the field is disabled.
  const AddFirst = isRequired ? CommonButton.ActionEmphasis : CommonButton.Action;
  return (
    <View>
      <TagSectionHeader title={title} required={isRequired && !receipts.length && !disabled} locked={disabled} />
      <CountOfDocuments count={receipts.length} />
      <View
        style={{
          backgroundColor: colors.background,
          paddingHorizontal: spacing.spacing3x,
          paddingVertical: spacing.spacing2x,
          gap: spacing.spacing1x,
        }}
      >
        {receipts.length || isBusy ? (
          <>
            {onAdd && (
              <View style={[styles.end, { marginRight: -spacing.spacing3x }]}>
                <CommonButton.Action {...button}>{addMore}</CommonButton.Action>
              </View>
            )}
            <DocumentList {...upload} items={receipts} cropDisabled deleteDisabled={disabled} onDelete={onDelete} />
          </>
        ) : (
          <View style={styles.row}>
            <View style={disabled && styles.faded}>
              <Picture
                name={isRequired ? "zero_transaction" : "earth_2"}
                width={isRequired ? 120 : 100}
                height={isRequired ? 120 : 100}
              />
            </View>
            <View style={styles.explained}>
              {isRequired && (
                <StyledText.BodyMedium color={disabled ? colors.neutralSubNeutral : undefined}>
                  This transaction requires a receipt for approval.
                </StyledText.BodyMedium>
              )}
              {onAdd && <AddFirst {...button}>{add}</AddFirst>}
            </View>
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * The negative margin set beside "end" cancels the container's padding, so the button reaches the
 * edge. The cast on flexBasis only satisfies the type checker; the value stays "12ch", the width
 * from which the text grows and below which the row wraps it under the picture.
 */
const styles = StyleSheet.create({
  end: { alignItems: "flex-end" },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 16 },
  explained: { flexGrow: 1, flexShrink: 1, flexBasis: "12ch" as "auto", alignItems: "flex-start", gap: 8 },
  faded: { opacity: 0.4 },
});
