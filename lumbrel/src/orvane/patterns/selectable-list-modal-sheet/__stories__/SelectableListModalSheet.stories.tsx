/*
 * Shows four kinds of selectable list sheet, each behind its own button, once for iOS and once for
 * Android. An Opener owns the ref and the chosen ids and hands them to its child function, which
 * wires them to one kind of sheet. The button opens the sheet through the ref, and what the sheet
 * reports comes back as the line of selected labels.
 */
import { range } from "es-toolkit";
import { type ReactNode, type Ref, useRef, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { CommonButton } from "../../common-button/CommonButton";
import { StyledText } from "../../styled-text/StyledText";
import { SelectableListModalSheet } from "../SelectableListModalSheet";
import type { SelectableListModalSheetHandle } from "../SelectableListModalSheetBase";

export default { title: "Orvane/patterns/Selectable List Modal Sheet" };

const { SingleSelect, SingleSelectSectioned, MultiSelect, MultiSelectSectioned } = SelectableListModalSheet;

/**
 * The end of a range is left out, so this makes five items, with the ids 1 to 5.
 */
const data = range(1, 6).map((number) => ({
  id: String(number),
  label: `Item ${number}`,
  description: `Item ${number} in the list`,
}));
/**
 * The same five items, split into two and three, so Opener can look up the labels in data for the
 * sectioned sheets too.
 */
const sections = [
  { key: "Section 1", data: data.slice(0, 2) },
  { key: "Section 2", data: data.slice(2) },
];

/**
 * The ids are a list for every kind of sheet: the single ones read its first entry and write a
 * list of one, the multiple ones pass it both ways as it is.
 */
type OpenerProps = {
  label: string;
  children(sheet: {
    ref: Ref<SelectableListModalSheetHandle>;
    selected: string[];
    select(ids: string[]): void;
  }): ReactNode;
};

function Opener({ label, children }: OpenerProps) {
  // Null until a sheet has filled it, hence the optional call on a press.
  const ref = useRef<SelectableListModalSheetHandle>(null);
  const [selected, select] = useState<string[]>([]);
  // Filtering data, rather than mapping the selected ids, keeps the order of the list: with 3
  // chosen before 1 the line still reads Item 1, Item 3.
  const labels = data.filter(({ id }) => selected.includes(id)).map((item) => item.label);
  return (
    <>
      <CommonButton.ActionEmphasis onPress={() => ref.current?.show()}>{label}</CommonButton.ActionEmphasis>
      <StyledText.BodyMedium style={styles.selected}>Selected: {labels.join(", ")}</StyledText.BodyMedium>
      {children({ ref, selected, select })}
    </>
  );
}

function Sheets({ variant }: { variant: PlatformVariant }) {
  // Set while rendering, ahead of the children, so that whatever asks for the variant in its own
  // render below finds this one.
  setPlatformVariant(variant);
  return (
    <Page ground="surfaceBasePaper">
      <ScrollView contentContainerStyle={styles.content}>
        <Opener label="Open select modal">
          {({ ref, selected, select }) => (
            <SingleSelect
              ref={ref}
              title="Sample title"
              data={data}
              selectedValue={selected[0]}
              onItemSelected={(id) => select([id])}
            />
          )}
        </Opener>
        <Opener label="Open sectioned select modal">
          {({ ref, selected, select }) => (
            <SingleSelectSectioned
              ref={ref}
              title="Sample title"
              sections={sections}
              selectedValue={selected[0]}
              onItemSelected={(id) => select([id])}
            />
          )}
        </Opener>
        <Opener label="Open multi-select modal">
          {({ ref, selected, select }) => (
            <MultiSelect
              ref={ref}
              title="Sample title"
              data={data}
              selectedValues={selected}
              onItemsSelected={select}
            />
          )}
        </Opener>
        <Opener label="Open sectioned multi-select modal">
          {({ ref, selected, select }) => (
            <MultiSelectSectioned
              ref={ref}
              title="Sample title"
              sections={sections}
              selectedValues={selected}
              onItemsSelected={select}
            />
          )}
        </Opener>
      </ScrollView>
    </Page>
  );
}

export const _Default = () => <Sheets variant="ios" />;
export const OnAndroid = () => <Sheets variant="android" />;

const styles = StyleSheet.create({ content: { padding: 16 }, selected: { marginTop: 8, marginBottom: 24 } });
