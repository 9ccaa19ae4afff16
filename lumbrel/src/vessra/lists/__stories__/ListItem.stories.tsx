import { useState } from "react";
import { ScrollView } from "react-native";
import { Avatar } from "../../Avatar/Avatar";
import { BadgeSize } from "../../misc/NotificationBadge";
import { Tag } from "../../misc/Tag";
import { useVessraTheme } from "../../theme/vessraTheme";
import { ListItem } from "../ListItem/ListItem";
import { AvatarAlignment, NavArrowMode } from "../ListItem/settings";

export default { title: "Vessra/lists/ListItem" };

const user = { firstName: "Ada", lastName: "Lovelace" };
const press = () => {};

export function Rows() {
  const { colors } = useVessraTheme();
  return (
    <ScrollView>
      <ListItem.Small title="Settings" navArrowMode={NavArrowMode.Visible} onPress={press} />
      <ListItem.Small title="English" isSelected onPress={press} />
      <ListItem.Normal title="Travel" subtitle="Ends in June" value="$1,200.00" subValue="left" onPress={press} />
      <ListItem.Normal
        title="Ada Lovelace"
        subtitle="Manager"
        user={user}
        avatarBackgroundColor={colors.accent}
        navArrowMode={NavArrowMode.VisibleWithValue}
        value="$40.00"
        onPress={press}
      />
      <ListItem.Normal title="Initials alone" subtitle="Manager" user={user} />
      <ListItem.Normal
        title="A title that is too long for one line of a phone's screen"
        subtitle="and a subtitle of many words as well, which goes on and on"
        avatar={<Avatar.UserAvatar user={user} />}
        avatarAlignment={AvatarAlignment.Top}
        hasBadge
        badgeSize={BadgeSize.Small}
        badgeCount={3}
        navArrowMode={NavArrowMode.TopAligned}
        onPress={press}
      />
      <ListItem.Normal
        title="With a small avatar"
        subtitle="Ada Lovelace"
        avatar={<Avatar.UserAvatar user={user} size={24} />}
        avatarSize={24}
        value={<Tag.Success text="Paid" />}
        fullLengthSubValue="Approved by everybody who had to"
      />
      <ListItem.Normal title="Disabled" subtitle="Not now" value="$3.00" disabled onPress={press} />
      <ListItem.Large title="Large" subtitle="Manager" user={user} navArrowMode={NavArrowMode.Loading} />
    </ScrollView>
  );
}

export function MultiSelect() {
  const [checked, setChecked] = useState(["Ada"]);
  const [isSelecting, setSelecting] = useState(true);
  return (
    <ScrollView>
      {["Ada", "Grace", "Hedy"].map((name) => (
        <ListItem.Normal
          key={name}
          title={name}
          subtitle="Long press to select several"
          multiSelect={isSelecting}
          checked={checked.includes(name)}
          onChecked={(isOn) => setChecked(isOn ? [...checked, name] : checked.filter((other) => other !== name))}
          onPress={press}
          handleLongPress={() => setSelecting(!isSelecting)}
        />
      ))}
    </ScrollView>
  );
}
