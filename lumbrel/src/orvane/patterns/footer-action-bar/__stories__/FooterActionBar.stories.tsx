/*
 * Shows five footer bars below each other on one scrolling page, to compare the variants, the
 * disabled state and both orientations of the menu. Each entry of a list of props becomes one bar,
 * and its buttons share one press handler.
 */
import type { ComponentProps } from "react";
import { ScrollView } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { Page } from "~/lumbrel/stories/Page";
import { sampleActions } from "~/lumbrel/stories/sampleActions";
import {
  FooterActionBar,
  MoreActionButtonOrientation,
  PrimaryActionButtonVariant,
  SecondaryActionButtonVariant,
} from "../FooterActionBar";

export default { title: "Orvane/patterns/Footer Action Bar" };

const { ActionEmphasis, Success } = PrimaryActionButtonVariant;
const { Action, Danger } = SecondaryActionButtonVariant;
const primary = { title: "Primary", onPress: logPress };
const secondary = { title: "Secondary", onPress: logPress };
/**
 * The third sample is copied with a new text, which leaves the shared sample as it is.
 */
const moreActions = [sampleActions.first, { ...sampleActions.third, text: "Action 2" }];

/**
 * Each entry's JSON text serves as its React key, so entries must differ in something JSON keeps.
 * Functions drop out of it: two bars that differ in `onPress` alone would get the same key.
 */
const bars: ComponentProps<typeof FooterActionBar>[] = [
  {
    primaryActionButton: { ...primary, variant: ActionEmphasis },
    moreActionButton: { moreActions, orientation: MoreActionButtonOrientation.Vertical },
  },
  { primaryActionButton: { ...primary, variant: Success } },
  {
    primaryActionButton: { ...primary, variant: ActionEmphasis },
    secondaryActionButton: { ...secondary, variant: Danger },
  },
  {
    primaryActionButton: { ...primary, variant: Success },
    secondaryActionButton: { ...secondary, variant: Action },
    moreActionButton: { moreActions, orientation: MoreActionButtonOrientation.Horizontal },
  },
  {
    primaryActionButton: { ...primary, variant: ActionEmphasis, disabled: true },
    secondaryActionButton: { ...secondary, variant: Danger, disabled: true },
  },
];

export const _Default = () => (
  <Page ground="alternateBackground">
    <ScrollView contentContainerStyle={{ gap: 80, paddingVertical: 40 }}>
      {bars.map((bar) => (
        <FooterActionBar key={JSON.stringify(bar)} {...bar} />
      ))}
    </ScrollView>
  </Page>
);
