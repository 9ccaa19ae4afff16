/*
 * Draws one reimbursement as a list row: its title, who asked and a status below, the amount, and
 * an icon for its receipts. A press opens the details, while selecting is handed up through
 * callbacks, so the row keeps no state of its own. The status comes from
 * `getReimbursementStatusByRole`, which needs the reader's id, and the amount's colour from
 * whether the approval is still awaited.
 */
import { memo } from "react";
import { View } from "react-native";
import { openScreen } from "~/app/core/navigation";
import type { ReimbursementCellFragment } from "~/generated/api";
import {
  createVessraThemedStyles,
  FormattedCurrency,
  ListItem,
  NextPart,
  nameAndValue,
  OrvaneIcons,
  partsLine,
  StyledText,
  useTheme,
  ValueAlignment,
} from "~/lumbrel/src";
import { Touchable } from "~/lumbrel/src/interaction/Touchable";
import { isAwaitingApproval, titleOf } from "../reimbursement";
import { getReimbursementStatusByRole } from "./ReimbursementStatusMark";

type ReimbursementCellProps = {
  reimbursement: ReimbursementCellFragment;
  currentUserId: string;
  /** Rows are being selected. */
  isSelecting?: boolean;
  checked?: boolean;
  disabled?: boolean;
  /**
   * Gets the reimbursement and not the new state of the checkbox, so the receiver has to work out
   * whether the row joins the selection or leaves it.
   */
  onChecked?(reimbursement: ReimbursementCellFragment): void;
  /** Begins to select, or ends it. */
  onLongPress?(reimbursement: ReimbursementCellFragment): void;
};

/** A reimbursement in a list. Its callbacks must keep their identity between renders. */
export const ReimbursementCell = memo(function ReimbursementCell({
  reimbursement,
  currentUserId,
  isSelecting = false,
  checked,
  disabled,
  onChecked,
  onLongPress,
}: ReimbursementCellProps) {
  const { colors } = useTheme();
  const amountStyles = useAmountStyles();
  const { id, images, user, amount } = reimbursement;
  // An image counts as a receipt if it has both a url and a filename: of three images, one of them
  // without a url, two are left. Putting `url` back into the copy also narrows its type to one
  // that is present.
  const receipts = (images ?? []).flatMap(({ url, ...image }) => (url && image.filename ? { ...image, url } : []));
  // Can be `false` or null where the reader has nothing to do with the state, and the subtitle
  // then leaves the part out.
  const status = getReimbursementStatusByRole({ reimbursement, currentUserId });
  return (
    <ListItem.Normal
      title={titleOf(reimbursement)}
      enforceSingleLineTitle
      subtitle={
        <View style={partsLine} testID="transaction subtitle">
          {!!user?.displayName && (
            <StyledText.BodySmall numberOfLines={1} style={nameAndValue.followedName}>
              {user.displayName}
            </StyledText.BodySmall>
          )}
          {!!status && <NextPart>{status}</NextPart>}
        </View>
      }
      value={
        <FormattedCurrency
          value={amount ?? 0}
          style={isAwaitingApproval(reimbursement) ? amountStyles.awaited : amountStyles.decided}
        />
      }
      valueAlignment={ValueAlignment.Top}
      subValue={
        !isSelecting &&
        receipts.length > 0 && (
          <Touchable
            // The row around it is a button, which holds no other: whoever can't see it finds the receipts on the next page.
            accessibilityLabel="Receipts"
            accessibilityRole="image"
            tabIndex={-1}
            hitSlop={{ bottom: 12, left: 12, right: 12 }}
            onPress={() => openScreen("DocumentViewer", { items: receipts, selectedIndex: 0, deleteDisabled: true })}
          >
            <OrvaneIcons.Transaction size={20} />
          </Touchable>
        )
      }
      multiSelect={isSelecting}
      checked={checked}
      disabled={disabled}
      onChecked={() => onChecked?.(reimbursement)}
      onPress={() =>
        openScreen("ReimbursementDetailFlow", {
          screen: "ReimbursementDetailsScreen",
          params: { reimbursementId: id },
        })
      }
      onPressColor={colors.actionHover}
      handleLongPress={onLongPress && (() => onLongPress(reimbursement))}
    />
  );
});

/**
 * Both take the same font, so that a decision changes the colour of an amount and not its size.
 */
const useAmountStyles = createVessraThemedStyles(({ colors, fonts }) => ({
  awaited: { ...fonts.amountSummary, color: colors.basic },
  decided: { ...fonts.amountSummary, color: colors.neutral },
}));
