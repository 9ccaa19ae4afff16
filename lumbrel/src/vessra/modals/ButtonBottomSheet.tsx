/*
 * Puts optional content and a column of actions into a bottom sheet. On a press, ActionList first
 * calls onAnyActionPressed, which marks the sheet as answered and dismisses it, and runs the
 * action itself once that promise has resolved. The mark lets onDismiss tell a press on a button
 * from the other ways of closing.
 */
import { useImperativeHandle, useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { Divider } from "../misc/Divider";
import { ActionList, type SheetAction } from "./ActionList";
import { BottomSheet, type BottomSheetProps } from "./BottomSheet";
import type { OverlayHandle } from "./useRouteOverlay";

type Props = BottomSheetProps & {
  actions: readonly SheetAction[];
  /**
   * Becomes a label in ActionList, which uses labels as React keys, so it must differ from the
   * labels of the actions.
   */
  cancelText?: string;
  hideCancel?: boolean;
  /** The sheet was closed without any of its buttons. */
  onCancel?(): void;
};

/** A sheet that ends in a column of buttons. What they do begins when the sheet is gone. */
export function ButtonBottomSheet({
  actions,
  cancelText = "Cancel",
  hideCancel,
  onCancel,
  children,
  ref,
  ...sheetProps
}: Props) {
  const sheet = useRef<OverlayHandle>(null);
  const isAnswered = useRef(false);
  // Looks up the inner sheet at each call, so the handle can be built once. Without a mounted
  // sheet it answers false.
  useImperativeHandle(ref, () => ({ dismiss: async () => sheet.current?.dismiss() ?? false }), []);

  // Its onPress is empty because the dismissal that comes before each action is all it needs. It
  // counts as an answer, so onCancel is not called for it.
  const cancel: SheetAction = { label: cancelText, isNeutral: true, onPress() {} };
  return (
    <BottomSheet
      ref={sheet}
      onDismiss={() => {
        if (!isAnswered.current) onCancel?.();
      }}
      accessibilityLabel={children ? undefined : "Actions"}
      {...sheetProps}
    >
      <ScrollView contentContainerStyle={styles.content}>
        {children}
        <SafeAreaView edges={["bottom"]} style={styles.buttons}>
          {children ? <Divider /> : null}
          <ActionList
            actions={hideCancel ? actions : [...actions, cancel]}
            onAnyActionPressed={() => {
              // Must be set before the dismissal starts, because onDismiss reads it.
              isAnswered.current = true;
              return sheet.current?.dismiss();
            }}
          />
        </SafeAreaView>
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 }, buttons: { marginTop: 8 } });
