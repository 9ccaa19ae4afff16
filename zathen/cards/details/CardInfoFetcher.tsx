/*
 * Shows a card's number, expiration and code, and lets them be copied. The card record brings just
 * the last four digits, the date and a token; the full number and the code come separately from
 * `useCardNumber`, which gets the token only if the viewer may see them. What a row then shows
 * depends on whether the secrets have come, whose card it is and whether the app is in front.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { useCardNumber } from "~/app/core/cards";
import { gql } from "~/app/core/graphql";
import { CardType } from "~/app/core/schemaEnums";
import { useAppState, useCopy } from "~/app/core/screenHooks";
import type { CardInfoFetcherFragment } from "~/generated/api";
import { IconButton, ListItemBlock, OrvaneIcons, StyledText, useTheme } from "~/lumbrel/src";

export const CARD_INFO_FETCHER_FRAGMENT = gql<"CardInfoFetcherFragment">`
  fragment CardInfoFetcherFragment on Card {
    id
    expirationDate
    lastFour
    brand
    token
    type
    permittedActions {
      viewSensitive
    }
    user {
      id
    }
  }
`;

type CardInfoFetcherProps = {
  card: CardInfoFetcherFragment;
  currentUserId: string;
};

/**
 * "1234567890123456" becomes "1234 5678 9012 3456"; a last group may be shorter. `match` gives
 * null when there is nothing to match, hence the fallback.
 */
const inGroups = (digits: string) => digits.match(/.{1,4}/g)?.join(" ") ?? "";

/**
 * For another brand, or none, the box stays empty but keeps its width, so the cells beside it
 * don't move.
 */
const NetworkMark = ({ brand }: { brand: string | null }) => {
  const { colors, mode } = useTheme();
  return (
    <View style={styles.mark}>
      {brand === "visa" && (
        <OrvaneIcons.Visa size={70} fill={mode === "dark" ? colors.iconSecondaryInverse : undefined} />
      )}
      {brand === "mastercard" && <OrvaneIcons.MasterCard size={50} />}
    </View>
  );
};

/**
 * A card's number, last day and security code, each to be copied by a press. The holder of a virtual card sees them at
 * once; a physical one has them printed on it. They are covered while the app isn't in front, since the phone keeps a
 * picture of it then.
 */
export function CardInfoFetcher({ card, currentUserId }: CardInfoFetcherProps) {
  const { colors } = useTheme();
  const { showCriticalAlert } = useShowAlerts();
  const copy = useCopy();
  const { lastFour, expirationDate, brand, type, permittedActions, user } = card;
  // A card without a user is nobody's own, as undefined equals no id.
  const isOwn = user?.id === currentUserId;
  const isVirtual = !!type && type !== CardType.PHYSICAL; // without a type nobody knows
  const mayView = isVirtual && permittedActions?.viewSensitive;
  const isInFront = useAppState().appState === "active";
  // Without a token nothing is asked for and the number stays masked. After a failure the alert
  // appears once the hook reports it, and the "Try again" button takes the place of the eye.
  const { secrets, hasFailed, retry } = useCardNumber(mayView ? card.token : undefined, () =>
    showCriticalAlert({ title: "Card information not available at this moment", message: "Please try again later." }),
  );
  // Read on the first render only: the holder starts with the number open, anybody else with it
  // covered. Another card therefore needs a new instance, which the `key` in `CardInfo` provides.
  const [isRevealed, setIsRevealed] = useState(isOwn);
  // With the last four 8451 this is twelve dots and "8451", which `inGroups` turns into "•••• ••••
  // •••• 8451", the same shape as an open number.
  const masked = `${"•".repeat(12)}${lastFour ?? "••••"}`;
  // The eye and the hint about copying are for those who look at somebody else's card; the holder
  // has no switch.
  const canReveal = !!secrets && !isOwn;
  // The rows take a press only when `secrets` is there, even the one for the date, which the card
  // record already holds.
  return (
    <View testID="card visual">
      <ListItemBlock.Card
        label="Card number"
        labelAccessoryView={
          canReveal && <StyledText.CaptionLarge color={colors.action}>(tap to copy)</StyledText.CaptionLarge>
        }
        value={inGroups(isRevealed && isInFront && secrets ? secrets.number : masked)}
        valueAccessoryView={
          hasFailed ? (
            <IconButton Icon={OrvaneIcons.Syncing} accessibilityLabel="Try again" onPress={retry} />
          ) : (
            canReveal && (
              <IconButton
                Icon={isRevealed ? OrvaneIcons.EyeballHide : OrvaneIcons.EyeballShow}
                accessibilityLabel={isRevealed ? "Hide card number" : "Show card number"}
                onPress={() => setIsRevealed(!isRevealed)}
              />
            )
          )
        }
        hideNavArrow
        onPress={secrets && (() => copy("Card number", secrets.number))}
        testID="card number"
      />
      <View style={styles.row}>
        <View style={styles.cell}>
          <ListItemBlock.Card
            label="Exp. date"
            value={(isInFront && expirationDate) || "••/••"}
            hideNavArrow
            hideSeparator
            onPress={secrets && (() => copy("Card expiration", expirationDate))}
            testID="card expiration"
          />
        </View>
        <View style={styles.cell}>
          <ListItemBlock.Card
            label="CVV"
            value={(isOwn && isInFront && secrets?.code) || "•••"}
            hideNavArrow
            hideSeparator
            onPress={secrets && (() => copy("Card CVV", secrets.code))}
            testID="card code"
          />
        </View>
        <NetworkMark brand={brand} />
      </View>
    </View>
  );
}

/**
 * The cast lets a CSS value through that React Native's types don't list. It keeps a cell from
 * getting narrower than its content, and `flexWrap` moves down what no longer fits.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center" },
  cell: { flex: 1, minWidth: "min-content" as "auto" },
  mark: { width: 70, marginLeft: "auto", marginRight: 24, alignItems: "center" },
});
