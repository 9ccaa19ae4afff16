/*
 * Runs conflictOf over selections made of blocked and other transactions, and compares the title
 * and message, joined by a colon, with the words expected.
 */
import { expect, test } from "vitest";
import { conflictOf } from "./reminderConflict";

/**
 * These stand for the possible reasons; an undefined one must not produce a message.
 */
const status = { notNudgeableReason: "status" };
const limit = { notNudgeableReason: "limit" };
const unknown = { notNudgeableReason: undefined };
const fine = {};

test.each([
  { blocked: [], others: [fine], told: "nothing" },
  { blocked: [unknown, unknown], others: [], told: "nothing" },
  { blocked: [limit], others: [], told: "Message limit reached: Individuals can only receive two messages per day." },
  { blocked: [status], others: [], told: "Message can't be sent: Individual cannot receive a message" },
  { blocked: [limit, limit], others: [], told: "Message limit reached: These selections" },
  { blocked: [status, status], others: [], told: "Message Conflict: These selections" },
  {
    blocked: [status, limit],
    others: [fine],
    told: "Message Conflict: Some selections cannot receive a message because either",
  },
  { blocked: [limit], others: [fine, fine], told: "Message limit reached: Some selections" },
])("of $blocked among $others it tells: $told", ({ blocked, others, told }) => {
  // The blocked ones are part of the selection, as conflictOf expects. An undefined result reads
  // "nothing", and toContain lets a row give only the telling part of a message.
  const { title, message } = conflictOf(blocked, [...blocked, ...others]) ?? {};
  expect(title ? `${title}: ${message}` : "nothing").toContain(told);
});
