import { CombinedGraphQLErrors, ServerError } from "@apollo/client/errors";
import { expect, test } from "vitest";
import { reportable } from "~/platform/reportable";
import { RequestError } from "./RequestError";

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
  expect(JSON.stringify(reportable({ failure, broken }))).not.toContain("Ada");
});
