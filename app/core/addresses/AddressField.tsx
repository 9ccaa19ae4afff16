/*
 * Shows an address as lines of text and, unless the caller handles the press, copies it to the
 * clipboard. The parts are first reduced to a list of lines without gaps, and both the visible
 * text and the copied text are built from that list, so they can't drift apart. A toast reports
 * how the copying went.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { PressableHighlight } from "~/lumbrel/src/interaction/PressableHighlight";
import { CopyIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CopyIcon";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { FieldSeparator } from "~/lumbrel/src/vessra/fields/FieldSeparator";
import { copyToClipboard } from "~/platform/clipboard";
import { ToastType, useShowToast } from "../alerts";

type Text = string | null;

type AddressFieldProps = {
  label?: string;
  /** Whose address it is. */
  name?: Text;
  street1?: Text;
  street2?: Text;
  city?: Text;
  state?: Text;
  zipCode?: Text;
  zipCodeOnSeperateLine?: boolean;
  disabled?: boolean;
  color?: string;
  italics?: boolean;
  hideSeparator?: boolean;
  separatorInset?: number;
  showIcon?: boolean;
  /** Runs in place of the copying. */
  onPress?(): void;
  testID?: string;
  style?: {
    addressFieldContainerStyle?: StyleProp<ViewStyle>;
    addressTopSpacingStyle?: StyleProp<ViewStyle>;
    addressDividerStyle?: StyleProp<ViewStyle>;
  };
};

/**
 * Drops null, undefined and empty texts before joining, so no separator is left over: "Salem" with
 * a null state gives "Salem", not "Salem, ".
 */
const joined = (separator: string, ...texts: (Text | undefined)[]) => texts.filter(Boolean).join(separator);

/** An address to read, and to copy by a press. */
export function AddressField(props: AddressFieldProps) {
  const { label, name, street1, street2, city, state, zipCode, zipCodeOnSeperateLine, disabled, style } = props;
  const { colors } = useTheme();
  const showToast = useShowToast();

  const place = joined(", ", city, state);
  // For Salem, OR and 12345 this is either "Salem, OR" and "12345", or the one line "Salem, OR
  // 12345".
  const lastLines = zipCodeOnSeperateLine ? [place, zipCode] : [joined(" ", place, zipCode)];
  // The name isn't among these lines. It is added only to the text on screen, so a copied address
  // starts at the street.
  const lines = [street1, street2, ...lastLines].filter(Boolean);

  // Both outcomes are handled in the one `then`, so a failed copy ends in an error toast and the
  // press handler can drop the promise.
  const copy = () =>
    copyToClipboard(lines.join(" ")).then(
      () => showToast({ text: "Address copied to clipboard." }),
      () => showToast({ text: "The address could not be copied.", type: ToastType.ERROR }),
    );

  // Being disabled wins over a given colour. With neither, this stays undefined and the label
  // falls back to its own soft colour.
  const color = disabled ? colors.neutralSubNeutral : props.color;
  return (
    <>
      <PressableHighlight
        onPress={props.onPress ?? (() => void copy())}
        style={[styles.block, { backgroundColor: colors.background }]}
        testID={props.testID}
      >
        <View style={[styles.texts, style?.addressFieldContainerStyle]}>
          {!!label && (
            <StyledText.LabelSmall
              color={color ?? colors.basicSoft}
              style={[styles.label, style?.addressTopSpacingStyle]}
            >
              {label}
            </StyledText.LabelSmall>
          )}
          <StyledText.BodyMedium color={color} style={props.italics && styles.italics}>
            {[name, ...lines].filter(Boolean).join("\n")}
          </StyledText.BodyMedium>
        </View>
        {props.showIcon && <CopyIcon fill={colors.iconInfo} />}
      </PressableHighlight>
      {!props.hideSeparator && (
        <View style={[{ backgroundColor: colors.background }, style?.addressDividerStyle]}>
          <FieldSeparator inset={props.separatorInset ?? 0} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  block: { flexDirection: "row", alignItems: "center", paddingHorizontal: 24, paddingVertical: 16 },
  texts: { flex: 1 },
  label: { marginBottom: 16 },
  italics: { fontStyle: "italic" },
});
