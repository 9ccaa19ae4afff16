import { useId } from "react";
import { StyleSheet, View } from "react-native";
import { Circle, ClipPath, Defs, Rect, Svg } from "~/platform/svg";
import { Text } from "../text/Text";
import { useVessraTheme } from "../theme/vessraTheme";

type AvatarUploadProgressIndicatorProps = {
  /** The avatar's diameter. */
  avatarSize: number;
  /** From 0 to 100. */
  uploadProgress: number;
};

const styles = StyleSheet.create({ centred: { alignItems: "center", justifyContent: "center" } });

/** A disc that fills from the bottom while an avatar's picture is on its way. */
export function AvatarUploadProgressIndicator({ avatarSize, uploadProgress }: AvatarUploadProgressIndicatorProps) {
  const { colors } = useVessraTheme();
  const cutOff = `cut-off${useId()}`; // a name of its own, or one avatar would cut another
  const disc = { cx: 50, cy: 50, r: 49 };
  return (
    <View style={{ width: avatarSize, height: avatarSize }}>
      <Svg width="100%" height="100%" viewBox="0 0 100 100" testID="AvatarUploadProgressIndicator">
        <Defs>
          <ClipPath id={cutOff}>
            <Rect width={100} height={100 - uploadProgress} />
          </ClipPath>
        </Defs>
        <Circle {...disc} fill={colors.actionSoft} />
        <Circle {...disc} fill={colors.accent} clipPath={`url(#${cutOff})`} />
      </Svg>
      <View style={[StyleSheet.absoluteFill, styles.centred]}>
        <Text.Badge color={colors.basic}>{Math.trunc(uploadProgress)}%</Text.Badge>
      </View>
    </View>
  );
}
