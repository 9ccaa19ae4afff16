/*
 * Checks when a partly failed answer is too incomplete to show. Each row pairs the path of an
 * error with the data that came, and `lacksNeeded` must tell a lost list, record or needed amount
 * from a gap that a screen can bear.
 */
import { CombinedGraphQLErrors } from "@apollo/client/errors";
import { parse } from "graphql";
import { expect, test } from "vitest";
import { lacksNeeded } from "./lostParts";

/**
 * The `$cursor` argument marks `cards` as a list that comes in pages, and the alias `card` on
 * `node` marks a record.
 */
const query = parse(
  "query Q($cursor: ID) { me { funds cards(after: $cursor) { rows { funds } } } card: node { amount } }",
);
const answer = { me: { funds: 5, cards: { rows: [{ funds: 5 }] } }, card: { amount: 5 } };

// An error counts only if its value is missing, and NaN is missing too. With every `node` gone the
// path shortens to "plants", which is needed; with one row left it stays "plants.edges.0.node",
// which isn't. A refusal is never a loss.
test.each([
  { path: ["me", "cards"], data: { ...answer, me: { funds: 5, cards: null } }, isLacking: true },
  { path: ["me"], data: { ...answer, me: null }, isLacking: true }, // and the cards with it
  { path: ["card", "amount"], data: { ...answer, card: { amount: null } }, isLacking: true },
  { path: ["me", "funds"], data: { ...answer, me: { ...answer.me, funds: null } }, isLacking: true },
  { path: ["me", "funds"], data: answer, isLacking: false }, // known from before
  {
    path: ["me", "cards", "rows", 0, "funds"],
    data: { ...answer, me: { funds: 5, cards: { rows: [{ funds: null }] } } },
    isLacking: false,
  },
  { path: ["me", "funds"], data: { ...answer, me: { ...answer.me, funds: Number.NaN } }, isLacking: true },
  { path: ["plants", "edges", 0, "node"], data: { plants: { edges: [{ node: null }] } }, isLacking: true },
  {
    path: ["plants", "edges", 0, "node"],
    data: { plants: { edges: [{ node: null }, { node: {} }] } },
    isLacking: false,
  },
  { path: ["card"], data: { ...answer, card: null }, isLacking: true },
  {
    path: ["card", "amount"],
    data: { ...answer, card: { amount: null } },
    message: "not_authorized",
    isLacking: false,
  },
])("$path of $data", ({ path, data, message = "lost", isLacking }) => {
  const error = new CombinedGraphQLErrors({ data, errors: [{ message, path }] });
  // "me.funds" must match the end of a path, so "me.cards.rows.0.funds" isn't taken for it.
  expect(lacksNeeded(query, data, error, ["me.funds", "plants"])).toBe(isLacking);
});
