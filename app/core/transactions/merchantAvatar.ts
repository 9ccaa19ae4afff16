/*
 * Asks for the merchant's logo and names and flattens them into a plain model. Without a
 * transaction the model is still an object, with each field undefined, so callers needn't check
 * for null.
 */
import type { MerchantAvatarFragment } from "~/generated/api";
import { gql } from "../graphql/gql";

export const MERCHANT_AVATAR_FRAGMENT = gql<"MerchantAvatarFragment">`
  fragment MerchantAvatarFragment on Transaction {
    id
    merchantLogoUrl
    merchantName
    cleanedMerchantName
  }
`;

export type MerchantAvatarModel = ReturnType<typeof MerchantAvatarFragmentToModel>;

export const MerchantAvatarFragmentToModel = (transaction?: MerchantAvatarFragment | null) => ({
  merchantLogoUrl: transaction?.merchantLogoUrl,
  merchantName: transaction?.merchantName,
  cleanedMerchantName: transaction?.cleanedMerchantName,
});
