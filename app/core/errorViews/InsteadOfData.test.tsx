/*
 * Checks which view `InsteadOfData` chooses for an error, and how trying again behaves. Errors
 * pass through `RequestError.from`, as the choice rests on the reason and the refusal that it
 * derives. The later tests hand in their own `refetch`, to hold a retry open or to count the
 * calls.
 */
import { CombinedGraphQLErrors, ServerError } from "@apollo/client/errors";
import { NavigationContainer } from "@react-navigation/native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { RequestError } from "../graphql/RequestError";
import { InsteadOfData } from "./InsteadOfData";

const answered = (bodyText: string) =>
  RequestError.from(new ServerError("Bad request", { bodyText, response: new Response(bodyText, { status: 400 }) }));

// The demand for an update must match as a whole, though in any case: one full stop more makes it
// an ordinary failure. So do a body that isn't JSON and one that is JSON but no object.
test.each([
  { body: '{"message":"PLEASE UPDATE BEFORE CONTINUING"}', shown: "Time to update" },
  { body: '{"message":"Please update before continuing."}', shown: "We can't reach our servers" },
  { body: "<h1>Bad gateway</h1>", shown: "We can't reach our servers" },
  { body: "null", shown: "We can't reach our servers" },
])("the answer $body shows: $shown", async ({ body, shown }) => {
  // The update view asks for the navigation, so it needs a container around it.
  renderThemed(
    <NavigationContainer>
      <InsteadOfData error={answered(body)} refetch={async () => {}} />
    </NavigationContainer>,
  );
  await expect.element(page.getByText(shown)).toBeVisible();
});

test.each([
  ["not_authorized", "We can't show you this"],
  ["The people are lost", "We can't reach our servers"],
])("the backend's word %s shows: %s", async (message, shown) => {
  const error = RequestError.from(new CombinedGraphQLErrors({ errors: [{ message }] }));
  renderThemed(<InsteadOfData error={error} refetch={async () => {}} />);
  await expect.element(page.getByText(shown)).toBeVisible();
});

test("a second failure can be tried again as well", async () => {
  let fail = () => {};
  const refetch = () =>
    new Promise<never>((_, reject) => {
      // Each call puts its own reject here, so the test decides when the loading indicator may go.
      fail = () => reject(new Error("still offline"));
    });
  renderThemed(<InsteadOfData error={answered("")} refetch={refetch} />);
  // The second round finds the button only if a rejected `refetch` ends the retry just as a
  // successful one does.
  for (const _ of [1, 2]) {
    await page.getByText("Try again").click();
    await expect.element(page.getByTestId("loading")).toBeVisible();
    fail();
  }
  await expect.element(page.getByText("Try again")).toBeVisible();
});

test.each([
  { kind: "lost", error: RequestError.from(new TypeError("Network request failed")), times: 1 },
  { kind: "refused", error: undefined, times: 0 },
])("once there is a network again, what was $kind is asked for $times times", async ({ error, times }) => {
  const refetch = vi.fn(async () => {});
  renderThemed(<InsteadOfData error={error} refetch={refetch} />);
  await expect.element(page.getByText("Try again")).toBeVisible();
  // Listeners run before `dispatchEvent` returns, so the calls can be counted at once.
  dispatchEvent(new Event("online"));
  expect(refetch).toHaveBeenCalledTimes(times);
});
