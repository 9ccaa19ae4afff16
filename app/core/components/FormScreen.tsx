import type { PropsWithChildren, ReactNode, Ref } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useCoveredHeight } from "~/lumbrel/src/interaction/useKeyboard";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { PullToRefresh } from "~/platform/list/PullToRefresh";

type FormScreenProps = PropsWithChildren<{
  header?: ReactNode;
  footer?: ReactNode;
  /** An answer is awaited. */
  isBusy?: boolean;
  /** A pull loads the screen anew. */
  onRefresh?(): void;
  refreshing?: boolean;
  /** Of the content, as far down as the screen goes. */
  backgroundColor?: string;
  testID?: string;
  ref?: Ref<ScrollView>;
}>;

/** A screen whose middle scrolls when it is too long, and whose footer stays in sight above the keyboard. */
export function FormScreen({
  header,
  footer,
  isBusy,
  onRefresh,
  refreshing = false,
  backgroundColor,
  testID,
  ref,
  children,
}: FormScreenProps) {
  return (
    <View style={[styles.screen, { marginBottom: useCoveredHeight() }]}>
      {header}
      <PullToRefresh onRefresh={onRefresh} refreshing={refreshing}>
        <ScrollView
          ref={ref}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.content, { backgroundColor }]}
          testID={testID}
        >
          {children}
          {isBusy && <LoadingIndicator size="small" style={styles.indicator} />}
        </ScrollView>
      </PullToRefresh>
      {footer}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  indicator: { flexGrow: 0, paddingVertical: 16 },
  content: { flexGrow: 1, paddingBottom: 24 },
});
