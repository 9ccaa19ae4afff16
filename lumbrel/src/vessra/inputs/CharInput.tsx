/*
 * Takes a short code in a row of boxes that together show one text, one character in each. Typing,
 * erasing and focusing all work on the held text, report the new one and then move the focus to
 * the box whose turn it is. That box is the one whose index equals the length of the text. A text
 * from the parent replaces the held one without being reported.
 */
import { range } from "es-toolkit";
import { useEffect, useRef, useState } from "react";
import { Keyboard, type KeyboardTypeOptions, TextInput, View } from "react-native";
import { createVessraThemedStyles, useVessraTheme } from "../theme/vessraTheme";

type CharInputProps = {
  length?: number;
  chars?: string;
  /** Is given the whole text after each change. */
  onChangedChars(chars: string): void;
  /**
   * Also decides what is accepted: with "number-pad" anything but digits is dropped, with another
   * keyboard every character counts.
   */
  keyboardType?: KeyboardTypeOptions;
};

/** A short code, typed into one box for each character. */
export function CharInput({ length = 4, chars = "", onChangedChars, keyboardType = "number-pad" }: CharInputProps) {
  const { mode } = useVessraTheme();
  const styles = useStyles();
  const boxes = useRef<(TextInput | null)[]>([]);
  const [text, setText] = useState(chars);
  const held = useRef(text); // one key press can bring several events before the next drawing

  // Sets both copies: handlers read the ref, which is current at once, and the boxes are drawn
  // from the state.
  const hold = (next: string) => {
    held.current = next;
    setText(next);
  };
  useEffect(() => hold(chars), [chars]);
  const change = (next: string) => {
    hold(next);
    onChangedChars(next);
  };

  // Adds to the end of the text, whichever box was typed into, so a pasted code spreads over the
  // boxes. With "12" held, "345" gives "1234". A box that was emptied brings an empty text and is
  // left to erase.
  const type = (typed: string) => {
    const added = keyboardType === "number-pad" ? typed.replace(/\D/g, "") : typed;
    if (!added || held.current.length === length) return;
    const next = (held.current + added).slice(0, length);
    if (next.length === length) Keyboard.dismiss();
    change(next);
    // Comes after the change, because focusing runs enter, which compares the box with the held
    // text and would otherwise send the focus back. After the last character there is no such box,
    // and nothing is focused.
    boxes.current[next.length]?.focus();
  };
  // In a full code the box itself holds a character: Backspace in box 3 turns "1234" into "123".
  // Otherwise the box is empty and the one before it loses its character, so "123" becomes "12"
  // and the focus steps back. The change comes first here too, or enter would report the same cut
  // once more.
  const erase = (index: number) => {
    if (held.current.length === length) {
      change(held.current.slice(0, index));
    } else if (index > 0) {
      change(held.current.slice(0, index - 1));
      boxes.current[index - 1]?.focus();
    }
  };
  // Focusing a filled box clears it and those behind it, and reports that, so code that moves the
  // focus must aim at the next empty box.
  const enter = (index: number) => {
    const next = held.current.length;
    if (index < next) change(held.current.slice(0, index));
    // Browsers let people into boxes that aren't editable yet, where nothing that they type would appear.
    else if (index > next) boxes.current[next]?.focus();
  };

  return (
    <View style={styles.row}>
      {range(length).map((index) => (
        <TextInput
          key={index}
          ref={(box) => {
            boxes.current[index] = box;
          }}
          testID={`CharInput-${index}`}
          accessibilityLabel={`Character ${index + 1} of ${length}`}
          value={text[index] ?? ""}
          editable={index <= text.length + 1}
          autoFocus={index === text.length}
          autoComplete="off"
          caretHidden
          keyboardType={keyboardType}
          keyboardAppearance={mode}
          onChangeText={type}
          onKeyPress={({ nativeEvent }) => nativeEvent.key === "Backspace" && erase(index)}
          onFocus={() => enter(index)}
          style={[styles.box, index === text.length && styles.current]}
        />
      ))}
    </View>
  );
}

/**
 * Four boxes need 4 × (64 + 16) = 320 across; on a narrower screen they shrink, which the minimum
 * width of 0 allows in browsers.
 */
const useStyles = createVessraThemedStyles(({ colors, fonts }) => ({
  row: { flexDirection: "row", justifyContent: "center", marginTop: 72 },
  box: {
    flexShrink: 1,
    minWidth: 0,
    width: 64,
    height: 80,
    marginHorizontal: 8,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.neutralSoft,
    color: colors.basic,
    fontFamily: fonts.title.fontFamily,
    fontSize: 48,
    lineHeight: 56,
    textAlign: "center",
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  current: { borderColor: colors.action },
}));
