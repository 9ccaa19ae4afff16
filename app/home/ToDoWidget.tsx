/*
 * Shows the to-do list on the home page as one panel. The rows come from useToDos, whose refetch
 * serves both the widget's ref and the error row. What is drawn depends on whether there are rows
 * yet, so an empty list and a missing one lead to different panels.
 */
import { StyleSheet } from "react-native";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { ToDos, useToDos } from "../action-center/toDos";
import { Panel } from "../core/components/Panel";
import { ErrorRow } from "../core/errorViews/ErrorRow";
import { PanelPlaceholder } from "./PanelPlaceholder";
import { type HomeWidget, useRefresh } from "./widget";

/** What waits for somebody. */
export const ToDoWidget: HomeWidget = ({ style, ref }) => {
  const { rows, loading, refetch } = useToDos();
  useRefresh(ref, refetch);
  // Rows that are already there stay on screen during a refetch; the placeholder is for the first
  // load.
  if (!rows && loading) return <PanelPlaceholder title="To-do list" style={style} />;
  // Nothing loaded and nothing loading counts as a failure.
  if (!rows) {
    return (
      <Panel style={style}>
        <ErrorRow what="Your to-do list" refetch={refetch} />
      </Panel>
    );
  }
  return (
    <Panel style={style}>
      <StyledText.BodyMediumEmphasis accessibilityRole="header" style={styles.title}>
        To-do list
      </StyledText.BodyMediumEmphasis>
      {rows.length > 0 ? (
        <ToDos rows={rows} />
      ) : (
        <StyledText.BodyMedium style={styles.nothing}>You're all caught up</StyledText.BodyMedium>
      )}
    </Panel>
  );
};

const styles = StyleSheet.create({
  title: { paddingHorizontal: 24, paddingVertical: 16 },
  nothing: { paddingHorizontal: 24, paddingBottom: 24 },
});
