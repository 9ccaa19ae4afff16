/*
 * Shows the terms as a web page inside a locked screen and records their acceptance. The footer
 * button depends on two states: the page must have reported the end of its load, and no mutation
 * may be running. Accepting sends ACCEPT_TERMS, and its outcome decides whether the screen goes
 * back or stays.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Strings } from "~/app/configuration/registries";
import { useShowAlerts } from "~/app/core/alerts";
import { WebPage } from "~/app/core/components";
import { gql, useMutation } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { LockedScreen, useCoreNavigation } from "~/app/core/navigation";
import { useOpenLink } from "~/app/core/screenHooks";
import { FooterButton, FooterButtonType, IconButton, OrvaneIcons, useTheme } from "~/lumbrel/src";

/**
 * Returns the user's id with termsAcceptedAt, so that Apollo's normalized cache can update the
 * stored user from the answer.
 */
export const ACCEPT_TERMS = gql<"AcceptTermsMutation">`
  mutation AcceptTermsMutation($input: AcceptTermsOfServiceInput!) {
    acceptTermsOfService(input: $input) {
      user {
        id
        termsAcceptedAt
      }
    }
  }
`;

/** The terms, which everybody accepts before they go on. */
export function TermsAndConditions() {
  const { goBack } = useCoreNavigation();
  const { colors } = useTheme();
  const { showCriticalAlert } = useShowAlerts();
  const openLink = useOpenLink();
  const [acceptTerms, { loading: isSaving }] = useMutation(ACCEPT_TERMS);
  // Set by WebPage's onLoadEnd and not reset here: the button is disabled from the first render
  // until the page has loaded.
  const [isShown, setIsShown] = useState(false);
  // Leaves the screen only on success. After a failure the screen stays open, and the button can
  // be pressed again once loading is over.
  const accept = () =>
    acceptTerms(
      { entity: "CORVENA_V1" },
      {
        onSuccess: goBack,
        onFailure: () =>
          showCriticalAlert({
            title: "That didn't work",
            message: "Your answer could not be saved. Please try again.",
          }),
      },
    );
  const { TERMS_AND_CONDITIONS_LINK: link } = Strings;
  return (
    <LockedScreen>
      <View style={[styles.fill, { backgroundColor: colors.background }]}>
        <SubPageHeader
          title="Terms of service"
          RightComponent={
            <IconButton
              Icon={OrvaneIcons.ExternalLink}
              accessibilityLabel="Open in browser"
              onPress={() => openLink(link, "Unable to open TERMS_AND_CONDITIONS_LINK")}
            />
          }
        />
        <WebPage uri={link} title="Terms of service" onLoadEnd={() => setIsShown(true)} />
        <FooterButton
          type={FooterButtonType.ACTION}
          label="Accept and continue"
          disabled={!isShown || isSaving}
          onPress={accept}
        />
      </View>
    </LockedScreen>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
