/*
 * Shows a person's status text and, for two of the roles, a tag beside it. The text comes from the
 * helpers in personStatus; where presses aren't disabled it becomes a button that hands the person
 * to useSendInvite. With neither text nor tag the row renders nothing.
 */
import { StyleSheet, View } from "react-native";
import { UserState } from "~/app/core/userState";
import type { UserInformationFragment } from "~/generated/api";
import { NextPart, partsLine, StyledText, Tag } from "~/lumbrel/src";
import { getMembershipStatus, getRoleDisplayName, getState } from "./personStatus";
import { useSendInvite } from "./useSendInvite";

type Person = Pick<
  UserInformationFragment,
  "id" | "displayName" | "state" | "lastInvitedAt" | "ofacStatus" | "primaryRole"
>;

type StatusRowProps = {
  user: Person;
  /** Where a press of the row does something else. */
  disabled?: boolean;
  /** Tells of the invitation alone. */
  notInvitedStateOnly?: boolean;
};

const roleTags = { ADMIN: Tag.Primary, BOOKKEEPER: Tag.Neutral };

const hasTag = (role: Person["primaryRole"]): role is keyof typeof roleTags => role !== null && role in roleTags;

/** Where a person stands, and what they may do in the company. An invitation that is missing can be sent from here. */
export function StatusRow({ user, disabled, notInvitedStateOnly }: StatusRowProps) {
  const { primaryRole: role } = user;
  // With `notInvitedStateOnly` the helper gives an empty string for active and inactive people, so
  // an active auditor, who has no tag either, gets no row. Otherwise an identity check that holds
  // the person up takes the place of their state.
  const text = notInvitedStateOnly ? getState(user, true) : getMembershipStatus(user);
  const RoleTag = hasTag(role) ? roleTags[role] : undefined;
  if (!text && !RoleTag) return null;
  const tag = RoleTag && <RoleTag text={getRoleDisplayName(role)} />;
  const status = (
    <StyledText.BodySmall style={user.state !== UserState.ACTIVE && styles.waiting}>{text}</StyledText.BodySmall>
  );
  // `!!text` keeps an empty string from being rendered straight into a View, which React Native
  // doesn't accept. The tag then stands first, without NextPart.
  return (
    <View style={partsLine}>
      {!!text && (disabled ? status : <InviteButton user={user} text={text} />)}
      {tag && (text ? <NextPart>{tag}</NextPart> : tag)}
    </View>
  );
}

function InviteButton({ user: { id, displayName, state }, text }: { user: Person; text: string }) {
  // Somebody in onboarding has been invited before, so the question speaks of resending.
  const invite = useSendInvite(id, displayName ?? "", state === UserState.ONBOARDING);
  return (
    <StyledText.BodySmall accessibilityRole="button" onPress={invite} style={styles.waiting}>
      {text}
    </StyledText.BodySmall>
  );
}

const styles = StyleSheet.create({ waiting: { fontStyle: "italic" } });
