/*
 * Shows the card behind a purchase as a field, in one of two layouts.
 * `CardInfoFieldFragmentToModel` first flattens the queried fragment into a model without nulls,
 * and `CardInfoField` draws that model. Both layouts share one set of props, in which `canView`
 * decides whether the field is locked and whether a press opens the card.
 */
import { StyleSheet, View } from "react-native";
import type { CardInfoFieldFragment } from "~/generated/api";
import { MasterCardIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/MasterCardIcon";
import { VisaIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/VisaIcon";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { SelectionField } from "~/lumbrel/src/vessra/fields/SelectionField";
import { ListItemBlock } from "~/lumbrel/src/vessra/lists/ListItemBlock";
import { gql } from "../graphql/gql";
import { openScreen } from "../navigation/openScreen";
import { CardType } from "../schemaEnums";

/**
 * The mapper below reads these fields, so a field added to the model has to be requested here as
 * well.
 */
export const CARD_INFO_FIELD_FRAGMENT = gql<"CardInfoFieldFragment">`
  fragment CardInfoFieldFragment on Card {
    id
    lastFour
    type
    name
    brand
    permittedActions {
      view
    }
  }
`;

/**
 * Derived from the mapper, so its return value is the one place where the model's shape is
 * defined.
 */
export type CardInfoFieldModel = ReturnType<typeof CardInfoFieldFragmentToModel>;

/**
 * A missing card gives empty strings and false flags. `canView` is then false too, so the field is
 * locked and no screen is opened with an empty `cardId`.
 */
export const CardInfoFieldFragmentToModel = (card?: CardInfoFieldFragment | null) => ({
  cardId: card?.id ?? "",
  name: card?.name ?? "",
  brand: card?.brand ?? "",
  lastFour: card?.lastFour ?? "",
  isPhysical: card?.type === CardType.PHYSICAL,
  canView: !!card?.permittedActions?.view,
});

function NetworkMark({ brand }: { brand: string }) {
  const { colors, mode } = useTheme();
  // The comparison is exact and in lower case. Any other brand, the empty one included, gets the
  // Mastercard mark.
  if (brand !== "visa") return <MasterCardIcon size={23} />;
  return <VisaIcon size={43} fill={mode === "dark" ? colors.iconSecondaryInverse : undefined} />;
}

type CardInfoFieldProps = {
  card: CardInfoFieldModel;
  /** One line, as the details of a purchase have it. */
  isTransactionDetails?: boolean;
  hideSeparator?: boolean;
};

/** The card that a purchase was paid with. It leads to the card where somebody may see that. */
export function CardInfoField({ card, isTransactionDetails = false, hideSeparator }: CardInfoFieldProps) {
  const { cardId, name, lastFour, brand, isPhysical, canView } = card;
  // Without the permission `onPress` is undefined rather than a function that does nothing, in
  // step with `locked`.
  const field = {
    label: "Card info",
    hideSeparator,
    locked: !canView,
    onPress: canView
      ? () => openScreen("cardDetailsScreen", { cardId, isModal: false, hideMoreMenu: true })
      : undefined,
    testID: "card info",
  };
  if (isTransactionDetails) {
    return (
      <SelectionField
        {...field}
        value={
          <View style={styles.row}>
            <NetworkMark brand={brand} />
            <StyledText.BodyMedium>{`****${lastFour}`}</StyledText.BodyMedium>
          </View>
        }
      />
    );
  }
  // The two-line layout puts the digits below. A physical card is titled "Physical card" whatever
  // its name; any other card goes by its name.
  return (
    <ListItemBlock.Base
      {...field}
      disabled={!canView}
      card
      value={
        <View style={styles.row}>
          <NetworkMark brand={brand} />
          <StyledText.BodyMediumEmphasis>{isPhysical ? "Physical card" : name}</StyledText.BodyMediumEmphasis>
        </View>
      }
      sub={`••••  ${lastFour}`}
    />
  );
}

const styles = StyleSheet.create({ row: { flexDirection: "row", alignItems: "center", gap: 8 } });
