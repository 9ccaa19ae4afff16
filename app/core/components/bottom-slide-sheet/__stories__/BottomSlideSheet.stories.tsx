/*
 * Shows the sheet in its main settings: as high as its children or rows, without an overlay, and
 * always open. `Screen` makes one ref and passes it to two functions, one drawing the controls and
 * one the sheet, so that the buttons reach the very sheet below them. The open state lives in the
 * sheet, and the stories only call its handle.
 */
import { type ReactNode, type RefObject, useRef } from "react";
import { View } from "react-native";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Button } from "~/lumbrel/src/vessra/buttons/Button";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { Page } from "~/lumbrel/stories/Page";
import { BottomSlideSheet, type BottomSlideSheetHandle } from "../BottomSlideSheet";

/**
 * The slash puts the stories under a group. Each named export is a story of its own.
 */
export default { title: "Pellion/BottomSlideSheet" };

/**
 * Null until the sheet has mounted, which is why the controls call it with `?.`.
 */
type Sheet = RefObject<BottomSlideSheetHandle | null>;

/** A screen whose controls open and close its sheet. */
function Screen({ controls, children }: { controls?(sheet: Sheet): ReactNode; children(sheet: Sheet): ReactNode }) {
  // Made for each mounted story, so no two stories share a sheet.
  const sheet = useRef<BottomSlideSheetHandle>(null);
  // The sheet comes after the controls. One that is always open is drawn in place, and the later
  // sibling lies on top.
  return (
    <Page>
      {controls?.(sheet)}
      {children(sheet)}
    </Page>
  );
}

const Control = ({ label, onPress }: { label: string; onPress(): void }) => (
  <SentenceButton.Neutral onPress={onPress}>
    <StyledText.LabelSmall>{label}</StyledText.LabelSmall>
  </SentenceButton.Neutral>
);
/**
 * The ref is read at the press: when the button is first drawn it is still empty.
 */
const openButton = (sheet: Sheet) => <Control label="Open" onPress={() => sheet.current?.open()} />;

/**
 * An area of known height, which makes the sheet's own height easy to check: 100 gives a panel of
 * 125 with its top padding, plus the safe area at the bottom.
 */
const Block = ({ height }: { height: number }) => (
  <View style={{ height, backgroundColor: useTheme().colors.danger }} />
);

/**
 * Leaves `withOverlay` at its default, so the screen is dimmed and a press beside the sheet closes
 * it.
 */
export const ChildComponents = () => (
  <Screen controls={openButton}>
    {(ref) => (
      <BottomSlideSheet ref={ref} adjustToContentHeight>
        <Block height={100} />
      </BottomSlideSheet>
    )}
  </Screen>
);

/** What lies behind the sheet can still be used. */
export const UnderlayInteraction = () => (
  <Screen
    controls={(sheet) => (
      <>
        {openButton(sheet)}
        <Control label="Close" onPress={() => void sheet.current?.close()} />
      </>
    )}
  >
    {(ref) => (
      <BottomSlideSheet ref={ref} adjustToContentHeight withOverlay={false}>
        <Block height={100} />
      </BottomSlideSheet>
    )}
  </Screen>
);

/**
 * Needs no button, as such a sheet opens itself when it mounts, with 100 standing. Raised to 500,
 * it has less than 500 left below its top padding, so the block scrolls and only the top strip
 * drags the sheet.
 */
export const AlwaysOpen = () => (
  <Screen
    controls={() => (
      <StyledText.TitleMediumEmphasis style={{ padding: 24, textAlign: "center" }}>
        Slide Bottom Sheet up
      </StyledText.TitleMediumEmphasis>
    )}
  >
    {(ref) => (
      <BottomSlideSheet ref={ref} alwaysOpen={100} modalHeight={500}>
        <Block height={500} />
      </BottomSlideSheet>
    )}
  </Screen>
);

const BigButton = ({ label, onPress }: { label: string; onPress(): void }) => (
  <Button onPress={onPress} style={{ paddingTop: 32 }}>
    <Text.ButtonLabelStandardSentence color={useTheme().colors.action}>{label}</Text.ButtonLabelStandardSentence>
  </Button>
);

const paragraph =
  "Sed malesuada risus sed lorem tincidunt, vitae tempus nibh feugiat. Praesent at ligula vel orci blandit luctus. " +
  "Donec ac turpis in magna porta pretium. Nulla facilisi, cras non mauris id arcu varius dictum, integer at dui nec " +
  "velit mollis rutrum.";

/**
 * `open("top")` raises the sheet and also brings it back after it was closed. `close()` has no
 * destination here, so it removes the sheet instead of lowering it to 100.
 */
export const AlwaysOpenWithButtonClickToOpenToHeight = () => (
  <Screen
    controls={(sheet) => (
      <>
        <BigButton label="Click to Open BottomSlideSheet to Modal Height" onPress={() => sheet.current?.open("top")} />
        <BigButton label="Click to Close All the Way" onPress={() => void sheet.current?.close()} />
      </>
    )}
  >
    {(ref) => (
      <BottomSlideSheet ref={ref} alwaysOpen={100} modalHeight={500} childrenStyle={{ paddingHorizontal: 24 }}>
        {[1, 2, 3].map((time) => (
          <StyledText.BodyMedium key={time}>{paragraph}</StyledText.BodyMedium>
        ))}
      </BottomSlideSheet>
    )}
  </Screen>
);
// Set by hand, because the name derived from the export would begin every word with a capital.
AlwaysOpenWithButtonClickToOpenToHeight.storyName = "Always Open with Button Click to Open to Height";

const rows = [
  { title: "title 1", key: 1 },
  { title: "title 2", key: 2 },
];

/**
 * With `adjustToContentHeight` the rows are drawn as plain content and not as a list, so these two
 * rows alone give the sheet its height.
 */
export const FlatListComponent = () => (
  <Screen controls={openButton}>
    {(ref) => (
      <BottomSlideSheet
        ref={ref}
        adjustToContentHeight
        flatListProps={{
          data: rows,
          // The keys in the data are numbers, while the extractor has to return strings.
          keyExtractor: ({ key }) => String(key),
          renderItem: ({ item }) => (
            <StyledText.TitleSmallEmphasis style={{ paddingVertical: 5, textAlign: "center" }}>
              {item.title}
            </StyledText.TitleSmallEmphasis>
          ),
        }}
      />
    )}
  </Screen>
);
// The derived name would split "FlatList" into two words.
FlatListComponent.storyName = "FlatList Component";
