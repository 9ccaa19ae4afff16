/*
 * Tells whoever opens a member without a physical card that none is assigned, and where one can
 * be. It has the same title and way back as the member's details, but draws on nothing except the
 * user it is given, so it has no loading or failure of its own.
 */
import { StyleSheet, View } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { PersonModel } from "~/app/core/people";
import { Avatar, ListItem, StyledText } from "~/lumbrel/src";

/** Stands in place of a member's details where members spend with physical cards, and this one has none. */
export function BudgetMemberDetailsNoPhysicalCard({ user }: { user: PersonModel }) {
  const { goBack } = useCoreNavigation();
  return (
    <View style={styles.fill}>
      <SubPageHeader title="Budget member" modal navigationDismiss={goBack} />
      <ListItem.Normal avatar={<Avatar.UserAvatar user={user} />} title={user.displayName} />
      <View style={styles.middle}>
        <StyledText.TitleSmallEmphasis style={styles.text}>
          A physical card is not assigned to this user.
        </StyledText.TitleSmallEmphasis>
        <StyledText.BodyMedium style={styles.text}>
          Please visit PaymentNet if you would like to assign a member a phyiscal card
        </StyledText.BodyMedium>
      </View>
    </View>
  );
}

/**
 * textAlign is set on the texts themselves, because React Native doesn't pass it down from a View.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  middle: { padding: 24, gap: 16 },
  text: { textAlign: "center" },
});
