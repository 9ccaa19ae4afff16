import { Component, type PropsWithChildren, Suspense, useState } from "react";
import { StyleSheet, View } from "react-native";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { setPlatformVariant } from "~/platform/device";
import { PortalHost } from "~/platform/portal";
import { Providers } from "./Providers";
import type { Story } from "./stories";

type StoryCanvasProps = { story?: Story; backgroundColor?: string };

/** A story as the app would show it. Its dialogs and sheets stay inside the canvas. */
export function StoryCanvas({ story, backgroundColor }: StoryCanvasProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.canvas, { backgroundColor: backgroundColor ?? colors.background }]}>
      <Providers>
        {story && (
          <StoryBoundary key={story.id}>
            <Suspense fallback={<View testID="story is loading" />}>
              <Shown story={story} />
            </Suspense>
          </StoryBoundary>
        )}
      </Providers>
      <PortalHost />
    </View>
  );
}

function Shown({ story: { Component } }: { story: Story }) {
  useState(() => setPlatformVariant()); // the story before may have asked for the other phone
  return <Component />;
}

/** Keeps the gallery usable when a story fails, also at the next visit, which opens the same story. */
class StoryBoundary extends Component<PropsWithChildren, { error?: unknown }> {
  override state: { error?: unknown } = {};

  static getDerivedStateFromError(error: unknown) {
    return { error };
  }

  override render() {
    return this.state.error ? <Failure error={this.state.error} /> : this.props.children;
  }
}

function Failure({ error }: { error: unknown }) {
  const { colors } = useTheme();
  return (
    <View style={styles.failure}>
      <StyledText.BodyMediumEmphasis>This story could not be shown.</StyledText.BodyMediumEmphasis>
      <StyledText.BodySmall color={colors.textDanger}>{String(error)}</StyledText.BodySmall>
    </View>
  );
}

const styles = StyleSheet.create({
  canvas: { flex: 1, overflow: "hidden" },
  failure: { flex: 1, justifyContent: "center", gap: 8, padding: 24 },
});
