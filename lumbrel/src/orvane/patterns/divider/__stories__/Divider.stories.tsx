/*
 * Lists the divider's variants in a catalogue, each with a default, an emphasised and, where it
 * has an effect, a custom inset example.
 */
import type { ComponentProps } from "react";
import { View } from "react-native";
import { Catalogue } from "~/lumbrel/stories/Catalogue";
import { StyledText } from "../../styled-text/StyledText";
import { Divider, DividerVariant } from "../Divider";

export default { title: "Orvane/patterns/Divider" };

type Example = ComponentProps<typeof Divider> & { name: string };

/**
 * Full width gets no example with insetValue, since its margins are 0 whatever the value: two
 * examples there, three for the others.
 */
const examplesOf = (variant: DividerVariant): Example[] => [
  { name: "default", variant },
  ...(variant === DividerVariant.FULL_WIDTH ? [] : [{ name: "custom inset value", variant, insetValue: 32 }]),
  { name: "isEmphasis", variant, isEmphasis: true },
];

const groups = {
  "full width (default)": examplesOf(DividerVariant.FULL_WIDTH),
  "inset leading": examplesOf(DividerVariant.INSET_LEADING),
  inset: examplesOf(DividerVariant.INSET),
};

/**
 * `name` is the caption and is kept from the divider's props.
 */
const renderDivider = ({ name, ...divider }: Example) => (
  <View style={{ paddingVertical: 16 }}>
    <StyledText.BodyMedium style={{ paddingHorizontal: 24 }}>{name}</StyledText.BodyMedium>
    <Divider {...divider} />
  </View>
);

export const _Default = () => <Catalogue groups={groups} renderItem={renderDivider} />;
