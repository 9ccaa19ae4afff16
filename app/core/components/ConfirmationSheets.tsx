/*
 * Shows a picture, a title, a text and a Dismiss button in a sheet that also closes after a while.
 * The button and the timer share one `close`, which asks the sheet to go and then tells the
 * caller. The two exported sheets fix the picture and the words, and leave timing, text styles and
 * the callback to whoever opens them.
 */
import { isString } from "es-toolkit";
import { type ReactNode, useEffect, useRef } from "react";
import { StyleSheet, type TextStyle, View } from "react-native";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { ButtonType, FooterButton } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { useCoreNavigation } from "../navigation/useCoreNavigation";

interface Props {
  image: ReactNode;
  /** A text, or an element that is drawn as it is; so is `text`. */
  title: ReactNode;
  text: ReactNode;
  /**
   * Laid over the standard style of a title given as a string; an element brings its own style.
   */
  titleStyleOverride?: TextStyle;
  textStyleOverride?: TextStyle;
  /** Milliseconds after which the sheet closes by itself. */
  timeout?: number;
  /** The sheet has closed by its button or by itself, and by no other way. */
  onDismiss?(): void;
}

/** Tells that something is done. */
function ConfirmationSheetBase({ timeout = 5000, onDismiss, ...props }: Props) {
  const { image, title, text, titleStyleOverride, textStyleOverride } = props;
  const sheet = useRef<OverlayHandle>(null);
  const { goBack } = useCoreNavigation();

  // Waits for the sheet's answer and reports when that is truthy. A dismissal that didn't come
  // about through this call therefore doesn't reach `onDismiss`.
  async function close() {
    if (await sheet.current?.dismiss()) onDismiss?.();
  }

  // Starts one timer when the sheet mounts, with 5000 ms unless the caller gives another time.
  // Being drawn again neither restarts nor prolongs it, and unmounting clears it, so that it can't
  // fire for a sheet that has gone.
  useEffect(() => {
    const timer = setTimeout(close, timeout);
    return () => clearTimeout(timer);
  }, []);

  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <View style={styles.image}>{image}</View>
      {isString(title) ? (
        <StyledText.TitleMediumEmphasis accessibilityRole="header" style={[styles.title, titleStyleOverride]}>
          {title}
        </StyledText.TitleMediumEmphasis>
      ) : (
        title
      )}
      {isString(text) ? (
        <StyledText.BodyMedium style={[styles.text, textStyleOverride]}>{text}</StyledText.BodyMedium>
      ) : (
        text
      )}
      <Divider />
      <FooterButton type={ButtonType.NEUTRAL} label="Dismiss" onPress={close} />
    </BottomSheet>
  );
}

/**
 * What a caller may still set. The sheets below spread these props before their own, so picture
 * and words stay fixed.
 */
type CallerProps = Omit<Props, "image" | "title" | "text">;

const CardRequestSheet = (props: CallerProps) => (
  <ConfirmationSheetBase
    {...props}
    image={<Picture name="bird_mail" width="100%" height={160} />}
    title="Card order complete"
    text="You will receive a confirmation email for this order. Check your inbox for additional order details."
  />
);

const AddressRequestSheet = (props: CallerProps) => (
  <ConfirmationSheetBase
    {...props}
    image={<Picture name="mailbox_2" width="100%" height={160} />}
    title="Address saved"
    text="We'll let you know when your new Visa card is on its way. All you have to do now is wait. Thanks!"
  />
);

/**
 * The base component isn't exported, so other modules get at these sheets by name.
 */
export const ConfirmationSheets = { CardRequest: CardRequestSheet, AddressRequest: AddressRequestSheet };

/**
 * The image's height equals that of the pictures above.
 */
const styles = StyleSheet.create({
  image: { width: "100%", height: 160 },
  title: { marginHorizontal: 24, marginTop: 24 },
  text: { marginHorizontal: 24, marginVertical: 16 },
});
