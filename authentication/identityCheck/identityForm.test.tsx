/*
 * Walks through the passport way of the identity form in a browser, with one submission that fails
 * and one that succeeds. It covers the form, the country list, the confirmation sheet and the
 * status screen together, and in the end reads the request that was sent.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "~/app/core/navigation/openScreen";
import { button } from "~/testing/screen";
import { openSignInScreens } from "../testing/openSignInScreens";

test("a submission that fails can be repeated, and sends a passport or a number, never both", async () => {
  const phone = await openSignInScreens();
  await phone.logIn("identity-failed@corvena.test", "chooseSecondaryAuth");
  await expect.element(page.getByText("Sign in options")).toBeVisible(); // or it would open over the form
  openScreen("ofacInfoCollection");
  await page.getByLabelText("Date of birth").fill("04121990");
  // Typed on purpose before the switch, to show that it isn't sent along with the passport.
  await page.getByLabelText("Social security number").fill("123456789");
  await page.getByLabelText("I do not have a SSN").click();
  await page.getByLabelText("Passport number").fill("C01X00T47");
  // The country is still missing, and a passport number alone isn't enough.
  await expect.element(button("Submit")).toBeDisabled();
  await page.getByText("Select country").click();
  await page.getByPlaceholder("Search").fill("united");
  await expect.element(page.getByText("United States")).not.toBeInTheDocument();
  await page.getByText("United Kingdom").click();

  const answer = vi.mocked(fetch).getMockImplementation()!;
  // Queries go on to the usual answers. The first mutation fails and puts the usual implementation
  // back before it answers, so the second one succeeds.
  vi.mocked(fetch).mockImplementation(async (address, request) => {
    if (!String(request?.body).includes("mutation")) return answer(address, request);
    vi.mocked(fetch).mockImplementation(answer);
    return Response.json({ errors: [{ message: "Out of order" }] });
  });
  await button("Submit").click();
  await expect.element(page.getByText("•••••0T47")).toBeVisible();
  await button("Confirm").click();
  await expect.element(page.getByText("Submission failed")).toBeVisible();
  await button("Ok").click();

  // Nothing is filled in again, so this also shows that the form kept its input.
  await button("Submit").click();
  await button("Confirm").click();
  await expect.element(page.getByText("We're currently verifying your identity.")).toBeVisible();
  // The last call is the second submission. Its input must have no `socialSecurityNumber`.
  const [, request] = vi.mocked(fetch).mock.lastCall!;
  expect(JSON.parse(String(request?.body)).variables.input).toEqual({
    userId: expect.any(String),
    dateOfBirth: "1990-04-12",
    passportNumber: "C01X00T47",
    passportCountry: "GB",
  });
});
