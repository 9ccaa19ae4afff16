import { Fragment, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { TrackAuthenticationEvents } from "~/app/core/analytics/events";
import { LockedScreen } from "~/app/core/navigation/LockedScreen";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { useScreenIsFocused } from "~/app/core/screenHooks/screenFocus";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { Auth } from "../../Auth";
import type { CredsStorageType } from "../../machine/vocabulary";
import { useAuthStateBackNav } from "../../navigation/useAuthStateBackNav";
import { useSignInMachine } from "../../useSignInMachine";
import { CredentialTypeListItem } from "./CredentialTypeListItem";

type ChooseAuthTypeScreenProps = {
  methods: CredsStorageType[];
  /** The current method; none right after a login. */
  selectedAuthMethod?: CredsStorageType;
  allowBackNavigation?: boolean;
};

/** Lets somebody choose what will unlock the app from now on. */
export function ChooseAuthTypeScreen({ methods, selectedAuthMethod, allowBackNavigation }: ChooseAuthTypeScreenProps) {
  const { goBack } = useCoreNavigation();
  const isFocused = useScreenIsFocused();
  const { value: state, context } = useSignInMachine();
  const isDone = state === "loggedIn";
  useAuthStateBackNav();
  useEffect(() => {
    if (isDone && isFocused) goBack();
  }, [isDone, isFocused, goBack]);

  const marked = isDone ? context.credsType : state.startsWith("setupNew") ? context.newCredsType : selectedAuthMethod;

  function choose(credsType: CredsStorageType) {
    if (credsType === selectedAuthMethod) return;
    const oldType = context.credsType;
    Auth.stateMachineService.send({ type: "SECONDARY_AUTH_CHOSEN", credsType });
    TrackAuthenticationEvents.SecondaryAuthChosen({ oldType, newType: credsType });
  }

  return (
    <View style={styles.screen}>
      <SubPageHeader
        title="Sign in options"
        navigationDismiss={goBack}
        LeftComponent={allowBackNavigation ? undefined : <NavigationButton.Cancel onPress={goBack} />}
      />
      <StyledText.BodyMedium style={styles.question}>
        How would you like to sign in to {customText.appName} in the future?
      </StyledText.BodyMedium>
      <Divider />
      {methods.map((method, index) => (
        <Fragment key={method}>
          {index > 0 && <Divider />}
          <CredentialTypeListItem method={method} isSelected={method === marked} onPress={() => choose(method)} />
        </Fragment>
      ))}
    </View>
  );
}

/** Right after a login there is nothing to go back to: the screen is left by choosing, or by cancelling the login. */
export function RootChooseAuthTypeScreen(props: ChooseAuthTypeScreenProps) {
  const screen = <ChooseAuthTypeScreen {...props} />;
  return props.allowBackNavigation ? screen : <LockedScreen>{screen}</LockedScreen>;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  question: { padding: 24 },
});
