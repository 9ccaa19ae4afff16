/*
 * Shows a labelled row with the current choice and offers the others in a menu or a modal sheet.
 * The component itself only remembers whether it is open; the selected id belongs to the caller.
 * Pressing the row or the menu's trigger opens the list, and a choice closes it and goes to the
 * caller as an id. The row shows that choice once the caller passes the id back.
 */
import { useRef, useState } from "react";
import { View } from "react-native";
import { PressableHighlight } from "../../../../interaction/PressableHighlight";
import { FeedbackErrorIcon } from "../../../foundation/icon/icons/FeedbackErrorIcon";
import { PickerChevronsIcon } from "../../../foundation/icon/icons/PickerChevronsIcon";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../../theme/orvaneTheme";
import type { Choice } from "../../selectable-list-modal-sheet/ChoiceList";
import { SelectableListModalSheet } from "../../selectable-list-modal-sheet/SelectableListModalSheet";
import type { SelectableListModalSheetHandle } from "../../selectable-list-modal-sheet/SelectableListModalSheetBase";
import { type MenuChoice, SelectionMenu } from "../../selection-menu/SelectionMenu";
import { StyledText } from "../../styled-text/StyledText";

export enum PickerInputFieldMode {
  /**
   * The sheet, however few the choices are.
   */
  Modal = "modal",
  /** Sections are offered in the sheet all the same. */
  Popup = "popup",
  /** The menu for a few choices, the sheet for many. */
  Auto = "auto",
}

/**
 * The same items may go to the sheet or to the menu, so each must suit both.
 */
type PickerItem = Choice & MenuChoice;

type PickerInputFieldProps = {
  /** Also the title of the sheet. */
  label: string;
  /**
   * Given together with sections, these are the choices that are listed and looked up, though the
   * sections still bring the sheet.
   */
  items?: readonly PickerItem[];
  sections?: readonly { key: string; data: readonly PickerItem[] }[];
  /**
   * Gets the id alone. It is not called when the list is left without a choice.
   */
  onItemSelected(id: string): void;
  /** The id of the choice. */
  selectedItem?: string;
  /** Says at once when a choice is missing. */
  forceValidation?: boolean;
  /**
   * True unless told otherwise. False adds "(Optional)" to the label and keeps the error away,
   * even with forceValidation.
   */
  required?: boolean;
  /** The box stands below the label instead of beside it. */
  fullWidth?: boolean;
  /**
   * Leaving it out works like Auto.
   */
  mode?: PickerInputFieldMode;
};

/**
 * The limit itself still counts as few: ten choices get the menu, eleven the sheet.
 */
const longestMenu = 10;

/**
 * The order decides: sections come first and beat any mode, then an explicit mode beats the count.
 * So 2 items with Modal go to the sheet and 11 with Popup to the menu. With neither items nor
 * sections the count is 0, which gives a menu.
 */
const offersSheet = ({ items, sections, mode }: PickerInputFieldProps) =>
  sections !== undefined ||
  mode === PickerInputFieldMode.Modal ||
  (mode !== PickerInputFieldMode.Popup && (items?.length ?? 0) > longestMenu);

