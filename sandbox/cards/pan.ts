/*
 * Hands out a card's full number in two steps. The mutation checks the caller's rights and files a
 * permit under a random token; the route, which is given no user, trades that token for the
 * number. Both use the same map of the sandbox.
 */
import { GraphQLError } from "graphql";
import type { Fields, Routes } from "../features";
import { perSandbox } from "../store";
import { cardPermissions } from "./cards";
import { seenCard } from "./use";

const lifetimeMs = 60_000;

type Permit = { lastFour: string; expires: number };

/** Tokens that show a card's number, each once. */
const permitsOf = perSandbox(() => new Map<string, Permit>());

/** A number that ends as the card's does and adds up as real ones do, but belongs to nobody. */
function numberOf(lastFour: string): string {
  const isRight = (digits: string) => {
    const sum = [...digits].reverse().reduce((total, digit, place) => {
      const value = Number(digit) * (place % 2 ? 2 : 1);
      return total + (value > 9 ? value - 9 : value);
    }, 0);
    return sum % 10 === 0;
  };
  // The tried digit isn't doubled, so the ten sums are consecutive and exactly one is divisible by
  // 10. For 1001 the other digits add up to 11, so 9 fits.
  const candidates = Array.from({ length: 10 }, (_, digit) => `40000000000${digit}${lastFour}`);
  return candidates.find(isRight)!;
}

export const fields: Fields = {
  Mutation: {
    getPanToken(_, { input }, context) {
      const known = context.store.all("Card").find(({ token }) => token === input.cardToken);
      const card = seenCard(context, known?.id ?? "");
      if (!cardPermissions(card, context).viewSensitive) throw new GraphQLError("not_authorized");
      const token = crypto.randomUUID();
      permitsOf(context.store).set(token, { lastFour: card.lastFour!, expires: Date.now() + lifetimeMs });
      return { token };
    },
  },
};

export const routes: Routes = {
  async "POST /de/rest/pan"(request, store) {
    const { token } = await request.json().catch(() => ({}));
    const permit = permitsOf(store).get(token);
    // Deleted before the check, so that even an expired token is used up by its first try.
    permitsOf(store).delete(token);
    if (!permit || permit.expires < Date.now()) return Response.json({ message: "Unauthorized" }, { status: 401 });
    const cardNumber = numberOf(permit.lastFour);
    // The remainder keeps the code between 100 and 999: 1001 leaves 101 and gives 201.
    return Response.json({ cardNumber, cvv: String(100 + (Number(permit.lastFour) % 900)) });
  },
};
