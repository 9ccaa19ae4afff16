/*
 * Draws the blocks of a page about one person's or vendor card's share of a budget: the header
 * with its tags, the reader's virtual cards and the budget's owners. Header and owners take their
 * data from the allocation handed in, while the cards run a query of their own by budget id. That
 * query also holds back whatever is nested below the cards. MemberDetailsCard gives the cards and
 * the owners their common frame, and their rows and buttons lead on through openScreen.
 */
import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { CARD_EXPIRY_FRAGMENT, hasExpired } from "~/app/core/cards";
import { isDefined } from "~/app/core/formatting";
import { gql, useQuery } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { FrozenReason } from "~/app/core/schemaEnums";
import type { BudgetMemberVendorCardsQuery } from "~/generated/api";
import {
  Avatar,
  AvatarSize,
  Divider,
  FormattedCurrency,
  ListItem,
  LoadingIndicator,
  NavArrowMode,
  OrvaneIcons,
  SentenceButton,
  StyledText,
  Tag,
  Text,
  useTheme,
} from "~/lumbrel/src";
import type { ShownAllocation } from "./personDetails";

/** Frames one subject of the page. */
export function MemberDetailsCard({ title, children }: PropsWithChildren<{ title?: string }>) {
  const { colors, spacing } = useTheme();
  // Colours and spacing come from the theme hook, so they are put together on each render. What
  // doesn't depend on the theme stays in the static styles below.
  const card = {
    backgroundColor: colors.background,
    borderColor: colors.neutralSoft,
    marginHorizontal: spacing.spacing2x,
    marginVertical: spacing.spacing1x,
  };
  return (
    <View style={[styles.card, card]}>
      {title && (
        <Text.SectionHeader
          accessibilityRole="header"
          style={{ paddingHorizontal: spacing.spacing3x, paddingVertical: spacing.spacing2x }}
        >
          {title}
        </Text.SectionHeader>
      )}
      {children}
    </View>
  );
}

/**
 * `isRetired` is handed in rather than read from the allocation, because it also covers a retired
 * budget.
 */
type AvatarSubHeaderProps = { allocation: ShownAllocation; isRetired: boolean };

/** Whose money it is: a person's, or a vendor card's. */
export function AvatarSubHeader({ allocation, isRetired }: AvatarSubHeaderProps) {
  // The card's name, not the card itself, decides the look: a card without a name gets the user's
  // avatar and name, and no owner line.
  const { card, user } = allocation;
  const owner = user?.displayName ?? "Unknown";
  return (
    <ListItem.Large
      avatar={
        card?.name ? (
          <Avatar.CardAvatar cardName={card.name} displayCardIcon size={AvatarSize.Hero} />
        ) : (
          <Avatar.UserAvatar user={user} darkMode size={AvatarSize.Hero} />
        )
      }
      title={card?.name || user?.displayName}
      subtitle={
        <View style={styles.subtitle}>
          {card?.name && <Text.Caption>{`Owner: ${owner}`}</Text.Caption>}
          <TagView allocation={allocation} isRetired={isRetired} />
        </View>
      }
    />
  );
}

function TagView({ allocation, isRetired }: AvatarSubHeaderProps) {
  const { colors } = useTheme();
  const { funderAmount, recurringAmount, shareBudgetFunds, isOwner, card } = allocation;
  // Being retired outranks everything else: neither amounts nor the state of the card are shown
  // beside it.
  if (isRetired) return <Tag.Neutral outline text="Retired" />;
  // The funder's amount comes first, and the recurring one steps in when that is 0 or missing.
  // With 3000 and 5000 this gives 3000, with 0 and 5000 it gives 5000. If both are missing, the
  // result is 0 and the line is left out.
  const amount = funderAmount || recurringAmount || 0;
  // Just one tag follows the funds. A card that is both frozen and expired shows "Frozen", and the
  // role appears only if neither applies.
  return (
    <View style={styles.tags}>
      {shareBudgetFunds && <StyledText.BodySmall>Shared funds</StyledText.BodySmall>}
      {!shareBudgetFunds && amount > 0 && (
        <StyledText.BodySmall>
          Recurring: <FormattedCurrency value={amount} style={{ color: colors.action }} />
        </StyledText.BodySmall>
      )}
      {card?.frozen ? (
        <Tag.Inactive text="Frozen" />
      ) : card && hasExpired(card) ? (
        <Tag.Error text="Expired" />
      ) : (
        <Tag.Neutral outline text={isOwner ? "Owner" : "Member"} />
      )}
    </View>
  );
}

/**
 * Frozen and deleted cards are left out by the backend, and cards beyond the first 25 are not
 * listed. `frozenReason` belongs to the user, not to a card, and replaces the whole list when an
 * admin has restricted them.
 */
