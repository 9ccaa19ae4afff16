/*
 * Stories that set out the looks of Chip in titled rows: outlined, filled, disabled and pressable.
 * State isn't needed, since presses are only logged.
 */
import type { PropsWithChildren } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { Text } from "../../text/Text";
import { Chip } from "../Chip";

export default { title: "Vessra/Chip" };

/**
 * The fragment makes the heading and the chips direct children of the scroll view's content.
 */
const Row = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <>
    <Text.BodyEmphasis style={styles.heading}>{title}</Text.BodyEmphasis>
    <View style={styles.row}>{children}</View>
  </>
);

/**
 * The first three rows pass no onPress, so their text is a plain view and only the cross can be
 * pressed. The last row covers the button form, both enabled and disabled.
 */
export const Examples = () => (
  <ScrollView contentContainerStyle={styles.content}>
    <Row title="Outlined:">
      <Chip value="Outlined" />
      <Chip value="Outlined" canDelete onDeletePress={logPress} />
    </Row>
    <Row title="Filled:">
      <Chip mode="filled" value="Filled" />
      <Chip mode="filled" value="Filled" canDelete onDeletePress={logPress} />
    </Row>
    <Row title="Disabled:">
      <Chip isDisabled value="Outlined" />
      <Chip isDisabled value="Outlined" canDelete onDeletePress={logPress} />
      <Chip isDisabled mode="filled" value="Filled" />
      <Chip isDisabled mode="filled" value="Filled" canDelete onDeletePress={logPress} />
    </Row>
    <Row title="Pressable:">
      <Chip value="Outlined" onPress={logPress} />
      <Chip value="Outlined" onPress={logPress} isDisabled />
      <Chip mode="filled" value="Filled" onPress={logPress} />
      <Chip mode="filled" value="Filled chip" onPress={logPress} isDisabled />
    </Row>
  </ScrollView>
);

/**
 * Wrapping moves chips that don't fit onto a new line, with the same gap of 8 between lines as
 * between chips.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: 16 },
  heading: { paddingVertical: 16 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
});
