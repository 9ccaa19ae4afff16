/*
 * Loads a user's own and company address with one query and derives which of them is the default.
 * The result also bundles the formatting and box helpers, so a screen gets them from the same
 * call. Until data arrives, the addresses are undefined and the company flag is false.
 */
import type { OperationVariables, TypedDocumentNode } from "@apollo/client";
import type { MailingAddressesFragment } from "~/generated/api";
import { useQuery } from "../graphql/useQuery";
import { type Address, emptyAddress, formatAddress } from "./addressFormats";
import { CURRENT_USER_COMPANY_MAILING_ADDRESS_QUERY, USER_COMPANY_MAILING_ADDRESS_QUERY } from "./addressQueries";
import { checkIsPoBox } from "./poBox";

type Answer = { user: (MailingAddressesFragment & { id: string }) | null };

/** Where mail reaches somebody and their company: the signed-in user, or another one. */
export function useAddress(userId?: string) {
  // Both queries name their result `user`, which is what makes the cast to one Answer type hold.
  const query = userId ? USER_COMPANY_MAILING_ADDRESS_QUERY : CURRENT_USER_COMPANY_MAILING_ADDRESS_QUERY;
  const { data, loading } = useQuery(query as TypedDocumentNode<Answer, OperationVariables>, {
    variables: userId ? { userId } : {},
  });
  const user = data?.user;
  const userAddress = user?.defaultOrMostRecentlyUpdatedAddress ?? undefined;
  const companyAddress = user?.company?.mailingAddress ?? undefined;
  // When true, the default is the company's address even if that is missing; otherwise it is the
  // person's own, then the company's.
  const useCompanyMailingAddress = user?.useCompanyMailingAddress === true;
  return {
    loading,
    userAddress,
    companyId: user?.company?.id,
    companyAddress,
    useCompanyMailingAddress,
    defaultAddress: useCompanyMailingAddress ? companyAddress : (userAddress ?? companyAddress),
    currentUserId: user?.id,
    emptyAddress,
    formatAddress,
    /** Whose name stands on a parcel to this address. */
    getAddressOwner(address?: Pick<Address, "id"> | null, forCompany = false): string {
      // Without the undefined check, a missing address and a missing company address would compare
      // as equal, and the company would be named as owner.
      const isCompanys = forCompany || (companyAddress !== undefined && address?.id === companyAddress.id);
      return (isCompanys ? user?.company?.name : user?.displayName) ?? "";
    },
    checkIsPoBox,
  };
}
