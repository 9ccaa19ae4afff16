/*
 * Holds the pieces from which a purchase's header is put together: its status, its merchant and
 * its date. The status follows from the properties alone, and falls through to the general status
 * tag when the purchase is neither declined nor suspicious. The merchant keeps a small state of
 * its own for the name on show, and the date opens an explanation while the purchase is pending.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Touchable } from "~/lumbrel/src/interaction/Touchable";
import { InformationIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/InformationIcon";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Tag } from "~/lumbrel/src/vessra/misc/Tag";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { openScreen } from "../navigation/openScreen";
import type { MerchantAvatarModel } from "./merchantAvatar";
import type { TransactionStatusTagModel } from "./statusTag";
import { TransactionStatusTag } from "./TransactionStatusTag";

export type HeaderStatusProps = {
  isDecline?: boolean;
  /** Held until somebody says that it is their own. */
  isSuspicious?: boolean;
  /** How surely it is a fraud. */
  fraudConfidenceLevel?: string | null;
};

type StatusProps = HeaderStatusProps & { data?: TransactionStatusTagModel | null; currentUserId?: string };

export function HeaderStatus({ isDecline, isSuspicious, fraudConfidenceLevel, data, currentUserId }: StatusProps) {
  // Must stand before the plain decline, which would otherwise catch the "lowest" case too. A
  // decline with "lowest" reads "Incomplete"; with another level, null or none it reads
  // "Declined". A suspicious purchase is "Incomplete" whatever its level.
  if (isSuspicious || (isDecline && fraudConfidenceLevel === "lowest")) return <Tag.Warning text="Incomplete" />;
  if (isDecline) return <Tag.Error text="Declined" />;
  return <TransactionStatusTag data={data} currentUserId={currentUserId} isDetailsPage showTooltip />;
}

/** The name that people know. A press shows the one on their bank statement, and the next one turns it back. */
export function MerchantName({ cleanedMerchantName, merchantName }: MerchantAvatarModel) {
  const [isAsBilled, setIsAsBilled] = useState(false);
  // Each name stands in for the other when that is missing or empty. "Tern Airways" and "TERN
  // AIRWAYS 0417733" change places with a press, but with just one of them known both are the same
  // and a press changes nothing to be seen.
  const [known, billed] = [cleanedMerchantName || merchantName, merchantName || cleanedMerchantName];
  return (
    <StyledText.BodyMediumEmphasis
      accessibilityRole="button"
      numberOfLines={2}
      onPress={() => setIsAsBilled(!isAsBilled)}
      style={styles.shrinking}
    >
      {isAsBilled ? billed : known}
    </StyledText.BodyMediumEmphasis>
  );
}

/** The day of a purchase. What pending means can be asked. */
export function TransactionDate({ date, isPending }: { date: string; isPending?: boolean }) {
  // A pending "3/5/2024" is written as "3/5/2024 (Pending)", with the information button behind
  // it.
  const { colors } = useTheme();
  return (
    <View style={styles.line}>
      <Text.BodySmall testID="transaction date">{`${date}${isPending ? " (Pending)" : ""}`}</Text.BodySmall>
      {isPending && (
        <Touchable
          accessibilityLabel="What is a pending charge?"
          hitSlop={12}
          onPress={() => openScreen("PendingInfoBottomSheet")}
          testID="email info button"
        >
          <InformationIcon size={17.5} fill={colors.iconSecondary} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  shrinking: { flexShrink: 1 },
  line: { flexDirection: "row", alignItems: "center", gap: 4 },
});
