/*
 * Lists the ways to get help, and shows beside the guide how far somebody has come with it. The
 * state of the guide is queried here, and guidePercentage makes a number of it.
 */
import { StyleSheet, View } from "react-native";
import { CustomerSupport } from "~/app/configuration/registries";
import { useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { Divider, ListItem, NavArrowMode, OrvaneIcons, useTheme } from "~/lumbrel/src";
import { guidePercentage } from "./guides";
import { USER_GUIDE_QUERY } from "./userGuideQuery";

/** Where somebody finds help: articles, and the guide for what there is to set up. */
export function HelpMenu() {
  const { goBack } = useCoreNavigation();
  const { colors } = useTheme();
  // Only data is used: if the query fails without any, the row of the guide is left out and the
  // articles can still be opened.
  const { data } = useQuery(USER_GUIDE_QUERY);
  // Undefined while nothing is loaded and for somebody without a guide, which hides the row. 0 is
  // a real value, so the check below compares with undefined; a plain truth check would lose the
  // row at 0%.
  const percentage = guidePercentage(data?.currentUser?.onboardingGuideState);
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      <SubPageHeader title="Help" navigationDismiss={goBack} />
      <Divider />
      <ListItem.Small
        zero
        avatar={<OrvaneIcons.Help />}
        title="Help articles"
        navArrowMode={NavArrowMode.Visible}
        onPress={() => CustomerSupport.openHelpArticles()}
      />
      <Divider />
      {percentage !== undefined && (
        <>
          <ListItem.Small
            zero
            avatar={<OrvaneIcons.GettingStarted />}
            title="Getting started"
            value={`${percentage}%`}
            navArrowMode={NavArrowMode.VisibleWithValue}
            onPress={() => openScreen("userGuides")}
          />
          <Divider />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
