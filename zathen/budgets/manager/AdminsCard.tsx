/*
 * Lists the administrators of the signed-in user's company in a bordered card, with a button that
 * opens the full list in a bottom sheet. The query asks for at most 25 of them. The card takes no
 * props and fetches its own data, so it can stand under any list.
 */
import { StyleSheet, View } from "react-native";
import { isDefined } from "~/app/core/formatting";
import { gql, useQuery } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { PERSON_FRAGMENT } from "~/app/core/people";
import { Avatar, ListItem, SentenceButton, Text, useTheme } from "~/lumbrel/src";

export const COMPANY_ADMINS_QUERY = gql<"CompanyAdminsQuery">`
  query CompanyAdminsQuery {
    currentUser {
      id
      company {
        id
        users(role: "administrator", first: 25) {
          edges {
            node {
              id
              ...PersonFragment
            }
          }
        }
      }
    }
  }
  ${PERSON_FRAGMENT}
`;

/** Who manages every budget without being in it. */
export function AdminsCard() {
  const { colors, spacing } = useTheme();
  // While the query loads, after a failure or without a company, the chain ends in an empty object
  // and `edges` falls back to an empty list.
  const { edges = [] } = useQuery(COMPANY_ADMINS_QUERY).data?.currentUser?.company?.users ?? {};
  const admins = edges.map(({ node }) => node).filter(isDefined);
  // Without a single admin there is neither a heading nor a button, so nothing flashes up while
  // loading.
  if (admins.length === 0) return null;
  return (
    <View style={[styles.card, { margin: spacing.spacing3x, borderColor: colors.neutralSoft }]}>
      <Text.SectionHeader accessibilityRole="header" style={{ padding: spacing.spacing2x }}>
        Admins
      </Text.SectionHeader>
      {admins.map((admin) => (
        <ListItem.Small
          key={admin.id}
          avatar={<Avatar.UserAvatar user={admin} />}
          title={admin.displayName}
          customTitleStyles={styles.name}
        />
      ))}
      <SentenceButton.Action onPress={() => openScreen("adminsListBottomSheet")}>View all</SentenceButton.Action>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 8 },
  name: { flexBasis: 0 }, // beside its picture also in large letters
});
