/*
 * Maps a banner's variant to its feedback icon and a test ID, which sits on a view around the
 * icon.
 */
import { View } from "react-native";
import { FeedbackErrorIcon } from "../../foundation/icon/icons/FeedbackErrorIcon";
import { FeedbackInfoIcon } from "../../foundation/icon/icons/FeedbackInfoIcon";
import { FeedbackSuccessIcon } from "../../foundation/icon/icons/FeedbackSuccessIcon";
import { FeedbackWarningIcon } from "../../foundation/icon/icons/FeedbackWarningIcon";

/**
 * The keys equal their values, so the type of the same name, made from the keys, fits the values
 * too, and callers may pass a plain "Info".
 */
export const BannerVariant = { Info: "Info", Warning: "Warning", Error: "Error", Success: "Success" } as const;
export type BannerVariant = keyof typeof BannerVariant;

export const iconTestIDs = {
  warningIconTestID: "warning icon",
  errorIconTestID: "error icon",
  infoIconTestID: "info icon",
  successIconTestID: "success icon",
} as const;

/**
 * Needs an entry for each variant, as `BannerIcon` takes the entry apart without a check.
 */
const icons = {
  Info: { Icon: FeedbackInfoIcon, testID: iconTestIDs.infoIconTestID },
  Warning: { Icon: FeedbackWarningIcon, testID: iconTestIDs.warningIconTestID },
  Error: { Icon: FeedbackErrorIcon, testID: iconTestIDs.errorIconTestID },
  Success: { Icon: FeedbackSuccessIcon, testID: iconTestIDs.successIconTestID },
};

/** The icon alone tells the banners' variants apart. */
export function BannerIcon({ variant }: { variant: BannerVariant }) {
  const { Icon, testID } = icons[variant];
  return (
    <View testID={testID}>
      <Icon />
    </View>
  );
}
