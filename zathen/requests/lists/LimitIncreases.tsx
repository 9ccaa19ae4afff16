/*
 * Draws requests for higher budget limits as rows under one heading, each leading to the screen
 * where that request is resolved. The lists of sent and of received requests place it as a header
 * above their own rows. The heading is drawn even for an empty array, so those callers leave the
 * whole component out when there are no requests.
 */
import { nameWithin } from "~/app/core/formatting";
import { gql } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { USER_AVATAR_FRAGMENT } from "~/app/core/people";
import type { LimitIncreaseFragment } from "~/generated/api";
import { Avatar, formatUsCurrency, ListItem, NavArrowMode, SectionHeader, StyledText } from "~/lumbrel/src";
import { AskedOn } from "./AskedOn";

/**
 * The rows read `requester.displayName`, which is not named here and has to come in through the
 * avatar fragment.
 */
export const LIMIT_INCREASE_FRAGMENT = gql<"LimitIncreaseFragment">`
  fragment LimitIncreaseFragment on BudgetLimitIncreaseRequest {
    id
    amount
    requestedAt
    resolution
    requester {
      id
      ...UserAvatarFragment
    }
    budget {
      id
      name
    }
  }
  ${USER_AVATAR_FRAGMENT}
`;

/**
 * `isOwn` puts "You" in place of the requester's name and adds the resolution tag after the date.
 * Left out, it counts as false, and the row shows the date alone.
 */
type LimitIncreasesProps = { requests: readonly LimitIncreaseFragment[]; isOwn?: boolean };

/** Higher limits that others ask for, or somebody's own requests with what became of them. */
export const LimitIncreases = ({ requests, isOwn }: LimitIncreasesProps) => (
  <>
    <SectionHeader label="Budget limit increases" />
    {requests.map(({ id, amount, requestedAt, resolution, requester, budget }) => (
      <ListItem.Normal
        key={id}
        avatar={<Avatar.UserAvatar user={requester} />}
        title={
          <StyledText.BodyMedium>
            {isOwn ? (
              "You"
            ) : (
              <StyledText.BodyMediumEmphasis>{nameWithin(requester?.displayName)}</StyledText.BodyMediumEmphasis>
            )}{" "}
            requested <StyledText.BodyMediumEmphasis>{formatUsCurrency(amount ?? 0)}</StyledText.BodyMediumEmphasis>{" "}
            more for <StyledText.BodyMediumEmphasis>{nameWithin(budget?.name)}</StyledText.BodyMediumEmphasis>.
          </StyledText.BodyMedium>
        }
        subtitle={<AskedOn time={requestedAt} resolution={resolution} isTagged={!!isOwn} />}
        navArrowMode={NavArrowMode.Visible}
        onPress={() => openScreen("resolveBudgetLimitIncreaseRequest", { budgetLimitIncreaseRequestId: id })}
      />
    ))}
  </>
);
