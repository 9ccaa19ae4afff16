/*
 * Draws one alert as a list row, or nothing if the alert doesn't pass `validateAlert`. The model
 * supplies the title, the details and the avatar, and the table of kinds supplies an icon where
 * there is no avatar. A press turns the alert into a notification and hands it to `openAlert`, so
 * that a row and a push can lead the same way.
 */
import { memo } from "react";
import { View } from "react-native";
import { OrvaneIcons } from "~/lumbrel/src/orvane/foundation/icon";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Avatar } from "~/lumbrel/src/vessra/Avatar/Avatar";
import { AvatarSize } from "~/lumbrel/src/vessra/Avatar/AvatarSize";
import { ListItemNormal } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { AvatarAlignment, NavArrowMode } from "~/lumbrel/src/vessra/lists/ListItem/settings";
import { NextPart, partsLine } from "~/lumbrel/src/vessra/text/NextPart";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { kindOf } from "./alertKinds";
import { type AlertModel, asNotification, validateAlert } from "./alertModel";
import { openAlert } from "./openAlert";

type AlertListItemProps = {
  alert: AlertModel;
  /** Whether it leads to where it is dealt with. */
  isPressable: boolean;
  /** The reader. Without one it is only looked at. */
  userId?: string;
};

/** What happened, in a row. */
export const AlertListItem = memo(function AlertListItem({ alert, isPressable, userId }: AlertListItemProps) {
  if (!validateAlert(alert)) return null;
  // An empty `userId`, which the screen passes until the user is loaded, counts as no reader, and
  // the press does nothing.
  const open = () => void (userId && openAlert(userId, asNotification(alert)));
  return (
    <ListItemNormal
      testID="alert"
      avatar={<AlertAvatar {...alert} />}
      avatarAlignment={AvatarAlignment.Top}
      title={alert.title}
      subtitle={alert.details.length > 0 && <Details details={alert.details} />}
      navArrowMode={isPressable ? NavArrowMode.TopAligned : NavArrowMode.Invisible}
      onPress={isPressable ? open : undefined}
    />
  );
});

/**
 * The mark belongs to each part after the first, so a, b and c read "a · b · c". The text is also
 * the key, so those later parts have to differ from each other.
 */
const Details = ({ details: [first, ...others] }: Pick<AlertModel, "details">) => (
  <View style={partsLine}>
    <Text.FieldValueSub>{first}</Text.FieldValueSub>
    {others.map((detail) => (
      <NextPart key={detail} mark="·">
        <Text.FieldValueSub>{detail}</Text.FieldValueSub>
      </NextPart>
    ))}
  </View>
);

/**
 * A person comes before a merchant, and the icon is the last resort.
 */
function AlertAvatar({ type, avatar: { user, merchant } }: AlertModel) {
  const { colors } = useTheme();
  if (user) return <Avatar.UserAvatar user={user} size={AvatarSize.Standard} />;
  if (merchant) return <Avatar.MerchantAvatar transaction={merchant} size={AvatarSize.Standard} />;
  // An alert without a known kind still gets an icon, "Notifications".
  const Icon = OrvaneIcons[kindOf(type)?.Icon ?? "Notifications"];
  return <Icon fill={colors.basic} />;
}
