import type { ReactNode } from "react";
import { Image, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from "react-native";
import { AvatarUploadProgressIndicator } from "../LoadingIndicator/AvatarUploadProgressIndicator";
import { LoadingIndicator } from "../LoadingIndicator/LoadingIndicator";
import { CardIcon } from "../resources/icons/CardIcon";
import { Text } from "../text/Text";
import { useVessraTheme, type VessraTheme } from "../theme/vessraTheme";
import { type AvatarSize, getAvatarSize } from "./AvatarSize";

export type BaseAvatarProps = {
  /** A diameter, or a step of the scale. */
  size?: AvatarSize | number;
  /** The initials. */
  text?: string | null;
  avatarUrl?: string | null;
  /** Shown instead of everything else. */
  avatarUrlImageOverride?: ReactNode;
  displayCardIcon?: boolean | null;
  darkMode?: boolean;
  /** Offers to change the picture. */
  editable?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  loading?: boolean;
  /** In percent; while it is a number, it is shown instead of the avatar. */
  uploadProgress?: number | null;
  /** A mark on the lower right of a large avatar. */
  accessory?: ReactNode;
  accessoryStyles?: StyleProp<ViewStyle>;
  testID?: string;
  customTheme?: VessraTheme;
};

const styles = StyleSheet.create({
  centred: { alignItems: "center", justifyContent: "center" },
  initials: { maxWidth: "none" as "auto" }, // large ones stand over the disc's edge, on one line
  accessory: { position: "absolute", left: 28, top: 22 },
  change: {
    position: "absolute",
    left: 1,
    right: 1,
    bottom: 1,
    paddingTop: 8,
    alignItems: "center",
    backgroundColor: "rgba(0,0,0,.4)",
    overflow: "hidden",
  },
});

/** A picture, an icon or initials on a disc. Each kind of avatar says what it shows. */
export function BaseAvatar(props: BaseAvatarProps) {
  const { avatarUrlImageOverride, editable, disabled = true, loading, uploadProgress, testID = "Avatar" } = props;
  const currentTheme = useVessraTheme();
  const { colors } = props.customTheme ?? currentTheme;
  const diameter = getAvatarSize(props.size);

  if (typeof uploadProgress === "number") {
    return <AvatarUploadProgressIndicator avatarSize={diameter} uploadProgress={uploadProgress} />;
  }

  const disc = {
    width: diameter,
    height: diameter,
    borderRadius: diameter / 2,
    backgroundColor: props.darkMode ? colors.invertedAccent : colors.accent,
  };
  const area = {
    style: avatarUrlImageOverride ? undefined : [styles.centred, disc],
    testID: `${testID}-TouchableArea`,
    children:
      avatarUrlImageOverride ||
      (loading ? (
        <LoadingIndicator size="small" />
      ) : (
        <>
          <Content {...props} diameter={diameter} colors={colors} testID={testID} />
          {editable && <ChangeOverlay diameter={diameter} color={colors.textWhite} />}
        </>
      )),
  };
  // Lists are full of avatars that nobody can press: a plain view is lighter, and leaves the press to its row.
  return disabled && !editable ? <View {...area} /> : <TouchableOpacity {...area} onPress={props.onPress} />;
}

type ContentProps = BaseAvatarProps & { diameter: number; colors: VessraTheme["colors"] };

function Content({ diameter, colors, testID, ...avatar }: ContentProps) {
  const accessory = avatar.accessory && (
    <View style={[styles.accessory, avatar.accessoryStyles]} testID={`${testID} accessory`}>
      {avatar.accessory}
    </View>
  );
  if (avatar.avatarUrl) {
    const picture = { width: diameter, height: diameter, borderRadius: diameter / 2 };
    return (
      <>
        <Image source={{ uri: avatar.avatarUrl }} style={picture} resizeMode="cover" testID={`${testID} Image`} />
        {accessory}
      </>
    );
  }
  if (avatar.displayCardIcon) {
    return <CardIcon size={34} color={colors.alternateBackground} testID={`${testID} CardSVG`} />;
  }
  const Initials = labels[diameter] ?? Text.AvatarLabelStandard;
  return (
    <>
      {/* The name stands beside them. */}
      <Initials
        aria-hidden
        style={styles.initials}
        color={avatar.darkMode ? colors.background : colors.textBlack}
        testID={`${testID} initials`}
      >
        {avatar.text?.toUpperCase()}
      </Initials>
      {accessory}
    </>
  );
}

const labels: Record<number, typeof Text.AvatarLabelStandard> = { 24: Text.AvatarLabelSmall, 72: Text.AvatarLabelHero };

const ChangeOverlay = ({ diameter, color }: { diameter: number; color: string }) => {
  const lowerHalf = {
    height: diameter / 2,
    borderBottomLeftRadius: diameter / 2,
    borderBottomRightRadius: diameter / 2,
  };
  return (
    <View style={[styles.change, lowerHalf]}>
      <Text.FieldValueSub color={color}>Change</Text.FieldValueSub>
    </View>
  );
};
