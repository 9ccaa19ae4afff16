import { StyleSheet } from "react-native";
import { supportContact } from "~/app/configuration/settings";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { open } from "~/platform/links";

function ContactLink({ text, url }: { text: string; url: string }) {
  const { colors } = useTheme();
  return (
    // A phone without a mail or telephone app has nothing to open; the text can still be read and copied.
    <StyledText.BodyMedium color={colors.action} onPress={() => open(url).catch(() => {})}>
      {text}
    </StyledText.BodyMedium>
  );
}

/** Whom to turn to when nobody can say what went wrong. */
export function UnknownErrorMessage() {
  const { email, phone } = supportContact;
  return (
    <StyledText.BodyMedium style={styles.text}>
      We apologize for the inconvenience. For further assistance, email{" "}
      <ContactLink text={email} url={`mailto:${email}`} /> or call{" "}
      <ContactLink text={`${phone.national}.`} url={`tel:${phone.international}`} />
    </StyledText.BodyMedium>
  );
}

const styles = StyleSheet.create({ text: { textAlign: "center", paddingHorizontal: 24, paddingBottom: 24 } });
