/*
 * Shows the receipts of a purchase under a heading, or a picture and a sentence when there are
 * none, with a button to add one in either case. The state of the upload decides with the receipts
 * which of the two appears and whether the button can be pressed. The adding itself is left to the
 * caller, and the list of documents gets the remaining props. Children stand below either view.
 */
import { sortBy } from "es-toolkit";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CountOfDocuments, type DocumentItem, DocumentList } from "~/app/core/components";
import type { UploadState } from "~/app/core/fileUpload";
import { openScreen } from "~/app/core/navigation";
import { TagSectionHeader } from "~/app/core/tags";
import { CommonButton, OrvaneIcons, StyledText, useTheme } from "~/lumbrel/src";
import { Touchable } from "~/lumbrel/src/interaction/Touchable";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";

type ReceiptFieldProps = Pick<
  Parameters<typeof DocumentList>[0],
  "cropDisabled" | "isMultiEdit" | "onDelete" | "onMultiDelete" | "uploadCroppedReceipt"
> & {
  /**
   * May be empty although there are receipts; isAttached then tells of them.
   */
  receipts: readonly DocumentItem[];
  upload: UploadState;
  /** There are some, although this list doesn't have them. */
  isAttached?: boolean;
  /** Nobody approves the purchase without one. */
  required?: boolean;
  /** What is said in place of a receipt, unless it is whether one is needed. */
  explanation?: string;
  /** Nothing can be added or taken away now. */
  disabled?: boolean;
  /** A receipt fits its purchase, and the reader may know. */
  isMatched?: boolean;
  /** Missing where somebody may only look. */
  onAdd?(): void;
  children?: ReactNode;
};

/** Receipts, and the way to add one. */
export function ReceiptField({ receipts, upload, children, ...props }: ReceiptFieldProps) {
  const { colors, spacing } = useTheme();
  const { required, explanation, disabled, isAttached, onAdd } = props;
  // Progress of 0 is a running upload too, hence the comparison with undefined.
  const isBusy = !!upload.loading || upload.uploadProgress !== undefined;
  // Here progress of 0 doesn't count. An upload that reports 0 without loading leaves the empty
  // view in place, though its button is already disabled; the list takes over with loading or the
  // first real progress.
  const hasDocuments = isAttached || receipts.length > 0 || !!upload.loading || !!upload.uploadProgress;
  // Shared by the buttons of both views, so they lock together and answer to the same testID.
  const add = { onPress: onAdd, disabled: disabled || isBusy, testID: "add receipt" };
  // The first receipt is pressed for more strongly where the purchase can't be approved without
  // it.
  const AddFirst = required ? CommonButton.ActionEmphasis : CommonButton.Action;
  // Validated receipts come first: false sorts before true, and equals keep their order, so a, b
  // and c with only b validated become b, a, c. The list's items and deleteDisabled stand after
  // both spreads so that nothing in those can replace them. The mark for a required receipt goes
  // once the list has one.
  return (
    <View>
      <TagSectionHeader
        title="Receipt"
        required={required && receipts.length === 0}
        locked={disabled}
        paddingTop={spacing.spacing1x}
        icon={!disabled && <EmailInfoButton />}
      />
      <CountOfDocuments count={receipts.length} />
      <View
        style={{
          gap: spacing.spacing1x,
          padding: spacing.spacing2x,
          paddingHorizontal: spacing.spacing3x,
          backgroundColor: colors.background,
        }}
      >
        {hasDocuments ? (
          <>
            <View style={[styles.row, styles.wrapping]}>
              {props.isMatched && <MatchedMark disabled={disabled} />}
              {onAdd && (
                <View style={{ marginLeft: "auto", marginRight: -spacing.spacing3x }}>
                  <CommonButton.Action {...add}>+ Add receipt</CommonButton.Action>
                </View>
              )}
            </View>
            <DocumentList
              {...props}
              {...upload}
              items={sortBy(receipts, [({ validated }) => !validated])}
              deleteDisabled={disabled}
            />
          </>
        ) : (
          <NoReceipt {...{ required, disabled, explanation }}>
            {onAdd && (
              <View style={!required && { marginLeft: -spacing.spacing3x }}>
                <AddFirst {...add}>Add receipt</AddFirst>
              </View>
            )}
          </NoReceipt>
        )}
        {children}
      </View>
    </View>
  );
}

/**
 * The icon is only 16 wide; 12 more on each side make it 40 to the finger. The heading leaves the
 * button out while the field is disabled.
 */
const EmailInfoButton = () => (
  <Touchable
    accessibilityLabel="Add receipts by email"
    hitSlop={12}
    onPress={() => openScreen("emailDiscoverabilityBottomSheet")}
    testID="email info button"
  >
    <OrvaneIcons.Information size={16} fill={useTheme().colors.iconSecondary} />
  </Touchable>
);

/**
 * When the field is disabled only the words turn grey; the icon keeps its colour.
 */
function MatchedMark({ disabled }: { disabled?: boolean }) {
  const { colors } = useTheme();
  return (
    <View style={styles.matched}>
      <OrvaneIcons.InstantTransferSolid size={20} fill={colors.iconSuccess} />
      <StyledText.BodySmall color={disabled ? colors.neutralSubNeutral : undefined}>
        Receipt matched
      </StyledText.BodySmall>
    </View>
  );
}

type NoReceiptProps = Pick<ReceiptFieldProps, "required" | "explanation" | "disabled" | "children">;

/**
 * The caller's explanation takes the place of the sentence about need. Only null or undefined fall
 * back to that sentence, so an empty text would leave the place blank. The children are the button
 * for adding, if there is one.
 */
function NoReceipt({ required, explanation, disabled, children }: NoReceiptProps) {
  const need = required
    ? "This transaction requires a receipt for approval."
    : "A receipt is optional for this transaction.";
  const { colors } = useTheme();
  return (
    <View style={[styles.row, styles.wrapping]}>
      <View style={disabled && styles.faded}>
        <Picture name="zero_transaction" width={120} height={120} />
      </View>
      <View style={styles.explained}>
        <StyledText.BodyMedium color={disabled ? colors.neutralSubNeutral : undefined}>
          {explanation ?? need}
        </StyledText.BodyMedium>
        {children}
      </View>
    </View>
  );
}

/**
 * The text beside the picture asks for at least 12ch and grows from there; where the row has less
 * room it wraps below. The cast is there because the style's type doesn't know that unit.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 16 },
  wrapping: { flexWrap: "wrap", rowGap: 0 },
  matched: { flexDirection: "row", alignItems: "center", gap: 4 },
  explained: { flexGrow: 1, flexShrink: 1, flexBasis: "12ch" as "auto", alignItems: "flex-start", gap: 8 },
  faded: { opacity: 0.4 },
});
