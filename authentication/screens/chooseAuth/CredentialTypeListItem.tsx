import { customText } from "~/app/configuration/registries";
import { ListItem } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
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

export function CredentialTypeListItem({ method, ...row }: CredentialTypeListItemProps) {
  const texts = methodTexts[platformVariant()][method];
  const { title, subtitle } = texts ? { ...texts, subtitle: texts.subtitle + customText.appName } : password;
  return <ListItem.Normal {...row} title={title} subtitle={subtitle} zero />;
}
