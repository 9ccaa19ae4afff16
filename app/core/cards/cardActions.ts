import type { CardActionsFragment } from "~/generated/api";
import { gql } from "../graphql/gql";
import { CardFundType, CardType } from "../schemaEnums";
import { CARD_EXPIRY_FRAGMENT } from "./CardStatusTag";
import { frozenReasonFlags } from "./frozenReason";

export const CARD_ACTIONS_FRAGMENT = gql<"CardActionsFragment">`
  fragment CardActionsFragment on Card {
    id
    name
    frozen
    frozenReason
    type
    fundType
    userAllocation {
      id
      isSingleCardBudget
    }
    budget {
      id
      retired
    }
    permittedActions {
      activateForUser
      delete
      requestPhysical
      toggleFrozen
      update
      updateMember
    }
    ...CardExpiryFragment
  }
  ${CARD_EXPIRY_FRAGMENT}
`;

/**
 * What somebody may do to a card as it stands now. Every menu, sheet and button asks this function, so that none offers
 * what another one refuses.
 */
export function cardActions(card: CardActionsFragment) {
  const { isCancelled } = frozenReasonFlags(card.frozenReason);
  const { permittedActions, budget, userAllocation, frozen } = card;
  const may = budget?.retired ? null : permittedActions;
  const isPhysical = card.type === CardType.PHYSICAL;
  const mayEdit = card.fundType === CardFundType.BUDGET ? may?.update : may?.updateMember;
  const canDelete = !isPhysical && Boolean(may?.delete);
  return {
    /** Puts the holder's newer card in this one's place. */
    activateNew: Boolean(may?.activateForUser),
    freeze: !frozen && Boolean(may?.toggleFrozen),
    unfreeze: Boolean(frozen && may?.toggleFrozen) && !isCancelled,
    edit: Boolean(mayEdit) && !isCancelled && !userAllocation?.isSingleCardBudget,
    viewHistory: !isPhysical,
    delete: canDelete,
    replace: !canDelete && Boolean(may?.requestPhysical),
  };
}
