/*
 * Shows a request to raise a budget's limit, both to the person who can grant it and to the one
 * who asked. The record is read once and yields a few derived values: what the parent group can
 * still give, whether the request is pending, and whether the reader made it. Those values choose
 * between the approve and deny footer, a status tag and the final resolution. A decision is not
 * sent from here but goes to the confirmation overlay along with the reply.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ApproveDenyButton, FormScreen } from "~/app/core/components";
import { timeText } from "~/app/core/formatting";
import { gql, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { USER_AVATAR_FRAGMENT } from "~/app/core/people";
import { USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT, useRestrictedPermissions } from "~/app/core/permissions";
import {
  Avatar,
  AvatarSize,
  CurrencyInputField,
  Divider,
  formatUsCurrency,
  ListItem,
  NoteField,
  OrvaneIcons,
  PageAmount,
  PickerInputField,
  StyledText,
  useTheme,
} from "~/lumbrel/src";
import { RequestResolutionTag } from "../RequestResolutionTag";
import { Resolution } from "../Resolution";

/**
 * The parent's limitless flag and available amount serve the check against the group. The resolver
 * and the resolution note are not read by name below; they reach Resolution because the request is
 * spread into it. The current user's id is needed to tell whether the request is the reader's own.
 */
export const RESOLVE_BUDGET_LIMIT_INCREASE_REQUEST_QUERY = gql<"ResolveBudgetLimitIncreaseRequestQuery">`
  query ResolveBudgetLimitIncreaseRequestQuery($budgetLimitIncreaseRequestId: ID!) {
    budgetLimitIncreaseRequest: node(id: $budgetLimitIncreaseRequestId) {
      id
      ... on BudgetLimitIncreaseRequest {
        amount
        note
        requestedAt
        resolution
        resolutionNote
        resolver {
          id
          displayName
        }
        requester {
          id
          ...UserAvatarFragment
        }
        budget {
          id
          name
          lineage {
            id
            name
          }
          parentBudget {
            id
            limitless
            activeBudgetPeriod {
              id
              availableLimitAmount
            }
          }
          activeBudgetPeriod {
            id
            availableLimitAmount
            buffer
          }
        }
      }
    }
    currentUser {
      id
      ...UserHasRestrictedPermissionsFragment
    }
  }
  ${USER_AVATAR_FRAGMENT}
  ${USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT}
`;

type ResolveBudgetLimitIncreaseRequestProps = { budgetLimitIncreaseRequestId: string };

