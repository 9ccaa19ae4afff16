/*
 * Draws a row's second line from up to three pieces, either as they are or joined in one text. The
 * choice depends on subtitle alone: if it is an element, the other two are set beside it without a
 * text around them.
 */
import { isValidElement, type ReactNode } from "react";
import { View } from "react-native";
import { Text } from "../../text/Text";
import { useVessraTheme } from "../../theme/vessraTheme";
import { ListItemSize } from "./settings";

export type ListItemSubtitleProps = {
  subtitle?: ReactNode;
  subtitleSoft?: ReactNode;
  caption?: ReactNode;
  disabled?: boolean;
  itemSize?: ListItemSize;
  enforceSingleLineSubTitle?: boolean;
  testID?: string;
};

/** The line under a title. A small row has room for an element there, but not for a text. */
export function ListItemSubtitle(props: ListItemSubtitleProps) {
  const { subtitle, subtitleSoft, caption, disabled, itemSize, testID = "subtitle" } = props;
  const { colors } = useVessraTheme();
  // Without a subtitle, subtitleSoft and caption are not shown either.
  if (!subtitle) return null;
  if (isValidElement(subtitle)) {
    const subtitles = (
      <>
        {subtitle}
        {subtitleSoft}
        {caption}
      </>
    );
    // A ready element has its own colours, so it is faded when disabled; a text changes colour
    // instead.
    return disabled ? <View style={{ opacity: 0.3 }}>{subtitles}</View> : subtitles;
  }
  // Must come after the element check, or small rows would lose their elements too.
  if (itemSize === ListItemSize.Small) return null;
  return (
    <Text.FieldValueSub
      color={disabled ? colors.neutralSubNeutral : undefined}
      numberOfLines={props.enforceSingleLineSubTitle ? 1 : undefined}
      testID={testID}
    >
      {subtitle}
      {subtitleSoft}
      {caption}
    </Text.FieldValueSub>
  );
}
