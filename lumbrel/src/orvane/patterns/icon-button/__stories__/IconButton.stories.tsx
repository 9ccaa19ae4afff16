/*
 * Lists the icon button's variants, with and without a filled circle, plus a larger icon and the
 * disabled state. Each row is made from one named set of props, with the name as its caption.
 */
import type { ComponentProps } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { SettingsIcon } from "../../../foundation/icon/icons/SettingsIcon";
import { Divider } from "../../divider/Divider";
import { StyledText } from "../../styled-text/StyledText";
import { IconButton, IconButtonVariant } from "../IconButton";

export default { title: "Orvane/patterns/Icon Button" };

const { action, destructive } = IconButtonVariant;

/**
 * The names serve as captions and as React keys, and their order is the order on the page. The
 * props are spread last, so an entry can also replace the common icon or label.
 */
const examples: { [name: string]: Partial<ComponentProps<typeof IconButton>> } = {
  "Neutral (default)": {},
  Action: { variant: action },
  Destructive: { variant: destructive },
  "Neutral - fillBackground": { fillBackground: true },
  "Action - fillBackground": { fillBackground: true, variant: action },
  "Destructive - fillBackground": { fillBackground: true, variant: destructive },
  "Custom size": { iconSize: 42 },
  Disabled: { disabled: true },
};

/**
 * A line stands before each row but the first, so eight examples get seven lines.
 */
export const _Default = () => (
  <Page ground="surfaceBasePaper">
    <ScrollView>
      {Object.entries(examples).map(([name, props], index) => (
        <View key={name}>
          {index > 0 && <Divider />}
          <View style={styles.row}>
            <IconButton Icon={SettingsIcon} accessibilityLabel="settings" {...props} />
            <StyledText.BodyMedium>{name}</StyledText.BodyMedium>
          </View>
        </View>
      ))}
    </ScrollView>
  </Page>
);

const styles = StyleSheet.create({ row: { flexDirection: "row", alignItems: "center", gap: 8, padding: 16 } });
