import { FormScreen } from "~/app/core/components";
import { usePullToRefreshApollo } from "~/app/core/graphql";
import { openScreen, wayTo } from "~/app/core/navigation";
import {
  Divider,
  FieldSection,
  ListItem,
  LoadingIndicator,
  NavArrowMode,
  SentenceButton,
  Text,
  useTheme,
  ZeroState,
} from "~/lumbrel/src";
import { usePeopleBoundary } from "../boundary";
import { PersonalFields, Row } from "./PersonalFields";
import { usePersonOverview } from "./usePersonOverview";

/** What somebody told of themselves, and how their purchases and reimbursements are dealt with. */
export function OwnOverview({ userId }: { userId: string }) {
  const { colors } = useTheme();
  const { person, isWaiting, refetch, ErrorComponent = ZeroState.Error } = usePersonOverview(userId);
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  const { PersonalBankAccount } = usePeopleBoundary();
  const openDefaults = wayTo("transactionDefaults");
  if (isWaiting) return <LoadingIndicator size="large" />;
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
        <ErrorComponent />
      )}
      {PersonalBankAccount && <PersonalBankAccount userId={userId} />}
      {openDefaults && (
        <FieldSection title="Transactions">
          <ListItem.Small
            title="Transaction defaults"
            navArrowMode={NavArrowMode.Visible}
            onPress={() => openDefaults()}
          />
          <Divider />
          <Text.Caption style={{ paddingHorizontal: 24, paddingVertical: 8 }}>
            Select your own defaults to set up auto-categorization for transactions.
          </Text.Caption>
        </FieldSection>
      )}
    </FormScreen>
  );
}
