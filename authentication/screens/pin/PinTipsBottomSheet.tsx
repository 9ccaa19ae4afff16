import { StyleSheet, View } from "react-native";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { useLoginNavigation } from "../../navigation/useLoginNavigation";

const tips = [
  { title: "No sequential numbers", text: "Pins, such as 1234, 4567, etc. are not allowed" },
  { title: "No 4 Repeated numbers", text: "4 repeating numbers, such as 1111 or 4444, are not allowed" },
];

/** Which PINs are too easy to guess. */
export function PinTipsBottomSheet({ onDismiss }: { onDismiss?(): void }) {
  const { goBack } = useLoginNavigation();
  return (
    <BottomSheet height={304} navigationDismiss={goBack} onDismiss={onDismiss}>
      <View style={styles.tips}>
        <Text.SectionHeader accessibilityRole="header" style={styles.title}>
          Pin tips
        </Text.SectionHeader>
        {tips.map(({ title, text }) => (
          <View key={title} style={styles.tip}>
            <Text.BodyEmphasis>{title}</Text.BodyEmphasis>
            <Text.BodyStandard>{text}</Text.BodyStandard>
          </View>
        ))}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  tips: { padding: 24, gap: 20 },
  title: { textAlign: "center" },
  tip: { gap: 4 },
});
