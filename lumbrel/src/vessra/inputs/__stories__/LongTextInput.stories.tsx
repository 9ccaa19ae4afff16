/*
 * Shows the note editor empty, filled and in bulk editing.
 */
import { logPress } from "~/lumbrel/stories/logPress";
import { LongTextInput } from "../LongTextInput";

export default { title: "Vessra/LongTextInput" };

/**
 * Both handlers just log, so saving or cancelling leaves the editor open.
 */
const handlers = { onTextChanged: logPress, navigationDismiss: logPress };

export const Empty = () => <LongTextInput {...handlers} placeholder="Add a note" title="title here" text="" />;

/**
 * The text has no outer spaces, so saving stays disabled until it is edited.
 */
export const PreFilled = () => (
  <LongTextInput
    {...handlers}
    placeholder="Add a note"
    text="A product designer spends the morning with the people who will use the thing, and the afternoon taking away whatever none of them had missed by lunchtime."
  />
);
PreFilled.storyName = "Pre-filled";

/**
 * The flag puts the Done button in the place of Save.
 */
export const BulkEdit = () => (
  <LongTextInput
    {...handlers}
    placeholder="Add a note"
    isBulkEdit
    text="This is a 'bulk edit' for the text input and should be displaying a different text button on the top right of this screen. Hopefully I'm right about that."
  />
);
