/*
 * A playground for the picker. Two pickers at the top choose the data and the mode for all the
 * examples below, and a button forces their validation. The settings are kept as names, turned
 * into props on each render and spread over every example, once in compact and once in full width
 * layout. Each example keeps its own selection.
 */
import { range } from "es-toolkit";
import { type ComponentProps, useState } from "react";
import { ScrollView, View } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { CommonButton } from "../../../common-button/CommonButton";
import { Divider } from "../../../divider/Divider";
import { PageSectionHeader } from "../../../page-section-header/PageSectionHeader";
import { StyledText } from "../../../styled-text/StyledText";
import { PickerInputField, PickerInputFieldMode } from "../PickerInputField";

export default { title: "Orvane/patterns/Input Fields/Picker" };

type Picker = ComponentProps<typeof PickerInputField>;

/** Some are long, and some have a description or end a group. */
const choices = (count: number) =>
  range(count).map((index) => {
    // Numbers start at 1 but the tests use the index from 0, so Item 1 gets the long label, a
    // description and a divider all at once. The short description is tried first: index 7 (Item
    // 8) gets the long one, while index 28, a multiple of both 4 and 7, gets "Description 29".
    const number = index + 1;
    const longDescription = `Really really really really long description for item ${number}`;
    return {
      id: String(number),
      label: `Item ${number}${index % 6 === 0 ? " really really really long label" : ""}`,
      description: index % 4 === 0 ? `Description ${number}` : index % 7 === 0 ? longDescription : undefined,
      showDivider: index % 5 === 0,
    };
  });

/**
 * In Auto mode the 9 choices open in a menu, and the 19, the 39 and the sections in a sheet.
 */
const dataSets = {
  Small: { items: choices(9) },
  Medium: { items: choices(19) },
  Large: { items: choices(39) },
  Sectioned: {
    sections: [
      { key: "Section 1", data: choices(5) },
      { key: "Section 2", data: choices(8) },
    ],
  },
};

/**
 * Uses the keys both as id and as label. For the enum these are its member names, such as "Popup",
 * not the values behind them.
 */
const choicesOf = (names: object) => Object.keys(names).map((name) => ({ id: name, label: name }));

const examples: Partial<Picker>[] = [
  { label: "Label", required: false },
  { label: "Label" },
  { label: "Really really long label that wraps" },
  { label: "Forced validation", forceValidation: true },
];

/**
 * The empty label only satisfies the required prop; the spread after it brings the real one.
 */
function Example(props: Partial<Picker>) {
  const [selected, setSelected] = useState<string>();
  return <PickerInputField label="" selectedItem={selected} onItemSelected={setSelected} {...props} />;
}

/** Choose what the pickers below offer, and where: few choices unfold in a menu, many slide up in a sheet. */
export const _Default = () => <Pickers variant="ios" />;
export const OnAndroid = () => <Pickers variant="android" />;

function Pickers({ variant }: { variant: PlatformVariant }) {
  // Set while rendering, so that it is in place before the pickers below render.
  setPlatformVariant(variant);
  const [dataSet, setDataSet] = useState("Small");
  const [mode, setMode] = useState("Auto");
  const [isForced, setForced] = useState(false);
  // Goes back to unforced validation, so the examples of the new data set start without forced
  // errors, apart from the one that forces its own.
  const chooseDataSet = (name: string) => {
    setDataSet(name);
    setForced(false);
  };
  // Looks the names up again to get the real props. forceValidation is added only when it is true:
  // these props are spread after the example's own, so a false here would switch off the "Forced
  // validation" example.
  const setUp = {
    ...dataSets[dataSet as keyof typeof dataSets],
    mode: PickerInputFieldMode[mode as keyof typeof PickerInputFieldMode],
    ...(isForced && { forceValidation: true }),
  };
  // The two pickers at the top get no mode and have four and three choices, so they stay menus
  // whatever is chosen. The data set is part of each example's key, which remounts the example and
  // drops its selection when the set changes. The second heading, with index 1, gets the full
  // width layout.
  return (
    <Page ground="surfaceBasePaper">
      <ScrollView>
        <StyledText.TitleMedium style={{ padding: 16 }}>{"<InputField.Picker />"}</StyledText.TitleMedium>
        <PickerInputField
          label="Data set"
          items={choicesOf(dataSets)}
          selectedItem={dataSet}
          onItemSelected={chooseDataSet}
        />
        <PickerInputField
          label="Picker mode"
          items={choicesOf(PickerInputFieldMode)}
          selectedItem={mode}
          onItemSelected={setMode}
        />
        <View style={{ padding: 16 }}>
          <CommonButton.ActionEmphasis onPress={() => setForced(!isForced)}>
            {isForced ? "Clear validation" : "Force validation"}
          </CommonButton.ActionEmphasis>
        </View>
        {["Compact examples", "Full width examples"].map((heading, index) => (
          <View key={heading}>
            <Divider isEmphasis />
            <PageSectionHeader label={heading} />
            {examples.map((example) => (
              // Another data set has other choices.
              <Example key={dataSet + JSON.stringify(example)} {...example} {...setUp} fullWidth={index === 1} />
            ))}
          </View>
        ))}
      </ScrollView>
    </Page>
  );
}
