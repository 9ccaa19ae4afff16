/*
 * Reads the last choice from the store, then shows the gallery with a canvas, a tree of stories,
 * details and a toolbar. Gallery holds the state that these parts share, and each new story or
 * theme is written back to the store. With a side panel the tree is moved there through a portal;
 * without one it lies over the canvas, which is inert meanwhile.
 */
import { type ReactNode, useEffect, useState } from "react";
import { createPortal } from "react-dom";
import { StyleSheet, useColorScheme, View } from "react-native";
import { AppStatusBar } from "~/app/core/headers/AppStatusBar";
import { useHardwareBackPress } from "~/lumbrel/src/interaction/useHardwareBackPress";
import { keyValueStore } from "~/platform/keyValueStore";
import { useSidePanel } from "~/platform/sidePanel";
import { GalleryTheme, type Mode } from "./Providers";
import { StoryCanvas } from "./StoryCanvas";
import { type Background, backgrounds, StoryDetails } from "./StoryDetails";
import { StoryTree } from "./StoryTree";
import { stories } from "./stories";
import { Toolbar } from "./Toolbar";
import { useLoggedActions } from "./useLoggedActions";

/** What is kept between visits. */
type Choice = { story?: string; mode?: Mode };

const storageKey = "gallery";

/** Inside the app there is a bar above the gallery, which takes on its theme. */
type HeaderProps = { header?: ReactNode };

/** The components of the app, each in the states that its stories show. */
export function StorybookUIRoot({ header }: HeaderProps) {
  // Undefined until the store has answered. Gallery takes its first state from the choice, so it
  // must not be mounted earlier.
  const [choice, setChoice] = useState<Choice>();
  useEffect(() => {
    const read = async () => JSON.parse((await keyValueStore.getItem(storageKey)) ?? "{}") as Choice;
    // A failed read or a text that is not JSON counts as no choice.
    read().then(setChoice, () => setChoice({}));
  }, []);
  return choice && <Gallery initialChoice={choice} header={header} />;
}

function Gallery({ initialChoice, header }: HeaderProps & { initialChoice: Choice }) {
  const phoneMode = useColorScheme() === "dark" ? "dark" : "light";
  const [choice, setChoice] = useState(initialChoice);
  const choose = (change: Choice) => {
    // The change is laid over the old choice, so a switch to dark keeps the story, and another
    // story keeps the theme.
    const next = { ...choice, ...change };
    setChoice(next);
    keyValueStore.setItem(storageKey, JSON.stringify(next)).catch(() => {}); // the next visit then starts afresh
  };
  const sidePanel = useSidePanel();
  // A stored id may belong to a story that is gone. Then the first story is shown beside a side
  // panel, and otherwise none, which opens the tree.
  const story = stories.find(({ id }) => id === choice.story) ?? (sidePanel ? stories[0] : undefined);
  // Until somebody switches the theme, none is stored and the phone's own is followed.
  const { mode = phoneMode } = choice;

  const [isTreeAsked, setTreeAsked] = useState(!story);
  const isTreeOpen = isTreeAsked && !sidePanel; // there all stories are always in view
  const [areDetailsOpen, setDetailsOpen] = useState(false);
  const [background, setBackground] = useState<Background>("plain");
  const actions = useLoggedActions(story);
  // Going back from a story leads to the tree. The press counts as handled only if that opened it;
  // with the tree already open, or in a side panel, it is left to others.
  useHardwareBackPress(() => {
    setTreeAsked(true);
    return !isTreeOpen && !sidePanel;
  });
  const tree = (
    <StoryTree
      chosen={story}
      onChoose={({ id }) => {
        choose({ story: id });
        setTreeAsked(false);
      }}
    />
  );

  return (
    <GalleryTheme mode={mode}>
      <AppStatusBar />
      {header}
      <View style={styles.fill}>
        <View style={styles.fill}>
          <View style={styles.fill} inert={isTreeOpen}>
            <StoryCanvas story={story} backgroundColor={backgrounds[background]} />
          </View>
          {sidePanel ? createPortal(tree, sidePanel) : isTreeOpen && tree}
        </View>
        {areDetailsOpen && story && !isTreeOpen && (
          <StoryDetails story={story} actions={actions} background={background} onChooseBackground={setBackground} />
        )}
        <Toolbar
          story={story}
          isTreeOpen={isTreeOpen}
          onToggleTree={sidePanel ? undefined : () => setTreeAsked(!isTreeOpen)}
          onSwitchMode={() => choose({ mode: mode === "dark" ? "light" : "dark" })}
          hasNews={actions.length > 0 && !areDetailsOpen}
          onToggleDetails={() => setDetailsOpen(!areDetailsOpen)}
        />
      </View>
    </GalleryTheme>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
