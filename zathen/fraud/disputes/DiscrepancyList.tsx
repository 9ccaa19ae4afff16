/*
 * Lists the reasons for disputing a purchase and leads from the chosen one to a form. A feature
 * flag decides between two sets of reasons: the newer ones open a form within the app, the older
 * ones are handed to a hook together with a message for when their form can't be opened. Both sets
 * are turned into the same kind of row, so the list below doesn't need to know which one it draws.
 */
import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import type { OldDisputeType } from "~/app/core/appEnums";
import { FormScreen } from "~/app/core/components";
import { useFeatureFlags } from "~/app/core/featureFlags";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { DisputeType } from "~/app/core/schemaEnums";
import { type DisputeData, useDisputeForm } from "~/app/core/transactions";
import {
  FancyListItem,
  ItemSeparator,
  LoadingIndicator,
  NavigationButton,
  StyledText,
  Text,
  useThemeImages,
} from "~/lumbrel/src";
import { discrepancies, oldDiscrepancies } from "./discrepancies";

/** Asks what went wrong with a purchase. */
export function DiscrepancyList({ disputeData }: { disputeData: DisputeData }) {
  const { goBack } = useCoreNavigation();
  const images = useThemeImages().fraud?.disputeFlow;
  const openOutsideForm = useDisputeForm();
  // Until the flag is known it counts as false, which would offer the old reasons. The rows are
  // therefore held back while it loads.
  const { flags, loading } = useFeatureFlags({ "rollout-mobile-disputes": false });

  // The list leaves before the form opens, so the two don't lie on top of each other. The old
  // reasons keep the same order.
  function choose(disputeType: DisputeType) {
    goBack();
    openScreen("disputeFlow", { screen: "disputeForm", params: { disputeData, disputeType } });
  }
  function chooseOld(form: OldDisputeType) {
    goBack();
    void openOutsideForm(form, disputeData, "Unable to open Dispute Type form URL (DiscrepancyList)");
  }
  // The type and the image's key are taken out, because what remains of a row is spread into the
  // list item as its props. Without images in the theme, the rows go without pictures.
  const rows = flags["rollout-mobile-disputes"]
    ? discrepancies.map(({ type, image, ...row }) => ({
        ...row,
        imageSrc: images?.discrepancies[image],
        onPress: () => choose(type),
      }))
    : oldDiscrepancies.map(({ type, image, ...row }) => ({
        ...row,
        imageSrc: images?.oldDiscrepancies[image],
        onPress: () => chooseOld(type),
      }));
  // Rows are keyed by title, so no two reasons of a set may share one. A separator stands above
  // each row but the first.
  return (
    <FormScreen
      header={
        <SubPageHeader
          title={
            <View style={styles.title}>
              <Text.SubPageHeaderMain accessibilityRole="header" {...{ "aria-level": 1 }}>
                Dispute
              </Text.SubPageHeaderMain>
              <Text.SubPageHeaderSub>Discrepancy</Text.SubPageHeaderSub>
            </View>
          }
          LeftComponent={<NavigationButton.Close onPress={goBack} />}
        />
      }
    >
      <View style={styles.question}>
        <StyledText.TitleMediumEmphasis>What's the reason for your dispute?</StyledText.TitleMediumEmphasis>
      </View>
      {loading ? (
        <LoadingIndicator size="large" />
      ) : (
        rows.map((row, index) => (
          <Fragment key={row.title}>
            {index > 0 && <ItemSeparator />}
            <FancyListItem {...row} />
          </Fragment>
        ))
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ title: { alignItems: "center" }, question: { padding: 24, paddingBottom: 8 } });
