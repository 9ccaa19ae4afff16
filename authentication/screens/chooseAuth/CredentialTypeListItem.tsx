import { StyleSheet } from "react-native";
import { customText } from "~/app/configuration/registries";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { PressableHighlight } from "~/lumbrel/src/vessra/misc/PressableHighlight";
import { platformVariant } from "~/platform/device";
import type { CredsStorageType } from "../../machine/vocabulary";

type Texts = { title: string; subtitle: string };

const pin: Texts = { title: "PIN", subtitle: "Create a PIN to sign in to " };

/** The subtitles end with the app's name. */
const methodTexts: Record<"ios" | "android", { [method in CredsStorageType]?: Texts }> = {
  ios: {
    FINGERPRINT: { title: "Touch ID", subtitle: "Enable Touch ID to sign in to " },
    FACE: { title: "Face ID", subtitle: "Enable Face ID to sign in to " },
    PIN: pin,
  },
  android: {
    FINGERPRINT: { title: "Fingerprint", subtitle: "Enable fingerprint to sign in to " },
    FACE: { title: "Face", subtitle: "Enable face to sign in to " },
    PIN: pin,
  },
};

const password: Texts = { title: "Email and password", subtitle: "Require your email and password each time" };

type CredentialTypeListItemProps = { method: CredsStorageType; isSelected: boolean; onPress(): void };

export function CredentialTypeListItem({ method, isSelected, onPress }: CredentialTypeListItemProps) {
  const texts = methodTexts[platformVariant()][method];
  const { title, subtitle } = texts ? { ...texts, subtitle: texts.subtitle + customText.appName } : password;
  const Title = isSelected ? StyledText.BodyMediumEmphasis : StyledText.BodyMedium;
  return (
    <PressableHighlight aria-selected={isSelected} onPress={onPress} style={styles.row}>
      <Title>{title}</Title>
      <StyledText.LabelSmall>{subtitle}</StyledText.LabelSmall>
    </PressableHighlight>
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: 24, paddingVertical: 14, gap: 4 } });
