import { InMemoryCache, type StoreObject } from "@apollo/client";

/** Types that a fragment on `Node` matches. */
const nodeTypes = [
  "User",
  "Account",
  "Address",
  "Alert",
  "BankInfo",
  "Budget",
  "BudgetAllocationRequest",
  "BudgetTagTypeAssignment",
  "Card",
  "CardTagValueAssignment",
  "CategoryType",
  "Company",
  "CreditInfo",
  "Institution",
  "InstitutionAccount",
  "Invitation",
  "Merchant",
  "MerchantMap",
  "Payment",
  "ProtectedCard",
  "TagType",
  "TagValue",
  "Transaction",
  "TransactionTagValueAssignment",
  "UserAllocation",
  "UserAllocationRequest",
  "UserCategory",
];

/**
 * Objects without an id, of which each query asks for other fields. Their fields are merged,
 * or one screen's answer would erase what another one shows.
 */
const mergedTypes = [
  "BudgetPermittedActions",
  "CardPermittedActions",
  "CompanyPermittedActions",
  "CompanySettings",
  "DisputeInfo",
  "TransactionPermittedActions",
  "UserPermittedActions",
];

/** A global id is the Base64 form of a text that is unique over all types. One that isn't stands for itself. */
export function getApolloCacheIdFromGlobalId(id: string): string {
  try {
    return atob(id);
  } catch {
    return id;
  }
}

export const dataIdFromObject = ({ id }: Readonly<StoreObject>): string | undefined =>
  typeof id === "string" && id ? getApolloCacheIdFromGlobalId(id) : undefined;

/** What all queries have read, shared by both clients and emptied at logout. */
export const cache = new InMemoryCache({
  dataIdFromObject,
  possibleTypes: { Node: nodeTypes },
  typePolicies: Object.fromEntries(mergedTypes.map((type) => [type, { merge: true }])),
});
