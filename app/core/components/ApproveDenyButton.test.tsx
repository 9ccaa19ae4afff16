/*
 * Drives the answer bar in a browser as a reviewer would, with `Review` as the caller that holds
 * the comment. Each answer is recorded together with the comment it went with, so one list shows
 * both what was pressed and what was sent.
 */
import { type ComponentProps, useState } from "react";
import { TextInput } from "react-native";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { button } from "~/testing/screen";
import { ApproveDenyButton } from "./ApproveDenyButton";

type Props = ComponentProps<typeof ApproveDenyButton>;

/**
 * The given props are spread first, so the reply and the handlers set here win over theirs.
 */
function Review({ onAnswer, ...props }: Props & { onAnswer(answer: string): void }) {
  const [reply, setReply] = useState("");
  return (
    <>
      <TextInput aria-label="Amount" />
      <ApproveDenyButton
        {...props}
        reply={reply}
        onChangedReply={setReply}
        onApprove={() => onAnswer(`approved: ${reply}`)}
        onDeny={() => onAnswer(`denied: ${reply}`)}
      />
    </>
  );
}

/**
 * Returns the very array that later presses push to, so a test can read it after its clicks.
 */
function review(props?: Props) {
  const heard: string[] = [];
  renderThemed(<Review {...props} onAnswer={(answer) => heard.push(answer)} />);
  return heard;
}

/**
 * Finds the open editor as well as the closed reply field, because both carry this test id.
 */
const comment = page.getByTestId("reply input");

test("a comment is written, changed and taken back, and goes with the answer", async () => {
  const heard = review();
  await button("+ Add comment").click();
  await userEvent.keyboard("Thanks");
  await button("End editing").click();
  await expect.element(page.getByText("Reply")).toBeVisible();
  await comment.click();
  await expect.element(comment).toHaveFocus();
  await expect.element(page.getByText("Reply")).not.toBeInTheDocument();
  await userEvent.keyboard("!");
  await button("Approve").click();
  await expect.element(page.getByText("Reply")).toBeVisible();
  await comment.click();
  // An emptied comment counts as none, so the bar offers to add one again after the answer.
  await comment.fill("");
  await button("Deny").click();
  await expect.element(button("+ Add comment")).toBeVisible();
  expect(heard).toEqual(["approved: Thanks!", "denied: "]);
});

test("whoever types in another field of the screen finds the screen as it was", async () => {
  review();
  await page.getByLabelText("Amount").click();
  await expect.element(page.getByLabelText("Amount")).toHaveFocus();
  expect(button("End editing").query()).toBeNull();
});

// `disabled` alone holds back both answers, because `isApproveDisabled` takes its value when not
// given.
test.each([
  { props: { disabled: true }, expected: [] },
  { props: { isApproveDisabled: true }, expected: ["denied: "] },
])("with $props the answers are $expected", async ({ props, expected }) => {
  const heard = review(props);
  // Without `force`, the click would wait for a disabled button to become enabled.
  await button("Approve").click({ force: true });
  await button("Deny").click({ force: true });
  expect(heard).toEqual(expected);
});
