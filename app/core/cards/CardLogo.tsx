/*
 * Picks the mark drawn on a card by the code of the deal its company came through, and falls back
 * to the default wordmark, the one that shows whether the card is frozen.
 */
import type { CardLogoFragment } from "~/generated/api";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { RavadurLogoWordmark } from "~/lumbrel/src/vessra/resources/icons/RavadurLogoWordmark";
import { TesmerLogoWordmark } from "~/lumbrel/src/vessra/resources/icons/TesmerLogoWordmark";
import { ZuruzudarurLogoWordmark } from "~/lumbrel/src/vessra/resources/icons/ZuruzudarurLogoWordmark";
import { gql } from "../graphql/gql";

export const CARD_LOGO_FRAGMENT = gql<"CardLogoFragment">`
  fragment CardLogoFragment on Card {
    id
    frozen
    dealSource {
      id
      codeName
    }
    user {
      id
      frozen
      frozenReason
    }
  }
`;

/** Whose card it is: the logo of the partner who brought the company, or the brand's own. */
export function CardLogo({ card, height = 48 }: { card: CardLogoFragment; height?: number }) {
  // A card without a deal source, or with a code not listed here, ends in the default branch.
  switch (card.dealSource?.codeName) {
    case "ZEVEDO":
      return <ZuruzudarurLogoWordmark />;
    // Two codes share one logo.
    case "RAVADUR":
    case "RAVADUR2":
      return <RavadurLogoWordmark />;
    case "DOVEV":
      return <StyledText.TitleMediumEmphasis>Bravolit</StyledText.TitleMediumEmphasis>;
    default:
      // Height and the disabled look apply to this wordmark alone. A frozen holder dims it even if
      // the card itself isn't frozen.
      return <TesmerLogoWordmark height={height} disabled={Boolean(card.frozen || card.user?.frozen)} />;
  }
}
