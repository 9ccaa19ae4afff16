import type { Types } from "~/generated/api";
import type { Context, Fields } from "../features";
import { readAddress, uploadAddress } from "../storage/storage";
import { perSandbox } from "../store";

/** A new address with each answer would have the app load the picture each time. */
const addressesOf = perSandbox(() => new Map<string, { address: string; until: number }>());

const keptMs = 10 * 60_000;

/** Where somebody's picture can be read, when they have one. */
export function pictureOf(user: Types["User"] | null | undefined, context: Context): string | null {
  const path = user?.avatarUrl;
  if (!path) return null;
  const known = addressesOf(context.store).get(path);
  if (known && known.until > Date.now()) return known.address;
  const address = readAddress(context, path);
  addressesOf(context.store).set(path, { address, until: Date.now() + keptMs });
  return address;
}

export const fields: Fields = {
  User: {
    avatarUrl: (user, _, context) => pictureOf(user, context),
  },
  Mutation: {
    generateAvatarUploadUrl: (_, __, context) => ({ url: uploadAddress(context) }),
  },
};
