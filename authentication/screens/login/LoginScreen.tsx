import { useEffect, useState } from "react";
import { Image, Keyboard, Pressable, StyleSheet, View } from "react-native";
import { openScreen } from "~/app/core/navigation/openScreen";
import { useHardwareBackPress } from "~/lumbrel/src/interaction/useHardwareBackPress";
import { useKeyboard } from "~/lumbrel/src/interaction/useKeyboard";
import { useThemeImages } from "~/lumbrel/src/theme/theme";
import { exitApp } from "~/platform/backKey";
import { platformVariant } from "~/platform/device";
import { useWindowSize } from "~/platform/windowSize";
import { Auth } from "../../Auth";
import type { CredsStorageType } from "../../machine/vocabulary";
import { useSignInEvents } from "../../useSignInMachine";
import { InfoIconButton } from "./buttons";
import { ReAuth } from "./ReAuth";
import { SignInForm } from "./SignInForm";

type LoginScreenProps = { credsType?: CredsStorageType; username?: string };

/** Signs in with e-mail and password, or unlocks the session that the phone has stored. */
export function LoginScreen({ credsType = "NONE", username }: LoginScreenProps) {
  const { loginBackground, reAuthBackground, loginSplotch } = useThemeImages().login ?? {};
  const keyboard = useKeyboard();
  const hasRoom = useWindowSize().height >= 640; // on lower phones the form reaches down to the corner
  const isLocked = credsType !== "NONE";
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={Keyboard.dismiss} style={styles.screen}>
      <View style={[StyleSheet.absoluteFill, styles.behind]}>{isLocked ? reAuthBackground : loginBackground}</View>
      {isLocked ? <Unlock credsType={credsType} /> : <SignInForm username={username} />}
      {!keyboard.isShown && (
        <View style={styles.corner}>
          {loginSplotch && hasRoom && <Image source={loginSplotch} style={styles.splotch} />}
          <InfoIconButton onPress={() => openScreen("AppInfoBottomSheet")} />
        </View>
      )}
    </Pressable>
  );
}

/** The machine prompts by itself unless somebody has just locked the app, and may be refused before the screen shows. */
function isPrompting() {
  const { dontLaunchSecondaryAuth, error } = Auth.stateMachineService.state.context;
  return !dontLaunchSecondaryAuth && !error;
}

function Unlock({ credsType }: { credsType: CredsStorageType }) {
  const [isLoading, setLoading] = useState(isPrompting);
  useHardwareBackPress(() => {
    exitApp(); // what lies behind the lock isn't to be seen
    return true;
  });

  useSignInEvents(({ value, event }) => {
    if (event.type === "ERROR") setLoading(false);
    else if (value === "needsTokenRenewed") setLoading(true);
  });

  useEffect(() => {
    // No iPhone has stored one: what is left of it can't be unlocked.
    if (credsType === "FINGERPRINT" && platformVariant() === "ios") Auth.stateMachineService.send({ type: "LOG_OUT" });
  }, [credsType]);

  function unlock() {
    setLoading(true);
    Auth.stateMachineService.send({ type: "PROMPT_FOR_SECONDARY_AUTH_REQUESTED" });
  }

  return <ReAuth loading={isLoading} unlockOnPress={unlock} />;
}

const cornerSide = 72;

const styles = StyleSheet.create({
  screen: { flex: 1, cursor: "auto", zIndex: 0 },
  behind: { zIndex: -1 },
  corner: {
    position: "absolute",
    right: 0,
    bottom: 0,
    width: cornerSide,
    height: cornerSide,
    alignItems: "center",
    justifyContent: "center",
  },
  splotch: { position: "absolute", width: cornerSide, height: cornerSide },
});
