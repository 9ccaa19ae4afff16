import { CombinedGraphQLErrors, ServerError } from "@apollo/client/errors";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { openCoreApp } from "../core/testing/openCoreApp";
import { configureSplashFeature } from "./configureStartFeatures";
import { SplashScreen } from "./SplashScreen";

const shown = (text: string) => expect.element(page.getByText(text)).toBeVisible();

async function openSplash() {
  const phone = await openSignedInPhone();
  await phone.send({ type: "APP_RELAUNCHED" }, "loadingApp");
  configureSplashFeature();
  await openCoreApp(<SplashScreen />);
  await expect.element(page.getByTestId("loading")).toBeVisible();
  return phone;
}

test("data that couldn't be had are asked for again, also when the app was locked in between", async () => {
  const phone = await openSplash();
  await phone.send({ type: "ERROR", error: new TypeError("Network request failed") }, "loggedIn");
  await shown("We can't reach our servers");
  await phone.send({ type: "RENEW_AUTH_REQUESTED" }, "needsSecondaryAuth");
  await phone.enterPin();
  await phone.until("loggedIn");
  await page.getByRole("button", { name: "Try again" }).click();
  await phone.until("loadingApp");
  await expect.element(page.getByTestId("loading")).toBeVisible();
});

const graphQLError = (message: string) =>
  new CombinedGraphQLErrors({
    errors: [{ message: "Bad request", extensions: { response: { status: 400, body: { message } } } }],
  });

const refused = (bodyText: string) =>
  new ServerError("Bad request", { bodyText, response: new Response(bodyText, { status: 400 }) });

test.each([
  ["a GraphQL error", graphQLError("PLEASE UPDATE BEFORE CONTINUING, thank you"), "Time to update"],
  ["a refused request", refused('{"message":"Please update before continuing"}'), "Time to update"],
  ["another error", graphQLError("Please try later"), "We can't reach our servers"],
])("%s at the start", async (_, error, text) => {
  const phone = await openSplash();
  await phone.send({ type: "ERROR", error }, "loggedIn");
  await shown(text);
});
