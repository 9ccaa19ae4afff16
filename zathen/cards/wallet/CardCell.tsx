/*
 * Draws one virtual card of the wallet: its name, its budget, and either the money it has
 * available or a tag that says why it can't pay. `CardCell` lays out the parts and greys the text
 * of a frozen card, while `CardValue` decides between amount and tag. Whoever renders the cell
 * spreads its fragment into a query, which also brings the fields that the expiry check needs.
 */
import { StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { CARD_EXPIRY_FRAGMENT, frozenReasonFlags, hasExpired, Notch } from "~/app/core/cards";
import { gql } from "~/app/core/graphql";
import { CardFundType } from "~/app/core/schemaEnums";
import type { CardCellFragment } from "~/generated/api";
import { FormattedCurrency, nameAndValue, Tag, Text, useTheme } from "~/lumbrel/src";
import { BlankCardCell } from "./BlankCardCell";

/**
 * Includes the expiry fragment because `hasExpired` is given this same card.
 */
export const CARD_CELL_FRAGMENT = gql<"CardCellFragment">`
  fragment CardCellFragment on Card {
    id
    frozen
    frozenReason
    fundType
    name
    userAllocation {
      id
      availableFunds
      isSingleCardBudget
    }
    budget {
      id
      name
      limitless
    }
    ...CardExpiryFragment
  }
  ${CARD_EXPIRY_FRAGMENT}
`;

/**
 * Both handlers get the card's id, so one function can serve a whole list of cells.
 */
type CardCellProps = { card: CardCellFragment; onPress(cardId: string): void; onLongPress?(cardId: string): void };

/** A virtual card in the wallet, with what it can spend or why it can't. */
export function CardCell({ card, onPress, onLongPress }: CardCellProps) {
  const { colors, mode } = useTheme();
  const { id, name, budget, userAllocation, frozen, fundType } = card;
  const accent = mode === "dark" ? colors.invertedAccent : colors.accent;
  // `undefined` leaves the text its usual colour.
  const textColor = frozen ? colors.neutralSubNeutral : undefined;
  return (
    <BlankCardCell onPress={() => onPress(id)} onLongPress={onLongPress && (() => onLongPress(id))}>
      {fundType === CardFundType.BUDGET && (
        <View style={styles.notch}>
          <Notch
            backgroundColor={frozen ? colors.inactive : accent}
            textColor={frozen ? colors.neutralStrong : colors.textBlack}
          >
            {customText.card.cardDetails.notchLabel}
          </Notch>
        </View>
      )}
      <View style={[nameAndValue.line, styles.row]}>
        <Text.FieldValueSelected color={textColor} numberOfLines={1} style={nameAndValue.name}>
          {name || "Untitled Card"}
        </Text.FieldValueSelected>
        <CardValue card={card} />
        {!userAllocation?.isSingleCardBudget && (
          <Text.FieldValueSub color={textColor} numberOfLines={1} style={styles.budget}>
            {budget?.name || "(unselected)"}
          </Text.FieldValueSub>
        )}
      </View>
    </BlankCardCell>
  );
}

function CardValue({ card }: Pick<CardCellProps, "card">) {
  const { frozen, frozenReason, userAllocation, budget } = card;
  const { colors, fonts } = useTheme();
  if (userAllocation?.isSingleCardBudget && budget?.limitless) return null;
  // The order of these checks decides which tag wins, as several can hold at once. A canceled card
  // is recognised by its frozen reason, so it must be tested before `frozen`, or it could show as
  // merely frozen. Likewise a card that is both frozen and expired shows `Frozen`.
  if (frozenReasonFlags(frozenReason).isCancelled) return <Tag.Error text="Canceled" />;
  if (frozen) return <Tag.Neutral text="Frozen" />;
  if (hasExpired(card)) return <Tag.Error text="Expired" />;
  const style = [fonts.amountSummary, { color: colors.basic }];
  // Without an allocation the amount is unknown. `NaN` keeps that apart from a real balance of 0.
  return <FormattedCurrency value={userAllocation ? userAllocation.availableFunds : Number.NaN} style={style} />;
}

/**
 * The notch is positioned absolutely and takes up no room. The row's top margin of 28 applies with
 * or without it, so names sit at the same height on all cards.
 */
const styles = StyleSheet.create({
  budget: { width: "100%" },
  notch: { position: "absolute", top: 0, left: 0, right: 0 },
  row: { alignItems: "flex-start", columnGap: 16, minHeight: 56, marginTop: 28, paddingHorizontal: 24 },
});
