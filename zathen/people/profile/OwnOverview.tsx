/*
 * Puts together a person's own profile page: personal fields with an edit button, a bank account
 * part supplied through usePeopleBoundary, and the way to the transaction defaults. The person
 * comes from usePersonOverview, whose `refetch` also serves the pull to refresh.
 */
import { FormScreen } from "~/app/core/components";
import { usePullToRefreshApollo } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { Divider, FieldSection, ListItem, NavArrowMode, SentenceButton, Text, useTheme } from "~/lumbrel/src";
import { usePeopleBoundary } from "../boundary";
import { PersonalFields, Row } from "./PersonalFields";
import { usePersonOverview } from "./usePersonOverview";

/** What somebody told of themselves, and how their purchases and reimbursements are dealt with. */
export function OwnOverview({ userId }: { userId: string }) {
  const { colors } = useTheme();
  const { person, instead, loading, refetch } = usePersonOverview(userId);
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  const { PersonalBankAccount } = usePeopleBoundary();
  // `instead` takes the whole screen just while a load runs with no person at hand. If loading
  // ends without one, the form is still drawn with `instead` in place of the personal fields, so
  // the other sections stay in reach and a pull can try again. A refetch with a person at hand
  // keeps the form on screen.
  if (!person && loading) return instead;
  const edit = () => openScreen("profileEditFlow", { screen: "profileEditScreen", params: { userId } });
  return (
    <FormScreen onRefresh={onRefresh} refreshing={refreshing} backgroundColor={colors.alternateBackground}>
      {person ? (
        <FieldSection
          title="Personal information"
          RightComponent={
            <SentenceButton.Action isSmall onPress={edit}>
              Edit
            </SentenceButton.Action>
          }
        >
          <Row label="Full name" value={person.displayName} testID="fullName" />
          <PersonalFields person={person} isOwn />
        </FieldSection>
      ) : (
        instead
      )}
      <PersonalBankAccount userId={userId} />
      <FieldSection title="Transactions">
        <ListItem.Small
          title="Transaction defaults"
          navArrowMode={NavArrowMode.Visible}
          onPress={() => openScreen("transactionDefaults")}
        />
        <Divider />
        <Text.Caption style={{ paddingHorizontal: 24, paddingVertical: 8 }}>
          Select your own defaults to set up auto-categorization for transactions.
        </Text.Caption>
      </FieldSection>
    </FormScreen>
  );
}
