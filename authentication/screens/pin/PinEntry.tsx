import { type ReactNode, useEffect, useRef } from "react";
import { Image, StyleSheet, TextInput, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useNavigationComponentDidAppear } from "~/app/core/screenHooks/screenFocus";
import { useAppState } from "~/app/core/screenHooks/useAppState";
import { useCoveredHeight, useKeyboard } from "~/lumbrel/src/interaction/useKeyboard";
import { useThemeImages } from "~/lumbrel/src/theme/theme";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { Pin } from "~/lumbrel/src/vessra/inputs/Pin";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { keepKeyboardOpen, openKeyboardFor } from "~/platform/keyboard";
import { pinLength } from "./usePinInput";

type PinEntryProps = {
  titleText: string;
  /** What became of the last PIN: it is read out. An empty text keeps its place. */
  verdict?: string;
  /** Under the dots: a button with `onSubtextPress`, a note without. */
  subtext?: string;
  onSubtextPress?(): void;
  pinValue: string;
  activeDots: number;
  onChangePin(digits: string): void;
  checkingPinIndicator?: boolean;
  pinConfirmFailed?: boolean;
  onFailureShakeCompletion?(): void;
  hideBackPress?: boolean;
  navBack?(): void;
  showBackgroundImage?: boolean;
  keyboardDisabled?: boolean;
  /** Stands below everything, just above the keyboard. */
  footer?: ReactNode;
};

/** Takes a PIN from the phone's keyboard and shows no more of it than its length. */
export function PinEntry({
  titleText,
  verdict,
  subtext,
  onSubtextPress,
  pinValue,
  activeDots,
  onChangePin,
  checkingPinIndicator,
  pinConfirmFailed,
  onFailureShakeCompletion,
  hideBackPress,
  navBack,
  showBackgroundImage,
  keyboardDisabled,
  footer,
}: PinEntryProps) {
  const { pinEntryBackground, loginBottomEdge } = useThemeImages().login ?? {};
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboard();
  const covered = useCoveredHeight();
  const { appState } = useAppState();
  const input = useRef<TextInput>(null);

  function openKeyboard() {
    if (!keyboardDisabled) input.current?.focus();
  }
  useNavigationComponentDidAppear(openKeyboard);
  useEffect(openKeyboard, [keyboardDisabled, appState]);

  return (
    // Nothing but the keyboard is of use here: any press opens it, and a stray one, such as the second one of a double
    // tap, leaves it open.
    <View
      onMouseDown={keepKeyboardOpen}
      onClick={() => !keyboardDisabled && input.current && openKeyboardFor(input.current)}
      style={[styles.screen, { paddingBottom: keyboard.isShown ? covered : bottom }]}
    >
      {showBackgroundImage && pinEntryBackground && (
        <View style={styles.background}>
          <Image source={pinEntryBackground} style={styles.picture} />
          <View style={styles.edge}>{loginBottomEdge}</View>
        </View>
      )}
      {!hideBackPress && <SubPageHeader navigationDismiss={navBack} />}
      <View style={[styles.middle, !showBackgroundImage && styles.scrolling]}>
        <Text.Title accessibilityRole="header" style={[styles.note, styles.first]}>
          {titleText}
        </Text.Title>
        <View style={styles.entry}>
          {checkingPinIndicator ? (
            <LoadingIndicator />
          ) : (
            <Pin
              length={pinLength}
              activeDots={activeDots}
              pinConfirmFailed={pinConfirmFailed}
              onFailureShakeCompletion={onFailureShakeCompletion}
            />
          )}
          {/* Unseen over the dots: there most people tap. */}
          <TextInput
            ref={input}
            accessibilityLabel={titleText}
            autoComplete="one-time-code" // or the browser offers to store the PIN as a password
            caretHidden
            keyboardType="number-pad"
            onChangeText={(text) => onChangePin(text.replace(/\D/g, ""))}
            secureTextEntry
            style={[StyleSheet.absoluteFill, styles.input]}
            submitBehavior="submit"
            value={pinValue}
          />
        </View>
        {verdict !== undefined && (
          <View accessibilityLiveRegion="assertive" style={styles.verdict}>
            <Text.BodyStandard style={styles.note}>{verdict}</Text.BodyStandard>
          </View>
        )}
        <View style={styles.subtext}>
          {!!subtext && onSubtextPress && (
            <SentenceButton.Action disabled={checkingPinIndicator} onPress={onSubtextPress}>
              {subtext}
            </SentenceButton.Action>
          )}
          {!!subtext && !onSubtextPress && (
            <Text.BodyStandard accessibilityLiveRegion="assertive" style={styles.note}>
              {subtext}
            </Text.BodyStandard>
          )}
        </View>
      </View>
      {footer}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  background: { height: 206, flexShrink: 1, overflow: "hidden" }, // a low phone has less room for it
  picture: { width: "100%", height: "auto", aspectRatio: 390 / 844 }, // the top of it is seen
  edge: { position: "absolute", left: 0, right: 0, bottom: 0 },
  // In the middle by the outer margins of its first and last part: what is centred by it can't be scrolled to.
  middle: { flexGrow: 1, alignItems: "center" },
  scrolling: { flexShrink: 1, overflowY: "auto" } as object, // large letters leave no room for the dots above the keyboard
  first: { marginTop: "auto" },
  entry: { width: 200, height: 60, marginTop: 16, justifyContent: "center" },
  input: { fontSize: 16, opacity: 0 },
  verdict: { minHeight: 24 },
  subtext: { minHeight: 56, justifyContent: "center", marginBottom: "auto" },
  note: { paddingHorizontal: 24, textAlign: "center" },
});
