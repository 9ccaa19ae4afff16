/*
 * Lays out the avatars in three labelled rows for comparison: sizes, kinds of record, and states.
 * The records are made up here, and an avatar without a `size` falls back to a diameter of 40.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { Text } from "../../text/Text";
import { Avatar } from "../Avatar";
import { AvatarSize } from "../AvatarSize";

export default { title: "Vessra/Avatar" };

const Row = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={{ gap: 8 }}>
    <Text.Caption>{name}</Text.Caption>
    <View style={{ flexDirection: "row", alignItems: "center", gap: 16 }}>{children}</View>
  </View>
);

/**
 * The values come in the order they are declared, so the row grows from 24 to 72.
 */
const sizes = Object.values(AvatarSize);
const user = { firstName: "Ada", lastName: "North" };
/**
 * A picture held in the address itself, so the story loads nothing over the network. The `#` of
 * each colour is written `%23`, since a bare one would end the data and begin a fragment.
 */
const portrait =
  "data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 80 80'%3E%3Cpath fill='%23a7bbe5' d='M0 0h80v80H0z'/%3E%3Ccircle cx='40' cy='32' r='14' fill='%23571F00'/%3E%3Cpath fill='%23473CC5' d='M12 80c0-40 56-40 56 0z'/%3E%3C/svg%3E";

/**
 * The upload example shows only its progress, because a numeric `uploadProgress` goes before the
 * initials. `mark` is declared further down, which works because it is read when the story
 * renders, after the whole module has run.
 */
export const Kinds = () => (
  <View style={{ padding: 16, gap: 24 }}>
    <Row name="A user without and with a picture">
      {sizes.map((size) => (
        <Avatar.UserAvatar key={size} size={size} user={user} />
      ))}
      <Avatar.UserAvatar size={AvatarSize.Hero} user={{ ...user, avatarUrl: portrait }} />
    </Row>
    <Row name="A company, a budget, two cards and a merchant">
      <Avatar.CompanyAvatar company={{ name: "Blue Harbor Supply" }} />
      <Avatar.BudgetAvatar budget={{ name: "Travel" }} />
      <Avatar.CardAvatar cardName="Ads" />
      <Avatar.CardAvatar displayCardIcon />
      <Avatar.MerchantAvatar transaction={{ cleanedMerchantName: "Corner Bakery" }} />
      <Avatar.GenericAvatar text="+3" color="#473CC5" backgroundColor="#E4DFFF" />
    </Row>
    <Row name="With a mark, loading, uploading and editable">
      <Avatar.UserAvatar user={user} accessory={<View style={mark} />} />
      <Avatar.UserAvatar user={user} loading />
      <Avatar.UserAvatar size={AvatarSize.Hero} user={user} uploadProgress={42} />
      <Avatar.UserAvatar size={AvatarSize.Hero} user={{ ...user, avatarUrl: portrait }} editable />
    </Row>
  </View>
);

/**
 * BaseAvatar places it 28 from the left and 22 from the top, so on a disc of 40 it spans 28 to 42
 * and stands 2 over the right edge.
 */
const mark = { width: 14, height: 14, borderRadius: 7, backgroundColor: "#00A557" };
