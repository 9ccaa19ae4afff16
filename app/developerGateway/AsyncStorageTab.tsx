/*
 * Puts two text fields and three buttons over the key-value store, so that a developer can look at
 * or change one entry at a time. The buttons share nothing but the state of the fields and act on
 * the key as it stands when pressed.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";
import { createVessraThemedStyles } from "~/lumbrel/src/vessra/theme/vessraTheme";
import { keyValueStore } from "~/platform/keyValueStore";

/** Reads, writes and removes what the app keeps on the phone under a key. */
export function AsyncStorageTab() {
  const styles = useStyles();
  const [key, setKey] = useState("");
  const [value, setValue] = useState("");
  // Spread into both fields. The const assertion keeps "none" a literal type and not just any
  // string.
  const common = { placeholder: "teamspace name", autoCapitalize: "none", autoCorrect: false } as const;
  // The names serve as the buttons' labels, in this order. Each action must return a promise,
  // since the press handler attaches a catch to it, and a failure leaves the page as it was.
  const actions = {
    // A key with nothing stored empties the value field, so the text of the key before doesn't
    // seem to belong to it.
    Get: async () => setValue((await keyValueStore.getItem(key)) ?? ""),
    Set: () => keyValueStore.setItem(key, value),
    // The value field keeps its text, so pressing Set next writes the entry again.
    Clear: () => keyValueStore.removeItem(key),
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.page} contentContainerStyle={styles.content}>
      <TextInputField.Standard {...common} label="Aysnc storage key" required value={key} onChangeText={setKey} />
      <TextInputField.Standard {...common} label="Aysnc storage value" value={value} onChangeText={setValue} />
      <View style={styles.buttons}>
        {Object.entries(actions).map(([label, act]) => (
          <CommonButton.ActionEmphasis key={label} onPress={() => void act().catch(() => {})}>
            {label}
          </CommonButton.ActionEmphasis>
        ))}
      </View>
    </ScrollView>
  );
}

const useStyles = createVessraThemedStyles(({ colors, spacing }) => ({
  page: { backgroundColor: colors.background },
  content: { paddingBottom: spacing.largeMargin },
  buttons: { alignItems: "center", gap: spacing.largeMargin, marginTop: spacing.largeMargin },
}));
