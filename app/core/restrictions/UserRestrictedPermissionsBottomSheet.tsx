/*
 * Shows a frozen person two lists, what they can do and what they can't, with a link to a help
 * article and a button to dismiss. One query decides which group's texts both lists use. Until it
 * has data, the sheet holds whatever the query hook offers instead, so the lists are never drawn
 * from a guess.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { HelpLinks } from "../appEnums";
import { gql } from "../graphql/gql";
import { useQuery } from "../graphql/useQuery";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { useOpenLink } from "../screenHooks/useOpenLink";
import { UserPermissionsList } from "./UserPermissionsList";

/**
 * The permitted action is the one answer used here: it chooses the group, while the texts
 * themselves are kept in UserPermissionsList.
 */
const USER_RESTRICTED_PERMISSIONS_QUERY = gql<"UserRestrictedPermissionsQuery">`
  query UserRestrictedPermissionsQuery {
    currentUser {
      id
      permittedActions {
        viewBudgetOwnerUserRestrictions
      }
    }
  }
`;

/** Tells a frozen person what they can still do. */
export function UserRestrictedPermissionsBottomSheet() {
  const { spacing } = useTheme();
  const { goBack } = useCoreNavigation();
  const openLink = useOpenLink();
  // The Dismiss button closes the sheet through this handle, and goBack is handed to the sheet
  // itself as navigationDismiss. The optional call does nothing if no sheet is mounted.
  const sheet = useRef<OverlayHandle>(null);
  const { data, instead } = useQuery(USER_RESTRICTED_PERMISSIONS_QUERY);
  // Any missing link in this chain gives undefined, which UserPermissionsList treats as an
  // ordinary member. Both lists get the same value, so they describe the same group.
  const isBudgetOwner = data?.currentUser?.permittedActions?.viewBudgetOwnerUserRestrictions;
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      {!data ? (
        instead
      ) : (
        <>
          <ScrollView
            style={styles.list}
            contentContainerStyle={{ gap: spacing.spacing2x, padding: spacing.spacing3x }}
          >
            <StyledText.TitleMediumEmphasis accessibilityRole="header">Your permissions</StyledText.TitleMediumEmphasis>
            <Text.BodyEmphasis>You are able to:</Text.BodyEmphasis>
            <UserPermissionsList canViewBudgetOwnerUserRestrictions={isBudgetOwner} isRestricted={false} />
            <Text.BodyEmphasis>You are unable to:</Text.BodyEmphasis>
            <UserPermissionsList canViewBudgetOwnerUserRestrictions={isBudgetOwner} isRestricted />
          </ScrollView>
          <Divider />
          <SentenceButton.Action
            testID="learn more about permissions button"
            onPress={() =>
              openLink(HelpLinks.USER_PERMISSIONS_ARTICLE_URL, "Unable to open USER_PERMISSIONS_ARTICLE_URL")
            }
          >
            Learn more about permissions
          </SentenceButton.Action>
          <Divider />
          <SentenceButton.Neutral testID="dismiss button" onPress={() => void sheet.current?.dismiss()}>
            Dismiss
          </SentenceButton.Neutral>
        </>
      )}
    </BottomSheet>
  );
}

/**
 * The list may give up height when the sheet is short of room. It then scrolls by itself, while
 * the dividers and buttons, which stand outside it, don't scroll away.
 */
const styles = StyleSheet.create({ list: { flexShrink: 1 } });
