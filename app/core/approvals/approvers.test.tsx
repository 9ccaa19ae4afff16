/*
 * Renders `ApproversTagField` inside the app in a browser and reads the screen, for enough
 * approvals, for a denial and for a long list of candidates. What must be absent is looked for
 * only after something else has appeared, so a page that is still empty can't pass.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { button, shown } from "~/testing/screen";
import { openCoreApp } from "../testing/openCoreApp";
import { ApproversTagField } from "./ApproversTagField";
import type { Reviewer } from "./reviewers";

const person = (displayName: string) => ({ id: displayName, displayName });
/**
 * Without `reviewedAt` the decisions carry no date.
 */
const decided = (status: string, name: string): Reviewer => ({ status, approverType: "ADMIN", user: person(name) });
const waiting: Reviewer = { status: "WAITING", approverType: "BOOKKEEPER" };

// The count runs over all three reviewers, while `isApproved` narrows the opened chain to the two
// who approved.
test("where two of three were enough, the summary opens to those two", async () => {
  const reviewers = [decided("APPROVED", "Ann"), decided("APPROVED", "Bob"), waiting];
  await openCoreApp(<ApproversTagField reviewers={reviewers} isApproved currentUserId="Bob" />);
  await button("2 of 3 approvals complete").click();
  await shown("Admin (Ann)");
  await shown("Admin (You)");
  expect(page.getByText("Bookkeeper").elements()).toEqual([]);
});

// The lower-case "denied" counts too, as statuses are compared in upper case.
test("one denial settles it, whoever else has approved", async () => {
  await openCoreApp(<ApproversTagField reviewers={[decided("APPROVED", "Ann"), decided("denied", "Bob"), waiting]} />);
  await shown("Bob (Admin)");
  expect(page.getByText("Ann").elements()).toEqual([]);
});

// Five candidates less the three in the line leave "+2 more...". Both of the same name must appear
// in the sheet, which works because its keys are positions.
test("all who can decide are a press away, also those of the same name", async () => {
  const eligibleReviewers = ["Ann", "Bob", "Cy", "Dee", "Dee"].map(person);
  await openCoreApp(<ApproversTagField reviewers={[{ ...waiting, eligibleReviewers }]} />);
  await page.getByText("+2 more...").click();
  await expect.poll(() => page.getByRole("dialog").getByText("Dee").elements()).toHaveLength(2);
});
