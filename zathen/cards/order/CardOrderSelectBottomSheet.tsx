/*
 * Offers two ways to order a card, for others or for oneself, and reports the choice as a
 * CardReorderType. The sheet closes itself first and the caller hears of the choice afterwards, so
 * the caller can open the next screen without the sheet in its way. Whether somebody has a card
 * changes the wording of the second choice, not the type it reports.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { CardReorderType } from "~/app/core/appEnums";
import { useCoreNavigation } from "~/app/core/navigation";
import { BottomSheet, FancyButton, type OverlayHandle } from "~/lumbrel/src";
import { picture } from "~/lumbrel/src/vessra/resources/images/pictures";

type CardOrderSelectBottomSheetProps = {
  /** Somebody has a physical card already. */
  userHasCard: boolean;
  /** Runs when the sheet has gone. */
  onTypeSelected(type: CardReorderType): void;
};

/** Asks whoever may order cards for others who the next one is for. */
export function CardOrderSelectBottomSheet({ userHasCard, onTypeSelected }: CardOrderSelectBottomSheetProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const choose = async (type: CardReorderType) => {
    // Nothing is reported unless dismiss resolves to a truthy value. A sheet that isn't mounted
    // yields undefined, so a press then has no effect.
    if (await sheet.current?.dismiss()) onTypeSelected(type);
  };
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <View style={styles.choices}>
        <FancyButton.Title
          imageSrc={picture("virtual_card_3")}
          title="Order cards for others"
          subtitle="Order new cards for one or more people."
          onPress={() => void choose(CardReorderType.MANAGER)}
        />
        <FancyButton.Title
          imageSrc={picture("hand_card")}
          title={userHasCard ? "Replace your card" : "Order your card"}
          subtitle={
            userHasCard
              ? "Order a replacement card if yours is stolen, lost or damaged."
              : "Order a new card for yourself."
          }
          onPress={() => void choose(CardReorderType.PERSONAL)}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ choices: { gap: 16, padding: 24 } });
