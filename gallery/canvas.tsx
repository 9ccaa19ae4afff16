import { type ReactNode, StrictMode, useEffect, useState } from "react";
import { AppRegistry, ScrollView, Text, View } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { ThemeProvider, themeDark, themeLight } from "~/lumbrel/src/theme/theme";
import { rootElement } from "~/platform/page";
import { PortalHost } from "~/platform/portal";
import { loadStories, type Story } from "./stories";

// One story alone, by the address: /gallery/canvas.html?story=Title--Name&theme=dark. Without a story, their list.
const asked = new URLSearchParams(location.search);
const theme = asked.get("theme") === "dark" ? themeDark : themeLight;

function Canvas() {
  const [stories, setStories] = useState<Story[]>();
  useEffect(() => void loadStories().then(setStories), []);
  if (!stories) return null;
  const story = stories.find(({ id }) => id === asked.get("story"));
  if (story) return <story.Component />;
  return (
    <ScrollView>
      {stories.map(({ id }) => (
        <Text key={id} style={{ color: theme.colors.textPrimary }}>
          {id}
        </Text>
      ))}
    </ScrollView>
  );
}

const Root = ({ children }: { children?: ReactNode }) => (
  <StrictMode>
    <SafeAreaProvider>
      <ThemeProvider theme={theme}>
        <View style={{ flex: 1, backgroundColor: theme.colors.background }}>{children ?? <Canvas />}</View>
        <PortalHost />
      </ThemeProvider>
    </SafeAreaProvider>
  </StrictMode>
);

AppRegistry.registerComponent("Canvas", () => Root);
AppRegistry.runApplication("Canvas", { rootTag: rootElement() });
