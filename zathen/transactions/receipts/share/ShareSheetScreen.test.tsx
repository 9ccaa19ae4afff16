/*
 * Drives the share screen in a browser against a sandbox backend. shareThree brings each test to
 * the same point: signed in, three files shared, a purchase chosen. The tests then take over
 * single mutations with meet, to fail an attachment, refuse a company switch or hold one open, and
 * check which files remain and what the app shows.
 */
import { beforeEach, expect, onTestFinished, test } from "vitest";
import { page } from "vitest/browser";
import { setFeatureFlagsService, setProductAnalytics } from "~/app/configuration/registries";
import type { PickerFile } from "~/app/core/filePicker";
import { featureScreens, useCoreNavigation } from "~/app/core/navigation";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { copyToCaches } from "~/platform/files";
import { closedGate } from "~/testing/gate";
import { button, shown } from "~/testing/screen";
import { sendUploadsThroughFetch } from "~/testing/uploads";
import * as routes from "../../routes";
import { ShareSheetScreen } from "./ShareSheetScreen";

/** Stands for the list of somebody's companies. */
function CompanyList({ onSelectCompanyCallback }: { onSelectCompanyCallback(companyId: string): void }) {
  // Goes back before it reports the choice, so the share screen is in front again when the switch
  // begins.
  const { goBack } = useCoreNavigation();
  const choose = () => {
    goBack();
    onSelectCompanyCallback(btoa("Company:2"));
  };
  return (
    <button type="button" onClick={choose}>
      The other company
    </button>
  );
}
/**
 * Registered under the name that useShareCompany opens, so that pressing the company row leads to
 * this list.
 */
const companies = featureScreens("company", { CompanySelectBottomSheet: { Component: CompanyList } });

beforeEach(() => {
  setProductAnalytics({ track() {} });
  // With the flag on, uploads go through AddReceiptObjectsMutation, the one that the first test
  // intercepts.
  setFeatureFlagsService({ fetchFlags: async (defaults) => ({ ...defaults, addReceiptObjects: true }) });
  // The registries are shared by the whole module graph, so what is set here would otherwise leak
  // into the next test.
  onTestFinished(() => {
    setProductAnalytics({});
    setFeatureFlagsService({});
  });
});

async function shared(name: string): Promise<PickerFile> {
  // The content has four characters, which is the size given below.
  const path = await copyToCaches(new Blob(["%PDF"]), name);
  return { uri: path, fileCopyUri: path, type: "application/pdf", name, size: 4 };
}

/** Three files that somebody of two companies has shared, who has chosen a purchase for them. */
async function shareThree() {
  const phone = await openSignedInPhone("admin@corvena.test");
  sendUploadsThroughFetch();
  const documents = await Promise.all(["tea.pdf", "taxi.pdf", "lunch.pdf"].map(shared));
  // Adds the company list to the overlays of the routes; the spread below then puts this longer
  // list in place of theirs.
  const overlays = [...routes.overlays, ...companies];
  await openCoreApp(<ShareSheetScreen documents={documents} />, { ...routes, overlays });
  await button("Please select").click();
  await page
    .getByRole("button", { name: /^Hopalong Cabs/ })
    .first()
    .click();
  // Waits until the choice has reached the screen, since "Add receipt" is disabled without a
  // purchase.
  await expect.element(page.getByTestId("selected transaction").first()).toHaveTextContent("Hopalong Cabs");
  return phone;
}

/**
 * Reads the page as it is at that moment, without waiting, so call it after something awaited has
 * shown that the screen is up to date.
 */
const files = () =>
  page
    .getByTestId("photo of receipt")
    .elements()
    .map((file) => file.getAttribute("aria-label"));

const add = page.getByRole("button", { name: "Add receipt" });

test("a file that fails stays, whichever it is, and is the only one to be sent again", async () => {
  const { meet, sandbox } = await shareThree();
  // Counts only the three shared names, so that other receipts in the sandbox don't matter.
  const attached = () =>
    sandbox.store.all("Receipt").flatMap(({ filename }) => (/^(tea|taxi|lunch)/.test(filename!) ? filename : []));
  let attempts = 0;
  meet("AddReceiptObjectsMutation", async (answer) => {
    attempts += 1;
    // Only the first attachment fails. The files are sent together, so which one that is isn't
    // fixed, and the test reads the one left over from the screen.
    return attempts === 1 ? Response.json({ data: null, errors: [{ message: "no" }] }) : answer();
  });
  await add.click();
  await shown("Looks like we had some trouble uploading your file.");
  expect(attached()).toHaveLength(2);
  const [left, ...others] = files();
  expect(others).toEqual([]);
  expect(attached()).not.toContain(left);

  await button("Ok").click();
  await add.click();
  await shown("Transaction details");
  expect(attached().toSorted()).toEqual(["lunch.pdf", "taxi.pdf", "tea.pdf"]);
  // Three attempts at first and one more for the file that failed make 4; sending all three again
  // would make 6.
  expect(attempts).toBe(4);
});

test("a company that can't be switched to isn't shown as if it were", async () => {
  const { meet } = await shareThree();
  meet("SetDefaultCurrentUserMutation", async () => Response.json({ errors: [{ message: "not_authorized" }] }));
  await page.getByRole("button", { name: /^Company/ }).click();
  await button("The other company").click();
  await shown("Error switching companies");
  await button("Ok").click();
  // The chosen company is put back when the switch fails, so the former name shows again.
  await expect.element(page.getByRole("button", { name: /^Company/ })).toHaveTextContent("Harbour Lane Studios");
  expect(files()).toHaveLength(3);
});

test("files wait for a purchase of the company that somebody has switched to, and the app shows it when they leave", async () => {
  const { meet, until } = await shareThree();
  // Holds back the answer to the switch, so that the test can look at the screen while it is under
  // way.
  const gate = closedGate();
  meet("SetDefaultCurrentUserMutation", async (answer) => {
    await gate.opened;
    return answer();
  });
  await page.getByRole("button", { name: /^Company/ }).click();
  await button("The other company").click();
  // The chosen purchase is dropped as soon as a company is picked, before the server has answered.
  await shown("Please select");
  await expect.element(add).toBeDisabled();
  gate.open();
  await expect.element(page.getByRole("button", { name: /^Company/ })).toHaveTextContent("Fernhill");
  expect(files()).toHaveLength(3);

  await button("Cancel").click();
  await button("Keep").click();
  // After a switch, leaving doesn't just go back but switches once more, which loads the app for
  // the new company.
  await until("loadingApp");
});
