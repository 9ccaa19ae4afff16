/*
 * Writes answers to different queries about the same record into the shared cache and reads them
 * back, to show what is joined and what is replaced. Objects without an id are joined, lists are
 * replaced, and records with an id collect the fields of all who ask for them.
 */
import { gql } from "@apollo/client";
import { beforeEach, expect, test } from "vitest";
import { cache } from "./cache";

// The cache belongs to the module and the tests use the same ids, so one test's fields would
// otherwise turn up in the next.
beforeEach(() => cache.reset());

const ofPurchase = (fields: string) => gql`{ node(id: "1") { ... on Transaction { id ${fields} } } }`;
/**
 * The type name is needed to match `... on Transaction` and to find the type's merge policy. "1"
 * isn't valid Base64, so the record is kept under "1" itself.
 */
const purchase = (fields: object) => ({ node: { __typename: "Transaction", id: "1", ...fields } });

test("a screen keeps what it has read of an object without an id when another screen reads other fields", () => {
  const first = ofPurchase("nudgeDetails { isNudgeable }");
  const second = ofPurchase("nudgeDetails { notNudgeableReason }");
  cache.writeQuery({
    query: first,
    data: purchase({ nudgeDetails: { __typename: "NudgeDetails", isNudgeable: false } }),
  });
  cache.writeQuery({
    query: second,
    data: purchase({ nudgeDetails: { __typename: "NudgeDetails", notNudgeableReason: "limit" } }),
  });
  // `readQuery` gives null as soon as one selected field is missing. Had the second write replaced
  // the object, only `notNudgeableReason` would be left and this would fail.
  expect(cache.readQuery({ query: first })).toMatchObject(purchase({ nudgeDetails: { isNudgeable: false } }));
});

test("lists of objects without an id are replaced, not joined", () => {
  const query = ofPurchase("reviewers { status }");
  // The second list is written over the first without a reset. Joined they would have three
  // entries; two are expected, and `toMatchObject` also compares the length of lists.
  for (const statuses of [["WAITING"], ["APPROVED", "WAITING"]]) {
    const reviewers = statuses.map((status) => ({ __typename: "TransactionReviewer", status }));
    cache.writeQuery({ query, data: purchase({ reviewers }) });
    expect(cache.readQuery({ query })).toMatchObject(purchase({ reviewers }));
  }
});

test("two screens keep what each reads of a company's programs, by whichever name they know them", () => {
  const ofPrograms = (fields: string) =>
    gql`{ node(id: "2") { ... on Company { id companyPrograms { edges { node { id ${fields} } } } } } }`;
  // The second write replaces the list of edges, but its edge refers to the same program "3". That
  // record then holds `uuid` and `networkName`, and the billing record "4" holds 5 as `balanceDue`
  // and 7 as `accruedBalance`.
  const write = (query: ReturnType<typeof gql>, fields: object) => {
    const node = { __typename: "CompanyProgram", id: "3", ...fields };
    const companyPrograms = {
      __typename: "CompanyProgramConnection",
      edges: [{ __typename: "CompanyProgramEdge", node }],
    };
    cache.writeQuery({ query, data: { node: { __typename: "Company", id: "2", companyPrograms } } });
  };
  const due = ofPrograms("uuid billingInfo { id balanceDue }");
  const accrued = ofPrograms("networkName billingInfo { id accruedBalance }");
  write(due, { uuid: "program-1", billingInfo: { __typename: "BillingInfo", id: "4", balanceDue: 5 } });
  write(accrued, { networkName: "VISA", billingInfo: { __typename: "BillingInfo", id: "4", accruedBalance: 7 } });
  expect(cache.readQuery({ query: due })).not.toBeNull();
  expect(cache.readQuery({ query: accrued })).not.toBeNull();
});
