/*
 * Draws one request for funds as a row: a sentence, the day it was made and the avatar of whoever
 * acted last. Whether the request is pending and whether it is the reader's own are worked out
 * once, and both the sentence and the target of a press follow from them.
 */
import { inWords, nameWithin } from "~/app/core/formatting";
import { openScreen } from "~/app/core/navigation";
import type { RequestListItemFragment } from "~/generated/api";
import { Avatar, AvatarAlignment, formatUsCurrency, ListItem, NavArrowMode, StyledText, useTheme } from "~/lumbrel/src";
import { AskedOn } from "./AskedOn";

const Strong = StyledText.BodyMediumEmphasis;

type RequestListItemProps = {
  request: RequestListItemFragment;
  /** Whoever reads. */
  userId: string;
};

/** Who asked for how much, and what became of it. It leads to the decision as long as there is one to make. */
export function RequestListItem({ request, userId }: RequestListItemProps) {
  const { colors } = useTheme();
  const { id: allocationRequestId, resolution, requester, resolver, requestedAt } = request;
  const isPending = resolution === "PENDING";
  // A request without a requester counts as somebody else's, because undefined does not equal the
  // reader's id.
  const isOwn = requester?.id === userId;
  // A pending request of one's own opens the detail screen, as a decided one does; the resolving
  // screen is for the pending requests of others.
  const open = () =>
    isPending && !isOwn
      ? openScreen("resolveAllocationRequest", { allocationRequestId })
      : openScreen("fundRequestDetail", { allocationRequestId });
  // The avatar is the requester's until there is a decision, then the resolver's. The tag is left
  // out for approved requests alone, so pending and denied ones carry it.
  return (
    <ListItem.Normal
      avatar={<Avatar.UserAvatar user={isPending ? requester : resolver} />}
      avatarAlignment={AvatarAlignment.Top}
      title={<Sentence request={request} isOwn={isOwn} isPending={isPending} />}
      subtitle={<AskedOn time={requestedAt} resolution={resolution} isTagged={resolution !== "APPROVED"} />}
      navArrowMode={NavArrowMode.Visible}
      onPressColor={colors.actionHover}
      onPress={open}
      testID="request"
    />
  );
}

type SentenceProps = Pick<RequestListItemProps, "request"> & { isOwn: boolean; isPending: boolean };

function Sentence({ request, isOwn, isPending }: SentenceProps) {
  const { amount, resolution, requester, resolver, sendingAccount } = request;
  const sum = <Strong>{formatUsCurrency(amount ?? 0)}</Strong>;
  // The space is spelled out because JSX drops whitespace that contains a line break, and the sum
  // would run into "from".
  const from = (
    <>
      {" "}
      from <Strong>{nameWithin(sendingAccount?.name)}</Strong>.
    </>
  );
  if (isPending) {
    return (
      <StyledText.BodyMedium>
        {isOwn ? "You" : <Strong>{nameWithin(requester?.displayName)}</Strong>} requested {sum}
        {from}
      </StyledText.BodyMedium>
    );
  }
  return (
    <StyledText.BodyMedium>
      <Strong>{nameWithin(resolver?.displayName)}</Strong> {inWords(resolution)}{" "}
      {isOwn ? (
        "your request"
      ) : (
        <>
          a request by <Strong>{nameWithin(requester?.displayName)}</Strong>
        </>
      )}{" "}
      for {sum}
      {from}
    </StyledText.BodyMedium>
  );
}
