/*
 * Mounts a wallet of 200 made-up cards in the page's root element, so that the list can be
 * measured without a server. CardStack gets the data and the card heights, and calls renderCard
 * for the cards it shows.
 */
import { AppRegistry } from "react-native";
import type { CardCellFragment } from "~/generated/api";
import { ThemeProvider, themeLight } from "~/lumbrel/src/theme/theme";
import { CardStack } from "~/platform/list/CardStack";
import { rootElement } from "~/platform/page";
import { cardHeight, cardStep } from "~/zathen/cards/wallet/BlankCardCell";
import { CardCell } from "~/zathen/cards/wallet/CardCell";

/**
 * Index 0, 3, 6 and so on give MEMBER cards and every seventh is frozen: card 21 is both, with
 * 20937 available.
 */
const cards = Array.from({ length: 200 }, (_, index) => ({
  id: String(index),
  name: `Merchant ${index}`,
  fundType: index % 3 ? "BUDGET" : "MEMBER",
  frozen: index % 7 === 0,
  budget: { id: "1", name: "Software", limitless: false },
  userAllocation: { id: String(index), availableFunds: index * 997, isSingleCardBudget: false },
})) as CardCellFragment[];

const renderCard = (card: CardCellFragment) => <CardCell card={card} onPress={() => {}} />;

AppRegistry.registerComponent("Wallet", () => () => (
  <ThemeProvider theme={themeLight}>
    <CardStack testID="list" data={cards} renderCard={renderCard} step={cardStep} lastHeight={cardHeight} />
  </ThemeProvider>
));
AppRegistry.runApplication("Wallet", { rootTag: rootElement() });
