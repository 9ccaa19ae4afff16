/*
 * Opens two small screens in a signed-in app, a form and a page, and checks when leaving them asks
 * first. Each screen hands the same goBack to its header, so what decides is the screen's role and
 * the kind of text it holds. Every test starts from an empty screen, whose route is called
 * "screen" and to which a successful leave returns.
 */
import { useState } from "react";
import { TextInput, View } from "react-native";
import { beforeEach, expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { setNavigatorBack } from "~/platform/backKey";
import { button, shown } from "~/testing/screen";
import { stepBack } from "../../navigation/stepBack";
import { ApproveDenyButton } from "../components/ApproveDenyButton";
import { currentRoute, openCoreApp } from "../testing/openCoreApp";
import { openRoute } from "../testing/openRoute";
import { featureScreens } from "./screens";
import { useCoreNavigation } from "./useCoreNavigation";

function Form() {
  const { goBack } = useCoreNavigation();
  return (
    <View>
      <SubPageHeader title="Roses" navigationDismiss={goBack} />
      <TextInput aria-label="Note" />
      <ApproveDenyButton label="Save" onApprove={goBack} />
    </View>
  );
}

function Purchase() {
  const { goBack } = useCoreNavigation();
  const [reply, setReply] = useState("");
  return (
    <View>
      <SubPageHeader title="Purchase" navigationDismiss={goBack} />
      <TextInput aria-label="Purpose" />
      <ApproveDenyButton reply={reply} onChangedReply={setReply} />
    </View>
  );
}

/**
 * The setting isPage is what tells the two apart: on a form any unsaved text brings the question,
 * on a page only text that is still to be sent with an answer.
 */
const screens = featureScreens("garden", {
  form: { Component: Form },
  purchase: { Component: Purchase, isPage: true },
});
/**
 * Choices that aren't saved would bring another title, and that one goes first. Seeing this one
 * means that only text was found.
 */
const question = "Discard what you've typed?";

beforeEach(async () => {
  await openSignedInPhone();
  await openCoreApp(<View />, { screens });
  setNavigatorBack(stepBack);
});

test("an arrow asks for what was typed, and a form that has saved it doesn't", async () => {
  openRoute("form");
  await page.getByLabelText("Note").fill("Red ones");
  await button("back button").click();
  await shown(question);
  await button("Keep editing").click();
  await expect.poll(currentRoute).toBe("form");
  await button("back button").click();
  await button("Discard").click();
  await expect.poll(currentRoute).toBe("screen");

  // The form is filled in again so that saving has text to lose; with an empty field it would
  // close without a question anyway.
  openRoute("form");
  await page.getByLabelText("Note").fill("Red ones");
  await button("Save").click();
  await expect.poll(currentRoute).toBe("screen");
});

test("a page saves what is written on it, but for a comment that goes with an answer", async () => {
  openRoute("purchase");
  await page.getByLabelText("Purpose").fill("Lamps");
  await button("back button").click();
  await expect.poll(currentRoute).toBe("screen");

  openRoute("purchase");
  await button("+ Add comment").click();
  // The keys go to whatever has the focus, so the comment's field must have taken it by itself.
  // Escape tries another way out than the header's arrow, which is tried below with the same
  // comment still there.
  await userEvent.keyboard("Too much{Escape}");
  await shown(question);
  await button("Keep editing").click();
  await button("back button").click();
  await shown(question);
});
