/*
 * Keeps push tokens by user id in a map for each sandbox, and changes a set only after checking
 * that the id is the current user's.
 */
import { GraphQLError } from "graphql";
import type { Context, Fields } from "../features";
import { perSandbox } from "../store";

/** The push tokens of each person's devices. */
export const devicesOf = perSandbox(() => new Map<string, Set<string>>());

function ownDevices({ store, user }: Context, userId: string) {
  if (userId !== user.id) throw new GraphQLError("not_authorized");
  const known = devicesOf(store).get(userId) ?? new Set<string>();
  // Stores a newly made set too, or a first token added by the caller would be lost.
  devicesOf(store).set(userId, known);
  return known;
}

export const fields: Fields = {
  Mutation: {
    addDevice(_, { input }, context) {
      if (input.token) ownDevices(context, input.userId).add(input.token);
      return { user: context.user };
    },
    removeDevice(_, { input }, context) {
      ownDevices(context, input.userId).delete(input.token ?? "");
      return { user: context.user };
    },
  },
};
