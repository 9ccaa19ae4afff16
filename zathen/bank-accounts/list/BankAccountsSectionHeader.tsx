/*
 * Draws the heading above one bank's accounts. Two flags of the section decide its shape: a manual
 * section shows just a fixed title, while any other one offers Manage when connected, or an error
 * icon and Reconnect when not. Managing opens a screen from here, but reconnecting is left to the
 * caller through onReconnect.
 */
import { Image, StyleSheet, View } from "react-native";
import { openScreen } from "~/app/core/navigation";
import { nameAndValue, OrvaneIcons, SentenceButton, Text, useTheme } from "~/lumbrel/src";
import type { ConnectionSection } from "./sections";

type HeaderProps = { section: ConnectionSection; companyId: string; onReconnect(): void };

/** A bank, with the way to its accounts or to make it work again. */
export function BankAccountsSectionHeader({ section, companyId, onReconnect }: HeaderProps) {
  const { colors } = useTheme();
  // The label may be null or empty. The fallback below uses || because ?? would let an empty label
  // through and leave the heading blank.
  const { isManual, isConnected, guid, logo, label } = section;
  return (
    <View style={[nameAndValue.line, styles.row, { backgroundColor: colors.alternateBackground }]}>
      {!isManual && logo && <Image source={{ uri: logo }} accessibilityIgnoresInvertColors style={styles.logo} />}
      <Text.ListHeader accessibilityRole="header" numberOfLines={2} style={nameAndValue.name}>
        {isManual ? "Manually added accounts" : label || "Manual"}
      </Text.ListHeader>
      {!isManual && !isConnected && <OrvaneIcons.SyncError fill={colors.danger} />}
      {!isManual && (
        <SentenceButton.Action
          isSmall
          style={styles.button}
          onPress={() =>
            isConnected
              ? openScreen("ManageBankConnectionScreen", { connectionGuid: guid ?? "", companyId })
              : onReconnect()
          }
        >
          {isConnected ? "Manage" : "Reconnect"}
        </SentenceButton.Action>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignContent: "center", columnGap: 8, minHeight: 48, paddingLeft: 24 },
  logo: { width: 24, height: 24, borderRadius: 4 },
  button: { minHeight: 48, paddingLeft: 8 },
});
