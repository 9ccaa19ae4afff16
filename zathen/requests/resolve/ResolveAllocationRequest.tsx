/*
 * Puts a pending request for funds before the person who decides on it: who asks, which budget
 * pays, how much, and what that budget still has. The request is read by id; one that is no longer
 * pending is handed to RequestDetail instead. For a pending one, leftOf turns the budget and the
 * amount into a ceiling, a text and a warning, and the ceiling decides whether approval is
 * possible. Nothing is sent from here: both buttons open the confirmation overlay with the choice
 * and the typed reply, and that overlay gets goBack to call as onConfirm.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { BudgetWarning, BufferWarning } from "~/app/core/budgets";
import {
  BUDGET_AVAILABLE_AMOUNT_FRAGMENT,
  leftToAssign,
  mostToAssign,
  takenFromBuffer,
} from "~/app/core/budgets/whatIsLeft";
import { ApproveDenyButton, FormScreen } from "~/app/core/components";
import { timeText } from "~/app/core/formatting";
import { gql, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { USER_AVATAR_FRAGMENT } from "~/app/core/people";
import { USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT, useRestrictedPermissions } from "~/app/core/permissions";
import type { ResolveAllocationRequestQuery } from "~/generated/api";
import {
  Avatar,
  CurrencyInputField,
  Divider,
  DividerVariant,
  formatUsCurrency,
  ListItem,
  NoteField,
} from "~/lumbrel/src";
import { RequestDetail } from "../details/RequestDetail";

/**
 * The requester's displayName and the budget's limitless flag are read below but not selected by
 * name here. They arrive through the spread fragments, so dropping a spread takes those fields
 * away too.
 */
export const RESOLVE_ALLOCATION_REQUEST_QUERY = gql<"ResolveAllocationRequestQuery">`
  query ResolveAllocationRequestQuery($allocationRequestId: ID!) {
    allocationRequest: node(id: $allocationRequestId) {
      id
      ... on UserAllocationRequest {
        note
        amount
        requestedAt
        resolution
        requester {
          id
          ...UserAvatarFragment
        }
        receivingAccount {
          id
          balance
        }
        sendingAccount {
          id
          name
          ...BudgetAvailableAmountFragment
        }
      }
    }
    currentUser {
      id
      ...UserHasRestrictedPermissionsFragment
    }
  }
  ${USER_AVATAR_FRAGMENT}
  ${BUDGET_AVAILABLE_AMOUNT_FRAGMENT}
  ${USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT}
`;

/**
 * node can return many types, so the query result is a union. Extract keeps the one member that
 * leftOf can work with.
 */
type Request = Extract<ResolveAllocationRequestQuery["allocationRequest"], { __typename: "UserAllocationRequest" }>;

/** Lets the owner of a budget give somebody the funds that they ask for, or refuse. */
export function ResolveAllocationRequest({ allocationRequestId }: { allocationRequestId: string }) {
  const { goBack } = useCoreNavigation();
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  // Stays undefined until something is typed, and goes to the confirmation in that state.
  const [reply, setReply] = useState<string>();
  // Each decision changes what the next one has to go by.
  const {
    record: request,
    instead,
    data,
  } = useRecord(RESOLVE_ALLOCATION_REQUEST_QUERY, "UserAllocationRequest", {
    variables: { allocationRequestId },
    mustBeCurrent: true,
    needs: ["activeBudgetPeriod"],
  });
  // All hooks stand above this return, since React needs the same hooks in the same order on every
  // render. The header stays, so there is a way back whatever `instead` shows.
  if (!request) {
    return (
      <>
        <SubPageHeader title="Funds request" navigationDismiss={goBack} />
        {instead}
      </>
    );
  }
  // Whatever is not PENDING, a null resolution included, goes to the detail view, so the buttons
  // below exist for open requests alone.
  if (request.resolution !== "PENDING") return <RequestDetail allocationRequestId={allocationRequestId} />;
  const { amount, requester, receivingAccount } = request;
  // Called during render to build a handler for each button, which therefore carries the reply of
  // the latest render. The opening of the overlay is passed on as a callback, not run directly.
  const decide = (approve: boolean) => () =>
    unlessRestricted(data?.currentUser, () =>
      openScreen("resolveAllocationRequestConfirmation", { allocationRequestId, approve, reply, onConfirm: goBack }),
    );
  const left = leftOf(request);
  // Compared with `== null` below, so a balance of 0 is still shown and only a missing one leaves
  // the subtitle out.
  const balance = receivingAccount?.balance;
  // Approval is shut off only when the amount is above left.most; an amount equal to it passes.
  // Denying stays possible in either case.
  return (
    <FormScreen
      header={
        <SubPageHeader
          title="Funds request"
          subtitle={timeText(request.requestedAt, "M/D/YYYY")}
          navigationDismiss={goBack}
        />
      }
      footer={
        <ApproveDenyButton
          placeholder="Add reply"
          reply={reply}
          onChangedReply={setReply}
          isApproveDisabled={(amount ?? 0) > left.most}
          onDeny={decide(false)}
          onApprove={decide(true)}
        />
      }
    >
      <ListItem.Large
        avatar={<Avatar.UserAvatar user={requester} />}
        title={requester?.displayName}
        subtitle={balance == null ? undefined : `${formatUsCurrency(balance)} currently available`}
        testID="fund request requester"
      />
      <ListItem.Normal title={request.sendingAccount?.name} subtitle={left.text} testID="fund request budget" />
      <Divider variant={DividerVariant.INSET} />
      <CurrencyInputField.Inline title="Requested" value={amount} locked hideSeparator testID="fund request amount" />
      <View style={styles.warning}>
        {left.warning && <BudgetWarning text={left.warning} />}
        <BufferWarning cents={left.fromBuffer} />
      </View>
      {!!request.note && <NoteField note={request.note} locked />}
    </FormScreen>
  );
}

/** What the budget has for this request, in words where it has a limit. */
function leftOf({ amount, sendingAccount: budget }: Request) {
  // Infinity lets any amount pass the approval check. Without text and warning, the budget's
  // subtitle and the BudgetWarning are left out.
  if (!budget || budget.limitless) return { most: Infinity, fromBuffer: 0 };
  // This is the ceiling for approval, while toAssign is the figure shown to the user and the base
  // for the buffer share.
  const most = mostToAssign(budget);
  const toAssign = leftToAssign(budget);
  // In cents. An amount of 50,000 against a ceiling of 30,000 gives 20,000 over; exactly 30,000
  // gives 0 and counts as within the limit. A missing amount counts as 0.
  const overLimit = (amount ?? 0) - most;
  // The buffer share is set to 0 here, so an excess is reported as an excess and not also as a use
  // of the buffer.
  if (overLimit > 0) {
    return {
      most,
      fromBuffer: 0,
      text: `Budget limit exceeded by ${formatUsCurrency(overLimit)}`,
      warning: `Budget limit exceeded by an additional ${formatUsCurrency(overLimit)}`,
    };
  }
  // A negative toAssign is shown as 0, but takenFromBuffer gets the unclamped figure.
  return {
    most,
    fromBuffer: takenFromBuffer(amount ?? 0, toAssign),
    text: `${formatUsCurrency(Math.max(0, toAssign))} currently available to assign`,
  };
}

const styles = StyleSheet.create({ warning: { paddingHorizontal: 24, paddingBottom: 8 } });
