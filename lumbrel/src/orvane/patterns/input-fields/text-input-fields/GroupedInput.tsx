import { type Ref, useImperativeHandle, useRef } from "react";
import { TextInput, type TextInputProps } from "react-native";
import { caretOf } from "~/platform/textInput";
import { useKeptCaret } from "../../../../interaction/useKeptCaret";

type GroupedInputProps = TextInputProps & { separators: RegExp; ref?: Ref<TextInput> };

/**
 * A text input for numbers that people write in groups, such as "123-45-6789". It leaves the separators out before it
 * counts: the browser's own limit would cut off the end of what is pasted.
 */
export function GroupedInput({ separators, maxLength = 256, onChangeText, ref, ...props }: GroupedInputProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current as TextInput);
  const keepCaret = useKeptCaret(input);

  const change = (typed: string) => {
    const caret = input.current ? caretOf(input.current) : typed.length;
    const after = typed.slice(caret).replace(separators, "");
    // What stands behind the caret stays, and what was typed takes the room that is left.
    const before = typed
      .slice(0, caret)
      .replace(separators, "")
      .slice(0, Math.max(0, maxLength - after.length));
    keepCaret(before.length);
    onChangeText?.(before + after);
  };
  return <TextInput {...props} ref={input} onChangeText={change} />;
}