/** Lets somebody raise a budget's limit as its owner asks, or refuse. Its owner reads here what became of it. */
export function ResolveBudgetLimitIncreaseRequest({
  budgetLimitIncreaseRequestId,
}: ResolveBudgetLimitIncreaseRequestProps) {
  const { goBack } = useCoreNavigation();
  const { colors } = useTheme();
  // Kept here and not in the button, because decide passes it on to the overlay.
  const [reply, setReply] = useState<string>();
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  const {
    record: request,
    instead,
    data,
  } = useRecord(RESOLVE_BUDGET_LIMIT_INCREASE_REQUEST_QUERY, "BudgetLimitIncreaseRequest", {
    variables: { budgetLimitIncreaseRequestId },
    mustBeCurrent: true,
    needs: ["activeBudgetPeriod", "budgetLimitIncreaseRequest.resolution"],
  });
  // Built before the first return because both returns show it.
  const header = <SubPageHeader title="Limit increase" navigationDismiss={goBack} />;
  // A request without a budget is stopped here as well, so the code below can read budget fields
  // without further checks.
  if (!request?.budget) {
    return (
      <>
        {header}
        {instead}
      </>
    );
  }
  const { budget, requester } = request;
  const amount = request.amount ?? 0;
  // The empty object keeps the destructuring from throwing when there is no active period. Both
  // values are then undefined, which gives 0 available and no buffer text.
  const { availableLimitAmount, buffer } = budget.activeBudgetPeriod ?? {};
  const available = availableLimitAmount ?? 0;
  // A truthiness test, so a buffer of 0 is left out just like a missing one.
  const bufferText = buffer ? `(${formatUsCurrency(buffer)} buffer)` : undefined;
  // A parent without a limit is treated as no parent at all: it gets no row and blocks nothing.
  const group = budget.parentBudget?.limitless ? undefined : budget.parentBudget;
  // Turns null into undefined, so that one test against undefined is enough below. An amount of 0
  // survives and counts as a real limit.
  const inGroup = group?.activeBudgetPeriod?.availableLimitAmount ?? undefined;
  // With 40,000 left in the group, a request for 50,000 is too much and one for 40,000 is not. The
  // result disables approval and colours the group's figure.
  const isTooMuch = inGroup !== undefined && amount > inGroup;
  const isPending = request.resolution === "PENDING";
  // Also true when neither id is known, since undefined equals undefined; the footer is then
  // withheld.
  const isOwn = requester?.id === data?.currentUser?.id;
  // Returns the handler for one of the two choices. goBack is passed as onConfirm, so the overlay
  // can close this page as well.
  const decide = (approve: boolean) => () =>
    unlessRestricted(data?.currentUser, () =>
      openScreen("resolveBudgetLimitIncreaseRequestConfirmation", {
        budgetLimitIncreaseRequestId,
        approve,
        reply,
        onConfirm: goBack,
      }),
    );
  // There are three cases. Pending and somebody else's: footer and new amount, no tag. Pending and
  // the reader's own: tag and new amount, no footer. Already decided: tag and Resolution, no
  // footer. The new amount is a plain sum, so 20,000 available and 50,000 requested show 70,000.
  return (
    <FormScreen
      header={header}
      footer={
        isPending &&
        !isOwn && (
          <ApproveDenyButton
            placeholder="Add reply"
            reply={reply}
            onChangedReply={setReply}
            isApproveDisabled={isTooMuch}
            onDeny={decide(false)}
            onApprove={decide(true)}
          />
        )
      }
    >
      <ListItem.Large
        avatar={<OrvaneIcons.Budget size={48} />}
        title={budget.name}
        subtitle={[`${formatUsCurrency(available)} currently available`, bufferText].filter(Boolean).join(" ")}
        testID="budget limit increase request requester"
      />
      <Lineage groups={budget.lineage ?? []} />
      {inGroup !== undefined && (
        <CurrencyInputField.Inline
          title="Available in parent group"
          value={inGroup}
          textColor={isTooMuch ? colors.danger : colors.success}
          locked
          testID="available in group"
        />
      )}
      <View style={styles.amount}>
        <StyledText.BodySmall>Requested amount</StyledText.BodySmall>
        <PageAmount value={amount} />
        {(!isPending || isOwn) && <RequestResolutionTag resolution={request.resolution} />}
      </View>
      <Divider />
      {isPending ? (
        <CurrencyInputField.Detailed
          title="New available amount"
          enforceSingleLineTitle={false}
          subtitle={bufferText}
          value={available + amount}
          locked
          testID="new available amount"
        />
      ) : (
        <Resolution {...request} />
      )}
      <StyledText.BodySmall style={styles.label}>Requested by</StyledText.BodySmall>
      <ListItem.Normal
        avatar={<Avatar.UserAvatar user={requester} size={AvatarSize.Standard} />}
        title={requester?.displayName}
      />
      <PickerInputField
        label="Requested date"
        value={timeText(request.requestedAt, "D MMM. YYYY, h:mmA")}
        hideNavArrow
      />
      {!!request.note && <NoteField note={request.note} locked />}
    </FormScreen>
  );
}

/** The groups around a budget, the outermost first. */
function Lineage({ groups }: { groups: readonly { id: string; name: string | null }[] }) {
  const { colors } = useTheme();
  // Without this, an empty list would still leave a padded row on the page.
  if (!groups.length) return null;
  // The groups are drawn in the order given. The separator goes in front of every group but the
  // first, so none trails at the end.
  return (
    <View style={styles.lineage}>
      {groups.map(({ id, name }, index) => (
        <View key={id} style={styles.group}>
          {index > 0 && <StyledText.BodySmall>{">"}</StyledText.BodySmall>}
          <OrvaneIcons.GroupBudget size={16} fill={colors.basicSoft} />
          <StyledText.BodySmall numberOfLines={1}>{name}</StyledText.BodySmall>
        </View>
      ))}
    </View>
  );
}

/**
 * React Native does not shrink children by default, so flexShrink on a group is what lets a long
 * path give up width within its single row.
 */
const styles = StyleSheet.create({
  amount: { alignItems: "center", gap: 4, paddingVertical: 24 },
  label: { paddingHorizontal: 24, paddingTop: 16 },
  lineage: { flexDirection: "row", gap: 4, paddingHorizontal: 24, paddingBottom: 8 },
  group: { flexDirection: "row", alignItems: "center", gap: 4, flexShrink: 1 },
});