/** A row with a choice, which offers the others in a menu or a sheet. */
export function PickerInputField(props: PickerInputFieldProps) {
  const { label, items, sections, selectedItem, forceValidation, required = true, fullWidth } = props;
  const { colors, spacing } = useOrvaneTheme();
  const styles = useStyles();
  // Lights up the box, is announced as the expanded state and opens the menu. The sheet is opened
  // through its ref instead.
  const [isOpen, setOpen] = useState(false);
  const sheet = useRef<SelectableListModalSheetHandle>(null);

  const isInSheet = offersSheet(props);
  // Flattens the sections so that the chosen id can be looked up in one list: sections of 5 and 8
  // give 13 choices. An empty items array is kept as it is, since only a missing one falls through
  // to the sections.
  const choices = items ?? sections?.flatMap(({ data }) => data) ?? [];
  // Undefined when no choice has the id, and then the box says "Select".
  const chosen = choices.find(({ id }) => id === selectedItem);
  // Looks at the selected id alone, so the error goes as soon as the caller passes one.
  const isMissing = required && forceValidation && !selectedItem;

  // Serves both places. The menu follows isOpen, and the ref is empty then, so show is skipped;
  // the sheet needs the call to show.
  const open = () => {
    setOpen(true);
    sheet.current?.show();
  };
  const close = () => setOpen(false);
  // Marks the list as closed before the caller hears of the choice, so the row no longer counts as
  // open whatever the callback does.
  const choose = (id: string) => {
    close();
    props.onItemSelected(id);
  };

  // Either false or the highlight colour, so that the uses below can fall back to the resting
  // colour with ||.
  const active = isOpen && colors.interactiveForegroundActionNormal;
  // One element for two uses: a plain icon in the row when there is a sheet, the trigger of the
  // menu otherwise.
  const chevrons = <PickerChevronsIcon fill={active || (selectedItem ? colors.iconPrimary : colors.iconSecondary)} />;
  // Shared by the plain and the sectioned sheet. The title is the bare label, without
  // "(Optional)".
  const sheetProps = { ref: sheet, title: label, selectedValue: selectedItem, onItemSelected: choose, onCancel: close };
  // The menu sits inside the pressable row, the sheet and the error outside it. The description of
  // the choice is shown only at full width, where the text may also take as many lines as it
  // needs; the compact row cuts it to one.
  return (
    <View>
      <PressableHighlight
        testID="picker-input-field"
        accessibilityState={{ expanded: isOpen }}
        underlayColor={colors.interactiveBackgroundActionHover}
        onPress={open}
        style={[styles.row, fullWidth ? styles.fullWidth : styles.compact]}
      >
        <StyledText.LabelSmall
          testID="picker-label"
          numberOfLines={2}
          color={colors.textSecondary}
          style={!fullWidth && styles.compactLabel}
        >
          {required ? label : `${label} (Optional)`}
        </StyledText.LabelSmall>
        <View
          testID="picker-selector-container"
          style={[
            styles.box,
            !fullWidth && styles.compactBox,
            selectedItem ? styles.filled : null,
            isOpen && styles.openBox,
            isMissing && styles.wrong,
          ]}
        >
          <View style={styles.texts}>
            <StyledText.BodyMedium
              testID="picker-value"
              numberOfLines={fullWidth ? undefined : 1}
              color={active || (selectedItem ? colors.textPrimary : colors.textSecondary)}
            >
              {chosen?.label || "Select"}
            </StyledText.BodyMedium>
            {fullWidth && chosen?.description ? (
              <StyledText.BodySmall testID="picker-description" color={colors.textSecondary}>
                {chosen.description}
              </StyledText.BodySmall>
            ) : null}
          </View>
          {isInSheet ? (
            chevrons
          ) : (
            <SelectionMenu
              items={choices}
              selectedItem={selectedItem}
              opened={isOpen}
              onItemSelected={choose}
              onCancel={close}
              trigger={chevrons}
              onTriggerPressed={open}
            />
          )}
        </View>
      </PressableHighlight>
      {isMissing && (
        <View accessibilityRole="alert" style={[styles.error, !fullWidth && styles.compactError]}>
          <FeedbackErrorIcon size={spacing.spacing2x} />
          <StyledText.BodySmall testID="picker-error-text" color={colors.iconDanger}>
            Required field
          </StyledText.BodySmall>
        </View>
      )}
      {isInSheet &&
        (items ? (
          <SelectableListModalSheet.SingleSelect {...sheetProps} data={items} />
        ) : (
          <SelectableListModalSheet.SingleSelectSectioned {...sheetProps} sections={sections ?? []} />
        ))}
    </View>
  );
}

/**
 * The box styles are applied in the order filled, openBox, wrong, and the later one wins: an open
 * box with an error keeps the thick border but in the danger colour. Border and padding must
 * change together, as 1 + 9 and 2 + 8 both make 10; otherwise the row would jump on opening.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  row: {
    justifyContent: "center",
    minHeight: 64,
    paddingHorizontal: spacing.spacing3x,
    paddingVertical: spacing.spacing1x,
    overflow: "hidden",
  },
  compact: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: spacing.spacing1x,
  },
  fullWidth: { gap: spacing.spacing1x },
  compactLabel: { flexShrink: 1, minWidth: "33.3%", maxWidth: "50%" }, // wraps before the choice is cut
  box: {
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.spacingHalf,
    borderWidth: 1,
    borderRadius: spacing.spacing1x,
    borderColor: colors.strokePrimary,
    backgroundColor: colors.fillTertiary,
    paddingVertical: 9,
    paddingLeft: spacing.spacing1nHalf,
    paddingRight: spacing.spacing1x,
  },
  compactBox: { maxWidth: "63%" },
  filled: { backgroundColor: colors.fillPrimary },
  // The box keeps its size with the thicker border.
  openBox: {
    borderWidth: 2,
    borderColor: colors.interactiveFocus,
    paddingVertical: 8,
    paddingLeft: spacing.spacing1nHalf - 1,
    paddingRight: spacing.spacing1x - 1,
  },
  wrong: { borderColor: colors.strokeDanger },
  texts: { flexShrink: 1, flexGrow: 1 },
  error: {
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.spacingHalf,
    paddingHorizontal: spacing.spacing3x,
    paddingBottom: spacing.spacing1x,
  },
  compactError: { justifyContent: "flex-end" },
}));
