/*
 * Lays out the upper half from top to bottom: a notch for budget cards, then a chip for a physical
 * card or the name for another, then rows of tags. The restrictions and the status tag depend on
 * troubleOf and allocationOf, so this half agrees with the panel below it on what is wrong and
 * which budget counts. It keeps no state, and its one action opens the sheet about the
 * restrictions.
 */
import { Image, StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { CardStatusTag, hasExpired, Notch } from "~/app/core/cards";
import { openScreen } from "~/app/core/navigation";
import { CardFundType } from "~/app/core/schemaEnums";
import type { CardFragment } from "~/generated/api";
import { IconButton, OrvaneIcons, StyledText, Tag, useTheme } from "~/lumbrel/src";
import { picture } from "~/lumbrel/src/vessra/resources/images/pictures";
import { useFittingText } from "~/platform/fittingText";
import { allocationOf, isPhysical, troubleOf } from "./cardState";

/**
 * hasNewCard matters only to a physical card: it halves the opacity of the chip, as a freeze does.
 */
type CardTopProps = { card: CardFragment; hasNewCard: boolean };

/** The upper half of a card's face: what kind of card it is, and what is special about it. */
export function CardTop({ card, hasNewCard }: CardTopProps) {
  const { colors, mode, typography } = useTheme();
  // Called for physical cards too, though their name isn't drawn here, since a hook can't depend
  // on the card's type. 28 stands in if the theme gives no font size.
  const name = useFittingText(card.name ?? "", typography.titleMediumEmphasis.fontSize ?? 28);
  const isOff = Boolean(card.frozen ?? card.blocked);
  const dimmed = mode === "dark" ? colors.neutralStrong : colors.neutralSubNeutral;
  // A physical card keeps its restrictions row whatever the trouble, so one that is NOT_ACTIVATED
  // can show both rows. A virtual card in trouble shows the status tag alone.
  const trouble = troubleOf(card);
  const restrictions = allocationOf(card)?.budget?.budgetMccControl;
  return (
    <View style={styles.top}>
      {card.fundType === CardFundType.BUDGET && (
        <View style={styles.notch}>
          <Notch
            backgroundColor={card.frozen ? colors.inactive : colors.accent}
            textColor={card.frozen ? colors.neutralStrong : colors.textBlack}
          >
            {customText.card.cardDetails.notchLabel}
          </Notch>
        </View>
      )}
      {isPhysical(card) ? (
        <Image
          source={picture("chip_silver")}
          resizeMode="cover"
          style={[styles.chip, { opacity: card.frozen || hasNewCard ? 0.5 : 1 }]}
        />
      ) : (
        <StyledText.TitleMediumEmphasis
          ref={name}
          color={isOff ? dimmed : colors.basic}
          numberOfLines={2}
          style={[styles.name, !!card.cardSplits?.length && styles.besideIcon]}
        >
          {card.name}
        </StyledText.TitleMediumEmphasis>
      )}
      {!!card.cardSplits?.length && (
        <View style={styles.split}>
          <OrvaneIcons.Split fill={card.frozen ? colors.iconDisabled : colors.iconPrimary} />
        </View>
      )}
      {restrictions && (isPhysical(card) || !trouble) && (
        <View style={styles.row}>
          <Tag.Primary text="Restrictions applied" />
          <IconButton
            Icon={OrvaneIcons.Information}
            iconSize={18}
            accessibilityLabel="About the restrictions"
            onPress={() => openScreen("mccRestrictionsBottomSheet", { budgetMccControl: restrictions })}
          />
        </View>
      )}
      {(trouble || card.frozen || hasExpired(card)) && (
        <View style={styles.row}>
          <CardStatusTag card={card} />
        </View>
      )}
    </View>
  );
}

/**
 * The notch and the split icon are positioned absolutely and take no room, so the top margins of
 * 48 and 50 keep the chip and the name below the notch. besideIcon widens the right margin from 24
 * to 56, which leaves 56 - 24 = 32 for the icon.
 */
const styles = StyleSheet.create({
  top: { paddingBottom: 24 },
  notch: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    overflow: "hidden",
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
  chip: { alignSelf: "flex-end", marginTop: 48, marginRight: 24, width: 36, height: 48, borderRadius: 7 },
  name: { marginTop: 50, marginHorizontal: 24 },
  besideIcon: { marginRight: 56 },
  split: { position: "absolute", top: 24, right: 24 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", paddingHorizontal: 24, paddingTop: 16 },
});
