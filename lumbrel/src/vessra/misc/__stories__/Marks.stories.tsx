/*
 * One page that puts tags, chips, badges and check boxes together, so that they can be compared in
 * the same theme. The check boxes alone hold state; the presses on the chips do nothing.
 */
import { useState } from "react";
import { View } from "react-native";
import { CheckBox } from "../../checkbox/CheckBox";
import { CheckBoxRound } from "../../checkbox/CheckBoxRound";
import { useVessraTheme } from "../../theme/vessraTheme";
import { Chip } from "../Chip";
import { DashedLine } from "../DashedLine";
import { BadgeSize, NotificationBadge } from "../NotificationBadge";
import { Tag } from "../Tag";

export default { title: "Vessra/misc/Marks" };

/**
 * Wraps its children when the width runs out, so that a row can hold any number of them.
 */
const Row = ({ children }: React.PropsWithChildren) => (
  <View style={{ flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 12, padding: 12 }}>{children}</View>
);

/**
 * The tags are listed from the Tag object itself, so a new kind shows up here filled and outlined
 * without a change. The badge with 100 shows the cap "99+", and the large one shows that
 * badgeStyle overrides the default red.
 */
export function All() {
  const { colors } = useVessraTheme();
  // One flag drives four check boxes, two of them showing its opposite. Those negate the value on
  // the way in and again on the way out, so switching one on sets the flag to false and turns the
  // other pair off. The last three round boxes have no handler and keep their values.
  const [isOn, setOn] = useState(true);
  return (
    <View>
      <Row>
        {Object.entries(Tag).map(([name, Member]) => (
          <Member key={name} text={name} />
        ))}
      </Row>
      <Row>
        {Object.entries(Tag).map(([name, Member]) => (
          <Member key={name} text={name} outline />
        ))}
      </Row>
      <DashedLine />
      <Row>
        <Chip value="This month" onPress={() => {}} />
        <Chip value="Travel" canDelete onDeletePress={() => {}} />
        <Chip value="Filled" mode="filled" canDelete onDeletePress={() => {}} />
        <Chip value="Disabled" isDisabled canDelete onDeletePress={() => {}} />
        <Chip value="Disabled" mode="filled" isDisabled />
      </Row>
      <Row>
        <NotificationBadge badgeSize={BadgeSize.Micro} />
        <NotificationBadge badgeSize={BadgeSize.Small} badgeCount={3} />
        <NotificationBadge badgeSize={BadgeSize.Small} badgeCount={100} />
        <NotificationBadge
          badgeSize={BadgeSize.Large}
          badgeCount={12}
          badgeStyle={{ backgroundColor: colors.action }}
        />
      </Row>
      <Row>
        <CheckBox value={isOn} onToggle={setOn} />
        <CheckBox value={!isOn} onToggle={(next) => setOn(!next)} />
        <CheckBoxRound value={isOn} onToggle={setOn} />
        <CheckBoxRound value={!isOn} onToggle={(next) => setOn(!next)} />
        <CheckBoxRound value disabled />
        <CheckBoxRound disabled />
        <CheckBoxRound value size={32} />
      </Row>
    </View>
  );
}
