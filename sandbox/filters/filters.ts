/*
 * Lists cards and merchant names to filter purchases by. Both lists first drop what the caller may
 * not read, then apply the arguments, and leave sorting and paging to `connection`.
 */
import { isCardFound } from "../cards/cards";
import { visibilityFor } from "../company/visibility";
import { connection } from "../connection";
import type { Fields } from "../features";

/** What lists of purchases can be filtered by. */
export const fields: Fields = {
  Company: {
    allCards(_, { search, includeDeleted, userId: userIds, ...page }, context) {
      const found = context.store
        .all("Card")
        .filter(visibilityFor(context))
        .filter(({ user }) => !userIds?.length || userIds.includes(user?.id ?? null))
        .filter((card) => (includeDeleted !== false || !card.deleted) && isCardFound(card, search));
      // Deleted cards rank last, the others go by name, and the id settles equal names so that
      // cursors stay exact.
      return connection(found, page, ({ deleted, name, id }) => [deleted ? 1 : 0, name ?? "", id]);
    },
    merchantNames(_, { startsWith, userId: userIds, ...page }, context) {
      const beginning = (startsWith ?? "").trim().toLowerCase();
      // Names are taken from purchases that the caller may read, so a merchant known only from
      // others' purchases doesn't show up.
      const names = context.store
        .all("Transaction")
        .filter(visibilityFor(context))
        .filter(({ user }) => !userIds?.length || userIds.includes(user?.id ?? null))
        .flatMap(({ cleanedMerchantName }) => cleanedMerchantName ?? []);
      const found = [...new Set(names)].filter((name) => name.toLowerCase().startsWith(beginning));
      // The name alone will do as a rank, since the set has removed duplicates.
      return connection(found, page, (name) => [name]);
    },
  },
};
