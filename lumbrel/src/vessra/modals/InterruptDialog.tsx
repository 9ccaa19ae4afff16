/*
 * Shows a card over a dimmed layer, with a body that scrolls and an area for buttons that stays in
 * place below it. useRouteOverlay supplies the phase, the opening and closing and the animated
 * styles. The card has no close control of its own, so the elements passed as actions are expected
 * to call dismiss() through the ref. Strings for title, text and caption get the dialog's own text
 * styles, while elements bring theirs.
 */
import { isString } from "es-toolkit";
import { type PropsWithChildren, type ReactNode, type Ref, useImperativeHandle } from "react";
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { Text } from "../text/Text";
import { createVessraThemedStyles } from "../theme/vessraTheme";
import { type OverlayHandle, type RouteOverlayProps, useRouteOverlay } from "./useRouteOverlay";

export interface InterruptDialogHandle extends OverlayHandle {
  /** Does nothing while the dialog is shown. */
  show(): void;
}

type Props = PropsWithChildren<
  RouteOverlayProps & {
    /** A text, or an element that is drawn as it is; so are `text` and `caption`. */
    title?: ReactNode;
    text?: ReactNode;
    caption?: ReactNode;
    /** The caption follows the text, not all the content. */
    alignCaptionWithBody?: boolean;
    image?: ReactNode;
    /** The buttons: the dialog closes by nothing else. */
    actions?: ReactNode;
    /** For the caption as well. */
    titleStyleOverride?: StyleProp<TextStyle>;
    textStyleOverride?: StyleProp<TextStyle>;
    /** It waits for `show()`. */
    preventAutoShow?: boolean;
    ref?: Ref<InterruptDialogHandle>;
  }
>;

/** A card in the middle of the dimmed screen that wants an answer. */
export function InterruptDialog({
  title,
  text,
  caption,
  alignCaptionWithBody,
  image,
  actions,
  titleStyleOverride,
  textStyleOverride,
  preventAutoShow,
  children,
  ref,
  ...overlay
}: Props) {
  const styles = useStyles();
  const { phase, show, dismiss, moveIn, dim, layerProps } = useRouteOverlay({
    ...overlay,
    openingTime: 150,
    closingTime: 125,
    waitsForShow: preventAutoShow,
  });
  // Only the "closed" phase lets the call through, so a second show() while the card opens, stands
  // or closes does not start the opening again.
  const showOnce = () => void (phase === "closed" && show());
  // showOnce sees the phase of the render it was made in, so the handle is rebuilt when the phase
  // changes. With an empty list it would keep judging by the phase of the first render.
  useImperativeHandle(ref, () => ({ dismiss, show: showOnce }), [phase]);

  // An empty string gives false, which React draws as nothing, so no empty padded line is left.
  // The result is placed either after the text or after all the content, never in both places.
  const note = isString(caption)
    ? caption !== "" && <Text.Caption style={[styles.caption, titleStyleOverride]}>{caption}</Text.Caption>
    : caption;
  // The text gets padding below it only when nothing else follows in the body. With a caption, for
  // example, it gets none, because the caption has padding above and below of its own.
  const isTextLast = !image && !children && !caption;
  // A title given as an element can't serve as an accessible name, so the layer is labelled only
  // when the title is a string. The backdrop is a plain View without a press handler.
  return (
    <View {...layerProps} accessibilityLabel={isString(title) ? title : undefined} style={styles.layer}>
      <View style={[StyleSheet.absoluteFill, dim()]} />
      <View
        style={[styles.card, moveIn({ opacity: 0, transform: "scale(0.5)" }, { opacity: 1, transform: "scale(1)" })]}
      >
        <ScrollView style={styles.content}>
          {isString(title)
            ? title !== "" && (
                <Text.TitleSmall accessibilityRole="header" style={[styles.title, titleStyleOverride]}>
                  {title}
                </Text.TitleSmall>
              )
            : title}
          {isString(text) ? (
            <Text.BodyStandard style={[styles.text, isTextLast && styles.aboveActions, textStyleOverride]}>
              {text}
            </Text.BodyStandard>
          ) : (
            text
          )}
          {alignCaptionWithBody && note}
          {image ? <View style={styles.image}>{image}</View> : null}
          {children}
          {!alignCaptionWithBody && note}
        </ScrollView>
        <View testID="interruptDialog_actions">{actions}</View>
      </View>
    </View>
  );
}

/**
 * The card grows with its content up to 95% of the layer. Beyond that the body scrolls, and the
 * actions stay in view because they sit outside the ScrollView.
 */
const useStyles = createVessraThemedStyles(({ colors, spacing }) => ({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    outlineWidth: 0,
    outlineStyle: "solid",
  },
  card: {
    width: "85%",
    maxHeight: "95%",
    borderRadius: 24,
    overflow: "hidden",
    backgroundColor: colors.background,
  },
  content: { flexGrow: 0 },
  title: {
    textAlign: "center",
    paddingTop: spacing.extraLargeMargin,
    paddingBottom: spacing.smallMargin,
    paddingHorizontal: 24,
  },
  text: { textAlign: "center", paddingHorizontal: 24 },
  aboveActions: { paddingBottom: spacing.largeMargin },
  caption: {
    textAlign: "center",
    paddingTop: spacing.largeMargin,
    paddingHorizontal: spacing.largeMargin,
    paddingBottom: spacing.defaultMargin,
  },
  image: { alignItems: "center", paddingTop: 24 },
}));
