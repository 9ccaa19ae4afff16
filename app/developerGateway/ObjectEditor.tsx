/*
 * Edits a flat record in a draft of its own and hands the result to the caller on leaving by the
 * back arrow. Each entry is a text field beside a delete button, and a last row adds a key. What
 * is typed passes through `parse`, which decides between number, flag and text on every change.
 * Edits replace the draft instead of changing it, so the caller's object stays as it was.
 */
import { omit } from "es-toolkit";
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { DeleteIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/DeleteIcon";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { IconButton } from "~/lumbrel/src/orvane/patterns/icon-button/IconButton";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";
import { createVessraThemedStyles } from "~/lumbrel/src/vessra/theme/vessraTheme";
import { SubPageHeader } from "../core/headers/SubPageHeader";
import { useCoreNavigation } from "../core/navigation/useCoreNavigation";

/**
 * A field shows the text "42" and the number 42 alike. An untouched value keeps its type, but once
 * edited it gets the type that its text suggests.
 */
export type EditableObject = Record<string, string | number | boolean>;

export interface ObjectEditorProps {
  object: EditableObject;
  /** Given the result when somebody leaves by the arrow; any other way out drops it. */
  setObject(edited: EditableObject): void;
}

/** A number or a flag where the text is exactly how one is written, so that "007" stays a text. */
function parse(text: string) {
  const number = Number(text);
  // The round trip is the test: "-3.5" comes back the same and is a number, while "1e3" would come
  // back as "1000" and a space as "0", so both stay texts. "Infinity" does come back the same,
  // hence the check for finite. As `String` of the result equals what was typed, the field never
  // rewrites the text under the cursor, not even at "3." on the way to "3.5".
  if (Number.isFinite(number) && String(number) === text) return number;
  if (text === "true" || text === "false") return text === "true";
  return text;
}

/** Changes the names and values of a record. */
export function ObjectEditor({ object, setObject }: ObjectEditorProps) {
  const styles = useStyles();
  const { goBack, leaveForm } = useCoreNavigation();
  // The prop is just the starting value: a later change of `object` doesn't reach the draft.
  const [edited, setEdited] = useState(object);
  const [newKey, setNewKey] = useState("");

  function leave() {
    setObject(edited);
    leaveForm(); // nothing is lost
  }

  function addKey() {
    // A key that exists would lose its value to the empty text here, which is why the button is
    // disabled for known keys as well as for an empty one.
    setEdited({ ...edited, [newKey]: "" });
    setNewKey("");
  }

  return (
    <>
      <SubPageHeader
        title="Edit object"
        LeftComponent={<NavigationButton.BackArrow onPress={leave} />}
        RightComponent={<NavigationButton.Cancel onPress={goBack} />}
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        {Object.entries(edited).map(([key, value]) => (
          <View key={key} style={styles.row}>
            <View style={styles.field}>
              <TextInputField.Standard
                inline
                label={key}
                placeholder="Enter value"
                autoCapitalize="none"
                value={String(value)}
                onChangeText={(text) => setEdited({ ...edited, [key]: parse(text) })}
              />
            </View>
            <IconButton Icon={DeleteIcon} accessibilityLabel="delete" onPress={() => setEdited(omit(edited, [key]))} />
          </View>
        ))}
        <View style={styles.row}>
          <View style={styles.field}>
            <TextInputField.NoLabel
              accessibilityLabel="Enter key"
              placeholder="Enter key"
              autoCapitalize="none"
              value={newKey}
              onChangeText={setNewKey}
            />
          </View>
          <CommonButton.Action disabled={newKey === "" || Object.hasOwn(edited, newKey)} onPress={addKey}>
            + Add key
          </CommonButton.Action>
        </View>
      </ScrollView>
    </>
  );
}

const useStyles = createVessraThemedStyles(({ spacing }) => ({
  body: { padding: spacing.defaultMargin },
  row: { flexDirection: "row", alignItems: "center" },
  field: { flex: 1 },
}));