export const BUDGET_MEMBER_VENDOR_CARDS_QUERY = gql<"BudgetMemberVendorCardsQuery">`
  query BudgetMemberVendorCardsQuery($budgetId: ID!) {
    currentUser {
      id
      frozenReason
      allCards(
        first: 25
        budgets: [$budgetId]
        deleted: false
        excludeFrozen: true
        types: [VIRTUAL_MEMBER, VIRTUAL_VENDOR]
      ) {
        edges {
          node {
            id
            name
            userAllocation {
              id
              availableFunds
              shareBudgetFunds
            }
            ...CardExpiryFragment
          }
        }
      }
    }
  }
  ${CARD_EXPIRY_FRAGMENT}
`;

/** The reader's virtual cards that spend from the budget. What stands below waits for them, so that it doesn't jump. */
export function BudgetMemberVendorCards({ budgetId, children }: PropsWithChildren<{ budgetId: string }>) {
  const { data, loading } = useQuery(BUDGET_MEMBER_VENDOR_CARDS_QUERY, { variables: { budgetId } });
  // A refetch with data already at hand is no wait, so the cards stay in view meanwhile. If the
  // query fails without data, the wait ends too: no cards are drawn, and the children appear.
  const isAwaited = loading && !data;
  // The children are mounted from the start and merely hidden, so they can load their own data
  // while the cards are awaited. Rendering them only afterwards would put the two waits one after
  // the other.
  return (
    <>
      {isAwaited ? <LoadingIndicator size="large" /> : <VirtualCards user={data?.currentUser} />}
      <View style={isAwaited && styles.hidden}>{children}</View>
    </>
  );
}

function VirtualCards({ user }: { user?: BudgetMemberVendorCardsQuery["currentUser"] }) {
  const cards = (user?.allCards?.edges ?? []).map(({ node }) => node).filter(isDefined);
  // Comes before the check for restrictions, so a restricted person without cards sees neither the
  // heading nor the notice.
  if (!cards.length) return null;
  // An expired card shows a tag in place of its amount but can still be opened. Dividers stand
  // between rows only: three cards get two.
  return (
    <MemberDetailsCard title="Virtual cards">
      {user?.frozenReason === FrozenReason.FROZEN_BY_ADMIN_UI ? (
        <ListItem.Normal
          title="Your permissions are restricted"
          subtitle="While in a restricted state, access to your cards isn't available. Reach out to an admin for further assistance."
        />
      ) : (
        cards.map((card, index) => (
          <View key={card.id}>
            {index > 0 && <Divider />}
            <ListItem.Normal
              avatar={<OrvaneIcons.Cards />}
              title={card.name}
              subtitle={
                hasExpired(card) ? (
                  <View style={styles.tags}>
                    <Tag.Error text="Expired" />
                  </View>
                ) : (
                  <StyledText.BodySmall>
                    <FormattedCurrency value={card.userAllocation?.availableFunds ?? 0} />
                    {card.userAllocation?.shareBudgetFunds ? " Shared limit" : " Available to spend"}
                  </StyledText.BodySmall>
                )
              }
              navArrowMode={NavArrowMode.Visible}
              onPress={() => openScreen("cardDetailsScreen", { cardId: card.id })}
            />
          </View>
        ))
      )}
    </MemberDetailsCard>
  );
}

/** To whom a member can turn. */
export function BudgetOwnersCard({ allocation: { id: allocationId, budget } }: { allocation: ShownAllocation }) {
  // Empty nodes are dropped. With no owners left, the frame and "View all" still appear, and the
  // sheet behind that button is opened by the allocation's id, not the budget's.
  const owners = (budget?.owners?.edges ?? []).map(({ node }) => node).filter(isDefined);
  return (
    <MemberDetailsCard title="Budget owners">
      {owners.map((owner) => (
        <ListItem.Small
          key={owner.id}
          avatar={<Avatar.UserAvatar user={owner} />}
          title={
            <View style={styles.owner}>
              <StyledText.BodyMedium numberOfLines={1}>{owner.displayName}</StyledText.BodyMedium>
              <OrvaneIcons.Owner size={20} />
            </View>
          }
        />
      ))}
      <SentenceButton.Action onPress={() => openScreen("budgetOwnersListBottomSheet", { allocationId })}>
        View all
      </SentenceButton.Action>
    </MemberDetailsCard>
  );
}

/**
 * `overflow: "hidden"` clips rows to the rounded corners of the frame.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 10, overflow: "hidden", paddingBottom: 8 },
  subtitle: { gap: 4, alignItems: "flex-start" },
  tags: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10 },
  owner: { flexDirection: "row", alignItems: "center", gap: 8 },
  hidden: { display: "none" },
});
