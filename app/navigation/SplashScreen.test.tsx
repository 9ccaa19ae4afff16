/*
 * Runs the splash on a started phone whose start-up request gets a chosen answer, and checks what
 * a person then sees: the loading indicator, the offer to try again or the demand to update. The
 * answer is set before the PIN is chosen, so that it is in place when the user's data are asked
 * for.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { shown } from "~/testing/screen";
import { openCoreApp } from "../core/testing/openCoreApp";
import { loggedInUser } from "../user/loggedInUser";
import { openStartedPhone } from "../user/testing/openStartedPhone";
import { configureSplashFeature } from "./configureStartFeatures";
import { SplashScreen } from "./SplashScreen";

const offline = () => Promise.reject(new TypeError("Failed to fetch"));

async function openSplash(answer: typeof fetch) {
  const phone = await openStartedPhone();
  phone.answerStartUp(answer);
  configureSplashFeature();
  await openCoreApp(<SplashScreen />);
  await phone.choosePin("1379");
  return phone;
}

test("data that couldn't be had are asked for again, also when they failed behind the lock", async () => {
  // Holds the reject function of the pending request, so that the test decides when the connection
  // is lost.
  let loseConnection = () => {};
  const phone = await openSplash(
    () =>
      new Promise((_, reject) => {
        loseConnection = () => reject(new TypeError("Failed to fetch"));
      }),
  );
  await vi.waitFor(() => expect(phone.startUpRequests()).toBe(1));
  await expect.element(page.getByTestId("loading")).toBeVisible();
  // The lock comes while the request is still open, so the failure arrives behind it and must
  // still be shown after unlocking.
  await phone.send({ type: "RENEW_AUTH_REQUESTED" }, "needsSecondaryAuth");
  loseConnection();
  await phone.enterPin();
  await phone.until("loggedIn");
  await shown("We can't reach our servers");

  phone.answerStartUp(offline);
  // A locator looks for its element anew at each use, so it also finds the button of a later error
  // view.
  const tryAgain = page.getByRole("button", { name: "Try again" });
  await tryAgain.click();
  await vi.waitFor(() => expect(phone.startUpRequests()).toBe(2));
  phone.answerStartUp();
  await tryAgain.click();
  await vi.waitFor(() => expect(loggedInUser.get()?.email).toBe("member@corvena.test"));
  await expect.element(page.getByTestId("loading")).toBeVisible(); // the navigator shows the tabs in its place
});

/**
 * The telling message lies deep in the extensions, while the outer one is the same for every case.
 */
const graphQLError = (message: string) => ({
  data: null,
  errors: [{ message: "Bad request", extensions: { response: { status: 400, body: { message } } } }],
});

// The first two texts differ in case and in the words around them, yet both demand an update. The
// third row has the shape of the first, so only its text makes the difference.
test.each([
  ["a GraphQL error", 200, graphQLError("PLEASE UPDATE BEFORE CONTINUING, thank you"), "Time to update"],
  ["a refused request", 400, { message: "Please update before continuing" }, "Time to update"],
  ["another error", 200, graphQLError("Please try later"), "We can't reach our servers"],
])("%s at the start", async (_, status, answer, text) => {
  // Builds a response per request, because a body can be read only once.
  await openSplash(async () => Response.json(answer, { status }));
  await shown(text);
});
