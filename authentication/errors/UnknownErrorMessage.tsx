import { StyleSheet, Text } from "react-native";
import { supportContact } from "~/app/configuration/settings";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { open } from "~/platform/links";

function ContactLink({ text, url }: { text: string; url: string }) {
  const { colors } = useTheme();
  return (
    // A phone without a mail or telephone app has nothing to open; the text can still be read and copied.
    <Text role="link" style={{ color: colors.action }} onPress={() => open(url).catch(() => {})}>
      {text}
    </Text>
  );
}

/** Whom to turn to when nobody can say what went wrong. */
export function UnknownErrorMessage() {
  const { typography, colors } = useTheme();
  const { email, phone } = supportContact;
  return (
    <Text style={[typography.bodyMedium, styles.text, { color: colors.textPrimary }]}>
      We apologize for the inconvenience. For further assistance, email{" "}
      <ContactLink text={email} url={`mailto:${email}`} /> or call{" "}
      <ContactLink text={`${phone.national}.`} url={`tel:${phone.international}`} />
    </Text>
  );
}

const styles = StyleSheet.create({ text: { textAlign: "center", paddingHorizontal: 24, paddingBottom: 24 } });
