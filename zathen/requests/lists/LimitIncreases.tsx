import dayjs from "dayjs";
import { gql } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { USER_AVATAR_FRAGMENT } from "~/app/core/people";
import type { LimitIncreaseFragment } from "~/generated/api";
import { Avatar, formatUsCurrency, ListItem, NavArrowMode, SectionHeader, StyledText } from "~/lumbrel/src";

export const LIMIT_INCREASE_FRAGMENT = gql<"LimitIncreaseFragment">`
  fragment LimitIncreaseFragment on BudgetLimitIncreaseRequest {
    id
    amount
    requestedAt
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

/** Higher limits that others ask for. */
export const LimitIncreases = ({ requests }: { requests: readonly LimitIncreaseFragment[] }) => (
  <>
    <SectionHeader label="Budget limit increases" />
    {requests.map(({ id, amount, requestedAt, requester, budget }) => (
      <ListItem.Normal
        key={id}
        avatar={<Avatar.UserAvatar user={requester} />}
        title={
          <StyledText.BodyMedium>
            <StyledText.BodyMediumEmphasis>{requester?.displayName}</StyledText.BodyMediumEmphasis> requested{" "}
            <StyledText.BodyMediumEmphasis>{formatUsCurrency(amount ?? 0)}</StyledText.BodyMediumEmphasis> more for{" "}
            <StyledText.BodyMediumEmphasis>{budget?.name}</StyledText.BodyMediumEmphasis>.
          </StyledText.BodyMedium>
        }
        subtitle={dayjs.unix(requestedAt ?? 0).format("M/D/YYYY")}
        navArrowMode={NavArrowMode.Visible}
        onPress={() => openScreen("resolveBudgetLimitIncreaseRequest", { budgetLimitIncreaseRequestId: id })}
      />
    ))}
  </>
);
