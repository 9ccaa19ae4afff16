import { gql } from "~/app/core/graphql";
import { ActivationStatus } from "~/app/core/schemaEnums";
import type { NewCardFragment } from "~/generated/api";

export const NEW_CARD_FRAGMENT = gql<"NewCardFragment">`
  fragment NewCardFragment on User {
    id
    physicalCards: allCards(first: 10, types: [PHYSICAL]) {
      edges {
        node {
          id
          activationStatus
        }
      }
    }
  }
`;

/** The physical card that will take the place of the one in use, once its holder activates it. */
export function newCardOf(holder: NewCardFragment): { id: string } | undefined {
  const cards = (holder.physicalCards?.edges ?? []).flatMap(({ node }) => node ?? []);
  const isInUse = cards.some(({ activationStatus }) => activationStatus === ActivationStatus.ACTIVATED);
  return isInUse
    ? cards.find(({ activationStatus }) => activationStatus === ActivationStatus.NOT_ACTIVATED)
    : undefined;
}
