/*
 * Loads one person by id and draws their picture beside their name, with either the email or the
 * invitation status underneath. Pressing the picture starts an upload that reports its progress
 * into local state, and that number decides how the avatar looks: idle while undefined, a share of
 * the way below 100, a loading mark at 100. When the upload ends, well or badly, the state returns
 * to undefined. The upload gets the same id that the query reads, so the picture changed belongs
 * to the person shown.
 */
import { useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { CustomerSupport } from "~/app/configuration/registries";
import { useShowAlerts } from "~/app/core/alerts";
import { ShimmerPlaceHolder } from "~/app/core/components";
import { useFeatureFlags } from "~/app/core/featureFlags";
import { gql, useClient, useRecord } from "~/app/core/graphql";
import { USER_INFORMATION_FRAGMENT } from "~/app/core/people";
import { Avatar, AvatarSize, getAvatarSize, StyledText, useTheme } from "~/lumbrel/src";
import { StatusRow } from "../person/StatusRow";
import { AvatarUpload } from "./avatarUpload";

export const PROFILE_AVATAR_QUERY = gql<"ProfileAvatarQuery">`
  query ProfileAvatarQuery($userId: ID!) {
    user: node(id: $userId) {
      id
      ...UserInformationFragment
    }
  }
  ${USER_INFORMATION_FRAGMENT}
`;

const cropping = "mobile-picture-cropping";

/**
 * The placeholder takes the measure of the Hero avatar, so the row keeps its height when the
 * picture arrives. Half of it as radius makes the square a circle.
 */
const side = getAvatarSize(AvatarSize.Hero);

type ProfileAvatarCellProps = {
  userId: string;
  /** A press chooses another picture. */
  editable?: boolean;
  /** Else the invitation is told of. */
  displayEmail?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A person's picture and name. */
export function ProfileAvatarCell({ userId, editable = false, displayEmail = false, style }: ProfileAvatarCellProps) {
  const { mode } = useTheme();
  const { record: user, loading } = useRecord(PROFILE_AVATAR_QUERY, "User", { variables: { userId } });
  const { progress, changePicture } = useChangePicture(userId);
  // Once loading is over and there is still no user, the expression is false and React draws
  // nothing.
  if (!user) {
    return (
      loading && (
        <View style={[styles.cell, style]}>
          <ShimmerPlaceHolder width={side} height={side} style={{ borderRadius: side / 2 }} />
        </View>
      )
    );
  }
  // A displayName wins unless it is null or undefined. Otherwise the parts are joined after empty
  // ones are dropped, so "A", null, "C" give "A C" with a single space.
  const { displayName, firstName, middleInitial, lastName, email } = user;
  // At 40 the avatar gets uploadProgress 40 and loading false; at 100 it gets no progress and
  // loading true.
  const isSaving = progress === 100;
  return (
    <View style={[styles.cell, style]}>
      <View testID="change profile picture">
        <Avatar.UserAvatar
          user={user}
          size={AvatarSize.Hero}
          darkMode={mode === "dark"}
          editable={editable && progress === undefined}
          loading={isSaving}
          uploadProgress={isSaving ? undefined : progress}
          onPress={() => void changePicture()}
        />
      </View>
      <View style={styles.texts}>
        <StyledText.TitleMediumEmphasis
          accessibilityRole="header"
          {...{ "aria-level": 2 }}
          numberOfLines={2}
          testID="profile name"
        >
          {displayName ?? [firstName, middleInitial, lastName].filter(Boolean).join(" ")}
        </StyledText.TitleMediumEmphasis>
        {displayEmail ? (
          <StyledText.BodySmall numberOfLines={1}>{email}</StyledText.BodySmall>
        ) : (
          <StatusRow user={user} notInvitedStateOnly />
        )}
      </View>
    </View>
  );
}

/** Lets somebody choose their picture. While it is on its way, `progress` says how far: at 100 it is being saved. */
function useChangePicture(id: string) {
  const ostrelClient = useClient();
  const { showToast } = useShowAlerts();
  const { flags } = useFeatureFlags({ [cropping]: false });
  // Idle is undefined and not 0, because 0 is already a running upload and must take editing away
  // from the avatar.
  const [progress, setProgress] = useState<number>();
  async function changePicture() {
    try {
      const result = await AvatarUpload.upload({
        ostrelClient,
        id,
        isOnlyImage: true,
        showCropper: flags[cropping] === true,
        progressHandler: setProgress,
      });
      // Without a result nothing is logged or announced, and no error is shown either.
      if (result) {
        void CustomerSupport.logEvent("Profile information updated");
        showToast({ text: "Changes Saved Successfully!" });
      }
    } catch (error) {
      AvatarUpload.displayUploadErrorAlert(error);
    }
    // Reached after success, after an empty result and after a caught error alike. Left out, a
    // failed upload would keep the avatar locked at its last progress.
    setProgress(undefined);
  }
  return { progress, changePicture };
}

const styles = StyleSheet.create({
  cell: {
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    paddingHorizontal: 24,
    paddingTop: 8,
    paddingBottom: 16,
  },
  texts: { flex: 1, gap: 4 },
});
