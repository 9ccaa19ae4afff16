/*
 * Shows NoteField editable, not editable, empty with a placeholder, and locked, each with a state
 * of its own so that typing works.
 */
import { type ComponentProps, useState } from "react";
import { ScrollView } from "react-native";
import { NoteField } from "../NoteField";

export default { title: "Vessra/NoteField" };

function Note(props: ComponentProps<typeof NoteField>) {
  // The prop is only the starting text. It is undefined in the placeholder example, which
  // therefore starts out empty.
  const [note, setNote] = useState(props.note);
  return <NoteField {...props} note={note} onNoteChanged={setNote} />;
}

export const Examples = () => (
  <ScrollView>
    <Note customLabel="Editable note" note="This is a note field and if you click on me, you can edit me." />
    <Note customLabel="No edit note" note="This is a note field here but you can not edit me" editable={false} />
    <Note customLabel="Note w/ placeholder" placeholder="placeholder, type here" />
    <Note customLabel="Locked note" note="This is a note field but it's locked so you can't edit it." locked />
  </ScrollView>
);
