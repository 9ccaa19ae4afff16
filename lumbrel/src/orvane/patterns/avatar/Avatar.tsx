/*
 * Draws a disc in one of three sizes, with a picture or, without one, with initials in capitals.
 * The size picks both the diameter and the text style. A picture hides the initials if both are
 * given.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from "react-native";
import { useOrvaneTheme } from "../../theme/orvaneTheme";
import { StyledText } from "../styled-text/StyledText";
import { AvatarSize, AvatarSizeToPx } from "./AvatarSize";

export type AvatarContent = {
  /** Shown when there is no picture. */
  initials?: string;
  /** An address, or a picture of the app's own. */
  avatarUrl?: string | ImageSourcePropType;
};

type AvatarProps = AvatarContent & { size: AvatarSize; testID?: string };

/**
 * Keyed by `AvatarSize`: a new size needs an entry here as well as in `AvatarSizeToPx`.
 */
const acronyms = {
  [AvatarSize.Small]: StyledText.AcronymSmall,
  [AvatarSize.Standard]: StyledText.AcronymMedium,
  [AvatarSize.Hero]: StyledText.AcronymLarge,
};

/** A person's picture or initials on a disc. */
export function Avatar({ initials, avatarUrl, size, testID = "Avatar" }: AvatarProps) {
  const { colors } = useOrvaneTheme();
  const diameter = AvatarSizeToPx[size];
  // Half the diameter as radius turns the square into a circle: 40 across gets a radius of 20. The
  // picture takes the same style, as the outer view doesn't clip its content.
  const disc = { width: diameter, height: diameter, borderRadius: diameter / 2 };
  const Initials = acronyms[size];
  return (
    <View
      accessibilityRole="image"
      accessibilityLabel="avatar"
      testID={testID}
      style={[styles.centred, disc, { backgroundColor: colors.fillAccentPrimary }]}
    >
      {avatarUrl ? (
        <Image
          source={typeof avatarUrl === "string" ? { uri: avatarUrl } : avatarUrl}
          resizeMode="cover"
          style={disc}
          testID={`${testID} Image`}
        />
      ) : (
        <Initials color={colors.textPrimary} testID={`${testID} initials`}>
          {initials?.toUpperCase()}
        </Initials>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: "center", justifyContent: "center" } });
