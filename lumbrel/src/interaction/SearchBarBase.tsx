/*
 * Draws a search field with something beside it: a "Cancel" button while the bar is active,
 * otherwise the look's idle component. The text belongs to the caller, who gets each change
 * through `onChangeSearchText` and hands it back as `searchText`; only the active state is kept
 * here. Focus switches that state on, while cancelling, the back key or leaving the empty bar
 * switches it off. Each switch measures the field first, so that the layout effect can let it grow
 * from its old width.
 */
import { type ReactNode, type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from "react";
import {
  type BlurEvent,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { growFrom, sizeOf } from "~/platform/motion";
import { TextButton } from "../vessra/buttons/TextButton";
import { Touchable } from "./Touchable";
import { useHardwareBackPress } from "./useHardwareBackPress";

export type SearchBarProps = Omit<TextInputProps, "style"> & {
  searchText?: string;
  /** Called with every new text, and with an empty one whenever the search is cleared or cancelled. */
  onChangeSearchText?(text: string): void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<TextInput>;
};

type Look = {
  margin: number;
  row: ViewStyle;
  field: ViewStyle;
  text: TextStyle;
  placeholderColor: string;
  searchIcon: ReactNode;
  clearIcon: ReactNode;
  clearTestID?: string;
  /** Stands beside the field while nothing is searched for. */
  idleComponent?: ReactNode;
  /** The field changes its width at once. */
  isStill?: boolean;
};

/** How both design systems search: the bar is active from its first focus until it is cancelled or left empty. */
export function SearchBarBase({
  look,
  searchText,
  onChangeSearchText,
  onFocus,
  onBlur,
  testID = "",
  style,
  ref,
  ...inputProps
}: SearchBarProps & { look: Look }) {
  // `cancel` needs the input itself to blur it, so the ref is held here and the caller's `ref` is
  // given the same input.
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current as TextInput);
  // A bar that mounts with a text in it starts active, so "Cancel" is there without a focus.
  const [isActive, setActive] = useState(Boolean(searchText));

  const field = useRef<View>(null);
  // Undefined until the first switch and whenever the look is still; the effect then animates
  // nothing.
  const widthBefore = useRef<number>(undefined);
  // A layout effect runs after the new layout is in place but before it is painted, so the field
  // is not seen jumping to its new width.
  useLayoutEffect(() => {
    if (widthBefore.current !== undefined) growFrom(field.current, widthBefore.current);
  }, [isActive]);
  const changeActive = (next: boolean) => {
    // Must be read before the state changes, while the field still has its old width.
    widthBefore.current = look.isStill ? undefined : sizeOf(field.current).width;
    setActive(next);
  };

  const cancel = () => {
    onChangeSearchText?.("");
    input.current?.blur();
    changeActive(false);
  };
  useHardwareBackPress(() => {
    cancel();
    // This is the value from the last render, which `cancel` does not alter: a press that closes
    // an active bar is dealt with, and one on an idle bar goes on to others.
    return isActive;
  });

  /** By keys one goes from the field to "Cancel", which must still be there. */
  const leave = ({ currentTarget, nativeEvent }: BlurEvent) => {
    // The element that receives the focus, or null when none does; `contains(null)` is false, so
    // that counts as leaving the bar.
    const next = (nativeEvent as unknown as FocusEvent).relatedTarget as Node | null;
    const isWithin = (currentTarget as unknown as Node).contains(next);
    if (isActive && !searchText && !isWithin) changeActive(false);
  };

  const besideField = isActive ? (
    <TextButton.Flat testID={`search cancel ${testID}`} onPress={cancel}>
      Cancel
    </TextButton.Flat>
  ) : (
    look.idleComponent
  );
  return (
    <View
      onBlur={leave}
      style={[styles.row, { margin: look.margin }, besideField ? styles.toTheEdge : null, look.row, style]}
    >
      <View ref={field} style={[styles.field, look.field]}>
        {look.searchIcon}
        <TextInput
          autoCorrect={false}
          autoComplete="off"
          placeholder="Search"
          returnKeyType="search"
          role="searchbox"
          {...inputProps}
          ref={input}
          testID={`search input ${testID}`}
          value={searchText}
          onChangeText={onChangeSearchText}
          onFocus={(event) => {
            // The caller's handler is taken out of the input's props and has to be called here, or
            // it would never hear of the focus.
            onFocus?.(event);
            changeActive(true);
          }}
          onBlur={onBlur}
          placeholderTextColor={look.placeholderColor}
          style={[styles.input, look.text]}
        />
        {searchText ? (
          <Touchable
            accessibilityLabel="Clear search"
            testID={look.clearTestID}
            hitSlop={10}
            onPress={() => onChangeSearchText?.("")}
            style={styles.clear}
          >
            {look.clearIcon}
          </Touchable>
        ) : null}
      </View>
      {besideField}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  toTheEdge: { marginRight: 0 },
  field: { flex: 1, flexDirection: "row", alignItems: "center", paddingRight: 4 },
  input: { flex: 1, minWidth: 0, height: "100%", paddingLeft: 4, outlineStyle: "solid", outlineWidth: 0 },
  clear: { marginRight: 4 },
});
