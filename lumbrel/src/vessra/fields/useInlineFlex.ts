/*
 * Moves a text away from its label when it grows past one line of 24, and back once it is shorter
 * than it was then.
 */
import { useRef, useState } from "react";
import type { TextInputProps } from "react-native";

const lineHeight = 24;

type Options = { inlineFlex: boolean; value?: string; onInlineFlexChange?(isInline: boolean): void };

/** Keeps a text beside its label for as long as it fits on one line there. */
export function useInlineFlex({ inlineFlex, value = "", onInlineFlexChange }: Options) {
  const [isInline, setInline] = useState(inlineFlex);
  const lengthAtWrap = useRef(0);
  const change = (next: boolean) => {
    setInline(next);
    onInlineFlexChange?.(next);
  };

  const onContentSizeChange: TextInputProps["onContentSizeChange"] = ({ nativeEvent }) => {
    if (!inlineFlex || !isInline || nativeEvent.contentSize.height <= lineHeight) return;
    lengthAtWrap.current = value.length;
    change(false);
  };
  // If the text wrapped at 20 characters, it returns at 19. Staying at 20 must not bring it back,
  // or it would wrap again at once.
  const onChangeText = (text: string) => {
    if (inlineFlex && !isInline && text.length < lengthAtWrap.current) change(true);
  };
  return { isInline, onContentSizeChange, onChangeText };
}
