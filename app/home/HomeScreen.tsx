import { delay } from "es-toolkit";
import { useCallback, useRef, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { PullToRefresh } from "~/platform/list/PullToRefresh";
import { useScrollToTopScrollView } from "../core/screenHooks/bottomTabs";
import { BudgetsWidget } from "./BudgetsWidget";
import { CardWidget } from "./card/CardWidget";
import { GreetingBanner } from "./GreetingBanner";
import { ToDoWidget } from "./ToDoWidget";
import { homeBoundary } from "./widget";

/** What somebody wants to know first: their card, what waits for them, and their budgets. */
export function HomeScreen() {
  const { top } = useSafeAreaInsets();
  const scrollView = useScrollToTopScrollView();
  const { CreditLineWidget } = homeBoundary.useBoundary();
  const [widgets, refresh] = useWidgets();
  const [refreshing, setRefreshing] = useState(false);
  async function pull() {
    setRefreshing(true);
    refresh();
    await delay(500); // as a sign that it was heard: each part shows what is new when it has it
    setRefreshing(false);
  }
  return (
    <PullToRefresh refreshing={refreshing} onRefresh={pull} style={{ marginTop: top }}>
      <ScrollView ref={scrollView} contentContainerStyle={styles.page}>
        <GreetingBanner ref={widgets} style={undefined} />
        <CardWidget ref={widgets} style={styles.widget} />
        <ToDoWidget ref={widgets} style={styles.widget} />
        <CreditLineWidget ref={widgets} style={styles.widget} />
        <BudgetsWidget ref={widgets} style={styles.widget} />
      </ScrollView>
    </PullToRefresh>
  );
}

type Widget = { refresh(): void };

/** The parts of the page, and what loads all of them anew. */
function useWidgets() {
  const widgets = useRef(new Set<Widget>());
  const register = useCallback((widget: Widget | null) => {
    if (!widget) return;
    widgets.current.add(widget);
    return () => void widgets.current.delete(widget);
  }, []);
  const refresh = () => {
    for (const widget of widgets.current) widget.refresh();
  };
  return [register, refresh] as const;
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingBottom: 24 },
  widget: { marginHorizontal: 16 },
});
