/*
 * Shows the button families side by side, grouped into labels, header buttons, picture tiles,
 * footer buttons and an answering pair. Several stories walk over the exported objects instead of
 * naming members, so a member added to SentenceButton, TextButton, NavigationButton or ButtonType
 * appears without a change here. Only the last story keeps state, to show which answer was
 * pressed.
 */
import { useState } from "react";
import { ActivityIndicator, ScrollView, StyleSheet, View } from "react-native";
import { CloseIcon } from "../../resources/icons/CloseIcon";
import { Text } from "../../text/Text";
import { useVessraTheme } from "../../theme/vessraTheme";
import { FancyButton } from "../FancyButton";
import { ButtonType, FooterButton } from "../FooterButton";
import { FooterButtonPair } from "../FooterButtonPair";
import { IconButton } from "../IconButton";
import { NavigationButton } from "../NavigationButton";
import { SentenceButton } from "../SentenceButton";
import { TextButton } from "../TextButton";

export default { title: "Vessra/Buttons" };

/**
 * The SVG has to be encoded because its colours contain "#", which would otherwise start the
 * fragment of the URL and cut the picture off.
 */
const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 88 88"><rect x="14" y="26" width="60" height="38" rx="8" fill="#7a6ff0"/><path d="M14 38h60" stroke="#fff" stroke-width="6"/></svg>',
)}`;

/**
 * Each member is drawn once enabled and once disabled. Only Filled gets an accessory; for the
 * other names the expression is false, and TextButton then leaves out the wrapper and its padding.
 */
export const Labels = () => (
  <ScrollView contentContainerStyle={styles.page}>
    {Object.entries(SentenceButton).map(([name, Member]) => (
      <View key={name} style={styles.row}>
        <Member>{`${name} sentence`}</Member>
        <Member disabled>Disabled</Member>
      </View>
    ))}
    {Object.entries(TextButton).map(([name, Member]) => (
      <View key={name} style={styles.row}>
        <Member accessoryView={name === "Filled" && <CloseIcon size={20} color="white" />}>{name}</Member>
        <Member disabled>Disabled</Member>
      </View>
    ))}
    <View style={styles.row}>
      <IconButton.Filled Icon={CloseIcon} variant="action" accessibilityLabel="Add" />
      <IconButton.Filled Icon={CloseIcon} accessibilityLabel="Add" />
      <IconButton.Filled Icon={CloseIcon} accessibilityLabel="Add" disabled />
      <IconButton.Flat Icon={CloseIcon} accessibilityLabel="Add" />
      <IconButton.Flat Icon={CloseIcon} variant="action" accessibilityLabel="Add" />
    </View>
  </ScrollView>
);

/**
 * The loop passes no props, so it shows each button's defaults. Custom comes out without text
 * there, and Cancel without its chevron, which is why both are repeated below with the props that
 * matter.
 */
export const Navigation = () => (
  <View style={[styles.page, styles.wrapping]}>
    {Object.entries(NavigationButton).map(([name, Member]) => (
      <Member key={name} />
    ))}
    <NavigationButton.Cancel withChevron />
    <NavigationButton.Custom label="Custom" />
  </View>
);

export const Tiles = () => (
  <View style={styles.page}>
    <View style={styles.row}>
      <FancyButton.Action imageSrc={{ uri: picture }} actionText="Take photo" />
      <FancyButton.Action imageSrc={{ uri: picture }} actionText="Choose file" />
    </View>
    <View style={styles.row}>
      <FancyButton.Title imageSrc={{ uri: picture }} title="Virtual card" amount={125000} subtitle="Use it at once" />
    </View>
  </View>
);

/**
 * One row per type, with the enabled button and the disabled one sharing the width through flex:
 * 1. The amount is in cents, so 123456 stands for 1,234.56. The last button has an element for a
 * label, which is drawn without the text style.
 */
export const Footer = () => (
  <ScrollView contentContainerStyle={styles.page}>
    {Object.values(ButtonType).map((type) => (
      <View key={type} style={styles.pair}>
        <FooterButton type={type} label="Pay" amount={123456} style={styles.half} />
        <FooterButton type={type} label="Disabled" disabled style={styles.half} />
      </View>
    ))}
    <FooterButton label={<ActivityIndicator />} />
  </ScrollView>
);

/**
 * The outer view fills the height because the pair is positioned absolutely by default and sits at
 * the bottom of its parent. Pressing a button changes the answer text on the card above it, so the
 * press can be seen to arrive.
 */
export function Pair() {
  const { colors } = useVessraTheme();
  const [answer, setAnswer] = useState("no answer yet");
  return (
    <View style={{ flex: 1, backgroundColor: colors.alternateBackground }}>
      <FooterButtonPair
        buttons={[
          { label: "No, It's Fraud", type: ButtonType.DANGER_LITE, onPress: () => setAnswer("fraud") },
          { label: "Yes, It's Me", type: ButtonType.SUCCESS, onPress: () => setAnswer("me") },
        ]}
      >
        <Text.TitleSmall>Did you try to make this purchase?</Text.TitleSmall>
        <Text.BodyStandard>Answer: {answer}</Text.BodyStandard>
      </FooterButtonPair>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 16 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  wrapping: { flexDirection: "row", flexWrap: "wrap" },
  pair: { flexDirection: "row" },
  half: { flex: 1 },
});
