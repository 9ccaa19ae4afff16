/*
 * Puts a given header above a list of one section with seven lines of text.
 */
import type { ReactElement } from "react";
import { InfiniteSectionList } from "../src/vessra/lists/InfiniteSectionList";
import { Text } from "../src/vessra/text/Text";

const sections = [{ key: "OWNER", data: ["Test 1", "Test 2", "Test 3", "Test 4", "Test 5", "Test 6", "Test 7"] }];

/**
 * Kept outside the component, as are the sections, so that both stay the same objects between
 * renders.
 */
const renderItem = ({ item }: { item: string }) => (
  <Text.BodyStandard style={{ padding: 24 }}>{item}</Text.BodyStandard>
);

/** What a screen has below its header. */
export const SampleList = ({ header }: { header: ReactElement }) => (
  <InfiniteSectionList sections={sections} renderItem={renderItem} ListHeaderComponent={header} />
);
