/*
 * Checks what becomes of a failed request once `RequestError.from` has wrapped it. People may see
 * the backend's own words, while the JSON form for monitoring must hold no personal text. The
 * later tables check how the first message is sorted into a kind of refusal, and that a failing
 * status can carry such a message in its body.
 */
import { CombinedGraphQLErrors, ServerError } from "@apollo/client/errors";
import { expect, test } from "vitest";
import { reportable } from "~/platform/reportable";
import { RequestError } from "./RequestError";

/**
 * One message is a bare code and may be reported; the other holds a name and an account number and
 * must be redacted. The name is also in `data`, which must not leak either.
 */
const errors = [{ message: "not_authorized" }, { message: "Ada Quillen's account DE89370400440532013000 is closed" }];
const refused = new CombinedGraphQLErrors({ errors, data: { user: { name: "Ada Quillen" } } });
const bodyText = JSON.stringify({ message: "Ada Quillen" });
const broken = new ServerError("Status 500", { response: new Response(bodyText, { status: 500 }), bodyText });

test.each([
  { error: refused, shown: /Ada Quillen/, told: "GraphQL error: not_authorized,[REDACTED_TEXT]" },
  { error: broken, shown: /^Network error: Status 500$/, told: "Network error: Status 500" },
])("people may read what the backend says, monitoring only: $told", ({ error, shown, told }) => {
  const failure = RequestError.from(error);
  expect(failure.message).toMatch(shown);
  expect(reportable({ failure })).toMatchObject({ failure: { message: told } });
  // The raw `ServerError` goes in beside the wrapped one, since its body text holds the name as
  // well.
  expect(JSON.stringify(reportable({ failure, broken }))).not.toContain("Ada");
});

const outdated = JSON.stringify({ message: "please update before continuing" });

// The prefix "Validation Error:" is cut whatever its case, and blanks around the rest are trimmed.
// In the last row a code inside a longer sentence doesn't count as that code.
test.each([
  ["not_authorized", "notAuthorized", "not_authorized"],
  ["Validation Error:  Phone number is invalid ", "invalid", "Phone number is invalid"],
  ["Validation Error: Amount too large", "paymentLimit", "Amount too large"],
  ["DAILY virtual card limit reached", "cardLimit", "DAILY virtual card limit reached"],
  ["Refused: Insufficient Funds in budget to approve", "budgetIsShort", /^Refused/],
  ["The company exceeds daily limit", "reimbursementLimit", /^The company/],
  ["PREPAY_LIMIT_EXCEEDED", "paymentLimit", /^PREPAY/],
  ["Ada isn't not_authorized", undefined, /^Ada/],
])('the backend\'s "%s" is a refusal of the kind %s', (message, reason, said) => {
  // A second error follows each message, because only the first one decides `reason` and `said`.
  const others = [{ message: "User already exists" }];
  const refusal = RequestError.from(new CombinedGraphQLErrors({ errors: [{ message }, ...others] }));
  expect(refusal).toMatchObject({ reason, said: expect.stringMatching(said) });
});

test("an outdated app is known by a failed answer too, whose words nobody reads", () => {
  const response = new Response(outdated, { status: 400 });
  const error = RequestError.from(new ServerError("Status 400", { response, bodyText: outdated }));
  // The reason is read from the body's message, but `said` stays undefined: it takes its words
  // from GraphQL errors alone, and here there are none.
  expect([error.reason, error.said]).toEqual(["appIsOutdated", undefined]);
  expect(RequestError.from(new TypeError("Failed to fetch")).reason).toBeUndefined();
});
