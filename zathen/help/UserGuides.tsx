/*
 * Lists the steps of somebody's guide with a bar for their progress, and congratulates them when
 * all are done. The query gives the state, guideFor makes the steps of it, and both the count and
 * the rows come from that one list. An effect watches for completion and calls celebrate, which
 * keeps a note for each user so that it happens once.
 */
import { Fragment, useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { localInvitations } from "~/app/core/records";
import { Divider, ListItem, NavArrowMode, OrvaneIcons, ProgressBar, StyledText, useTheme } from "~/lumbrel/src";
import { guideFor } from "./guides";
import { USER_GUIDE_QUERY } from "./userGuideQuery";

/** Congratulates somebody once. */
async function celebrate(userId: string) {
  // Stored under the user's id, so a second account on the same device has a note of its own.
  const seen = (await localInvitations.get(userId)) ?? {};
  if (seen.guideComplete) return;
  // Written before the sheet opens: if this fails nothing is shown, and a later visit can try
  // again. The spread keeps what else is noted for this user.
  await localInvitations.set(userId, { ...seen, guideComplete: Date.now() });
  openScreen("guideComplete");
}

/** What there is to set up for somebody. Each step opens the place where it is done. */
export function UserGuides() {
  const { goBack } = useCoreNavigation();
  const { colors } = useTheme();
  const { data, instead } = useQuery(USER_GUIDE_QUERY);
  const { id: userId, onboardingGuideState: state } = data?.currentUser ?? {};
  const guide = guideFor(state);
  const done = guide.filter(({ isDone }) => isDone).length;
  // Without the check of the length, an empty guide would count as complete, with 0 of 0 done,
  // even while the data is still loading.
  const isComplete = guide.length > 0 && done === guide.length;
  // The effect compares plain values, so an answer that changes neither of them doesn't run it
  // again.
  useEffect(() => {
    if (userId && isComplete) void celebrate(userId);
  }, [userId, isComplete]);
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      <SubPageHeader title="Getting started" navigationDismiss={goBack} />
      {!data ? (
        instead
      ) : (
        <ScrollView>
          <View style={styles.progress}>
            <StyledText.BodyMedium>{`${done} of ${guide.length} done`}</StyledText.BodyMedium>
            <ProgressBar completedStep={done} totalSteps={guide.length} />
          </View>
          {guide.map(({ name, title, text, isDone, open }) => (
            <Fragment key={name}>
              <Divider />
              <ListItem.Normal
                zero
                avatar={<OrvaneIcons.CheckCircle fill={isDone ? colors.success : colors.neutralSoft} />}
                title={title}
                subtitle={isDone ? "Done" : text}
                navArrowMode={NavArrowMode.Visible}
                onPress={open}
              />
            </Fragment>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, progress: { gap: 12, padding: 24 } });
