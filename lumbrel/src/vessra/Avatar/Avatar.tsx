/*
 * Turns records into what BaseAvatar can draw. Each record avatar takes its own prop out, spreads
 * the rest, and then sets the text and whatever else it derives, so the order of the props decides
 * who wins. A missing record gives empty initials instead of an error.
 */
import type { ReactNode } from "react";
import { BaseAvatar, type BaseAvatarProps } from "./BaseAvatar";
import { GenericAvatar } from "./GenericAvatar";
import { type AvatarUser, firstCharacter, getCompanyInitials, getUserInitials } from "./initials";

type Text = string | null;

type AvatarMerchant = {
  cleanedMerchantName?: Text;
  merchantName?: Text;
  merchantLogoUrl?: Text;
  /** A ready picture, shown as it is. */
  avatarUrlImageOverride?: ReactNode;
};

/** What an avatar finds in its record replaces what the caller passes under the same name. */
export const Avatar = {
  // Without a user the picture is undefined even if the caller passed an `avatarUrl`.
  UserAvatar: ({ user, ...avatar }: BaseAvatarProps & { user?: AvatarUser | null }) => (
    <BaseAvatar {...avatar} text={getUserInitials(user)} avatarUrl={user?.avatarUrl} />
  ),
  CompanyAvatar: ({ company, ...avatar }: BaseAvatarProps & { company?: { name?: Text; avatarUrl?: Text } | null }) => (
    <BaseAvatar {...avatar} text={getCompanyInitials(company?.name)} avatarUrl={company?.avatarUrl} />
  ),
  BudgetAvatar: ({ budget, ...avatar }: BaseAvatarProps & { budget?: { name?: Text } | null }) => (
    <BaseAvatar {...avatar} text={firstCharacter(budget?.name)} darkMode />
  ),
  // Sets no `avatarUrl`, so a caller's own still gets through and goes before the card icon.
  CardAvatar: ({ cardName, ...avatar }: BaseAvatarProps & { cardName?: Text }) => (
    <BaseAvatar {...avatar} text={firstCharacter(cardName)} darkMode />
  ),
  // The names are joined by `||`, so an empty cleaned name gives way to the raw one just as null
  // does.
  MerchantAvatar: ({ transaction, ...avatar }: BaseAvatarProps & { transaction?: AvatarMerchant | null }) => (
    <BaseAvatar
      {...avatar}
      text={firstCharacter(transaction?.cleanedMerchantName || transaction?.merchantName)}
      avatarUrl={transaction?.merchantLogoUrl}
      avatarUrlImageOverride={transaction?.avatarUrlImageOverride}
      darkMode
    />
  ),
  GenericAvatar,
};
