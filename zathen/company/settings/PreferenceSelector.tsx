import { Fragment, type ReactNode, useState } from "react";
import { Divider, ListItem, StyledText, Text } from "~/lumbrel/src";

type Choice<Value> = { value: Value; title: ReactNode; subtitle?: string; heading?: string };

type PreferenceSelectorProps<Value> = {
  choices: readonly Choice<Value>[];
  /** What is stored. */
  selected: Value | null | undefined;
  /** Saves the choice, and calls back when that has failed. */
  onChoose(value: Value, onFailure: () => void): void;
};

/** Choices of which one is marked at once, and no longer when it couldn't be saved. */
export function PreferenceSelector<Value extends string>({
  choices,
  selected,
  onChoose,
}: PreferenceSelectorProps<Value>) {
  const [asked, setAsked] = useState<Value>();
  const choose = (value: Value) => {
    if (asked || value === selected) return;
    setAsked(value);
    onChoose(value, () => setAsked(undefined));
  };
  return choices.map(({ value, title, subtitle, heading }) => (
    <Fragment key={value}>
      {heading && (
        <Text.ListHeader accessibilityRole="header" style={{ paddingHorizontal: 24, paddingVertical: 8 }}>
          {heading}
        </Text.ListHeader>
      )}
      <ListItem.Normal
        title={<StyledText.BodyMediumEmphasis>{title}</StyledText.BodyMediumEmphasis>}
        subtitle={subtitle}
        isSelected={value === (asked ?? selected)}
        onPress={() => choose(value)}
      />
      <Divider />
    </Fragment>
  ));
}
