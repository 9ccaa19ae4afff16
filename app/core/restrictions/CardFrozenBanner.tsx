import { CompactBanner } from "~/lumbrel/src/orvane/patterns/banners/CompactBanner";
import { openScreen } from "../navigation/openScreen";

/** Names a card that the policy has frozen, and leads to the purchases that would set it free. */
export const CardFrozenBanner = ({ cardTitle }: { cardTitle: string }) => (
  <CompactBanner
    variant="Warning"
    text={cardTitle}
    showNavArrow
    onNavigationPress={() => openScreen("transactionTodosIncomplete")}
  />
);
