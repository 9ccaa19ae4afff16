import { type ReactNode, StrictMode, useEffect, useState } from "react";
import { AppRegistry, ScrollView, Text } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { rootElement } from "~/platform/page";
import { loadStories, type Story } from "./stories";

// One story alone, by the address: /gallery/canvas.html?story=Title--Name&theme=dark. Without a story, their list.
const asked = new URLSearchParams(location.search);

function Canvas() {
  const [stories, setStories] = useState<Story[]>();
  useEffect(() => void loadStories().then(setStories), []);
  if (!stories) return null;
  const story = stories.find(({ id }) => id === asked.get("story"));
  if (story) return <story.Component />;
  return (
    <ScrollView>
      {stories.map(({ id }) => (
        <Text key={id}>{id}</Text>
      ))}
    </ScrollView>
  );
}

const Root = ({ children }: { children?: ReactNode }) => (
  <StrictMode>
    <SafeAreaProvider>{children ?? <Canvas />}</SafeAreaProvider>
  </StrictMode>
);

AppRegistry.registerComponent("Canvas", () => Root);
AppRegistry.runApplication("Canvas", { rootTag: rootElement() });
