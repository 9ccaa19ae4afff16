/*
 * Asks the backend for the user's state and turns it into the flags and the card title that the
 * banners are chosen by. The translation is a plain function apart from the hook, so it also works
 * on a person made up by hand.
 */
import type { RestrictedBannersQuery } from "~/generated/api";
import { gql } from "../graphql/gql";
import { useQuery } from "../graphql/useQuery";
import { CardType, FrozenReason, UserRole } from "../schemaEnums";

const RESTRICTED_BANNERS_QUERY = gql<"RestrictedBannersQuery">`
  query RestrictedBannersQuery {
    currentUser {
      id
      frozen
      frozenReason
      primaryRole
      cardsFrozenByPolicy {
        id
        name
        type
      }
      company {
        id
        status
        frozenReason
      }
    }
  }
`;

type Person = NonNullable<RestrictedBannersQuery["currentUser"]>;

/** Why a person can't do everything that they usually can. Only administrators are told how their company stands. */
export function restrictionsOf(user?: Partial<Person> | null) {
  const { primaryRole, company, frozen, frozenReason, cardsFrozenByPolicy } = user ?? {};
  const isAdministrator = primaryRole === UserRole.ADMIN || primaryRole === UserRole.SUPER_ADMIN;
  // For anybody but an administrator this falls back to an empty object, so a member of a closed
  // company gets closedAccount false.
  const { status, frozenReason: companyReason } = (isAdministrator && company) || {};
  return {
    closedAccount: status === "closed" || companyReason === "CLOSED",
    companyFrozenOverdue: status === "frozen" && companyReason === "OVERDUE_BALANCE",
    userHasRestrictedPermissionsByPolicy: frozenReason === FrozenReason.OUT_OF_POLICY_COMPLIANCE,
    userHasRestrictedPermissions: !!frozen,
    frozenCardsTitle: frozenCardsTitle(cardsFrozenByPolicy ?? []),
  };
}

function frozenCardsTitle(cards: NonNullable<Person["cardsFrozenByPolicy"]>): string | undefined {
  // Cards without a name drop out before the count. A nameless virtual card beside a physical one
  // leaves one name, and the title speaks of a single physical card.
  const names = cards.map(({ type, name }) => (type === CardType.PHYSICAL ? "physical" : name)).filter(Boolean);
  if (names.length > 1) {
    return `You have ${names.length} cards frozen. To unfreeze your cards, complete your transactions.`;
  }
  return names[0] ? `Your ${names[0]} card is frozen. To unfreeze your card, complete your transactions.` : undefined;
}

export function useRestrictionBannersQuery() {
  const { data, refetch } = useQuery(RESTRICTED_BANNERS_QUERY, { changesRarely: true });
  // Without a user, as before the first answer, every flag is false and the title undefined, so no
  // banner shows.
  return { ...restrictionsOf(data?.currentUser), refetch };
}
