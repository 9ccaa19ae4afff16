/*
 * Tests how a form is held while its change waits for an answer. `beforeEach` puts a closed gate
 * before the answer to the card mutation, so a test can press Save, try something while nothing
 * has come back, and then call `answer` to let the result through. `sent` counts the requests, and
 * the heading tells which screen is in front.
 */
import { useState } from "react";
import { Pressable, Text, TextInput, View } from "react-native";
import { beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { setNavigatorBack } from "~/platform/backKey";
import { closedGate } from "~/testing/gate";
import { button, shown } from "~/testing/screen";
import { stepBack } from "../../navigation/stepBack";
import { useShowToast } from "../alerts";
import { useFreezeUnfreezeCard } from "../cards/cardMutations";
import { openCoreApp } from "../testing/openCoreApp";
import { openRoute } from "../testing/openRoute";
import { inTime } from "./lateAnswer";
import { flowOf } from "./ScreenStack";
import { featureScreens } from "./screens";
import { useCoreNavigation } from "./useCoreNavigation";

const Button = ({ label, onPress }: { label: string; onPress(): void }) => (
  <Pressable role="button" onPress={onPress}>
    <Text>{label}</Text>
  </Pressable>
);

function Form({ title, cardId }: { title: string; cardId: string }) {
  const { goBack, closeFlow } = useCoreNavigation();
  const showToast = useShowToast();
  const [note, setNote] = useState("");
  const [freeze] = useFreezeUnfreezeCard();
  // Closing the flow and opening the result come after a wait, so the tests also cover steps that
  // run some time after the answer itself.
  const onSuccess = async () => {
    showToast({ text: `${title} is saved.` });
    await inTime(new Promise((resolve) => setTimeout(resolve, 20))); // as a sheet that closes
    closeFlow();
    openRoute("result");
  };
  return (
    <View style={{ flex: 1, backgroundColor: "white" }}>
      <Text role="heading">{title}</Text>
      <TextInput aria-label="Note" value={note} onChangeText={setNote} />
      <Button label="Leave" onPress={goBack} />
      <Button label="Save" onPress={() => freeze({ cardId, shouldFreeze: true }, { onSuccess, onFailure() {} })} />
    </View>
  );
}

/**
 * The title tells one form from another: "Roses" and "Tulips" are two screens, not one with new
 * params.
 */
const steps = featureScreens("garden", { form: { Component: Form, getId: ({ title }) => title } });
const modals = featureScreens("garden", {
  flow: { Component: flowOf(steps) },
  result: { Component: () => <Text role="heading">Result</Text> },
});

const see = (title: string) => expect.element(page.getByRole("heading")).toHaveTextContent(title);
const pressBackKey = () => userEvent.keyboard("{Escape}");

let openForm: (title: string) => void;
let answer: () => void;
const sent = vi.fn();

beforeEach(async () => {
  const { sandbox, meet } = await openSignedInPhone();
  const gate = closedGate();
  answer = gate.open;
  // Shared by all tests, unlike the gate, so calls from the test before would be counted too.
  sent.mockClear();
  meet("FreezeUnfreezeCardMutation", (answerNow) => {
    // Counted before the gate, so that a test can see a request go out while its answer is still
    // held back.
    sent();
    return gate.opened.then(answerNow);
  });
  const cardId = sandbox.store.entity("Card", 3).id;
  openForm = (title) => openRoute("flow", { screen: "form", params: { title, cardId } });
  await openCoreApp(<Text role="heading">Home</Text>, { modals });
  setNavigatorBack(stepBack);
  openForm("Roses");
  await see("Roses");
});

test("a form is neither left nor sent again before its answer has come", async () => {
  await page.getByLabelText("Note").fill("Red ones");
  // Clicks on the element itself reach it whatever lies over it. The second one thus shows that a
  // single request goes out even when no cover stops the press.
  const save = button("Save").element() as HTMLElement;
  save.click();
  save.click();
  await pressBackKey();
  // This click waits until the button can be reached. The cover lies over it, so it gives up after
  // 300 ms, and that rejection is what is expected.
  await expect(button("Leave").click({ timeout: 300 })).rejects.toThrow();
  await see("Roses");
  answer();
  await see("Result");
  expect(sent).toHaveBeenCalledOnce();
});

test("the back key, pressed in the moment in which a form is sent, doesn't ask about what was typed", async () => {
  await page.getByLabelText("Note").fill("Red ones");
  (button("Save").element() as HTMLElement).click();
  // Sent in the same turn as the click, with no await between, so React has not drawn the held
  // state yet. It passes only because `begin` takes the back key at once and not in an effect.
  document.body.dispatchEvent(new KeyboardEvent("keydown", { key: "Escape", bubbles: true, cancelable: true }));
  // Makes sure that the change is really on its way before the absence of the question is checked.
  await expect.poll(() => sent.mock.calls.length).toBe(1);
  await expect.element(page.getByText("Discard what you've typed?")).not.toBeInTheDocument();
  answer();
  await see("Result");
});

test("an answer that comes when somebody has gone on leaves them where they are, and says what it is about", async () => {
  await button("Save").click();
  openForm("Tulips"); // as a link does
  await see("Tulips");
  answer();
  // The toast gets "Earlier: " in front because its form is no longer the one that is shown.
  await shown("Earlier: Roses is saved.");
  await see("Tulips");
  await pressBackKey();
  // Neither "Roses" nor "Result" lies between: the answered form has closed below, and its result
  // was not opened.
  await see("Home");
});

test("the back key asks for what was written on the screen in front, and not below it", async () => {
  await page.getByLabelText("Note").fill("Red ones");
  openForm("Tulips");
  await see("Tulips");
  // "Tulips" is in front with an empty note, so this press goes back without a question, although
  // "Roses" holds text. Only the next press meets that text and asks.
  await pressBackKey();
  await see("Roses");
  await pressBackKey();
  await shown("Discard what you've typed?");
});
