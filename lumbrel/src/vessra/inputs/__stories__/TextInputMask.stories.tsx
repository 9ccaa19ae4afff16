/*
 * Shows the masked text input with an amount in dollars, once empty and once filled beforehand.
 */
import { useState } from "react";
import { Page } from "~/lumbrel/stories/Page";
import { useVessraTheme } from "../../theme/vessraTheme";
import { TextInputMask } from "../TextInputMask";

export default { title: "Vessra/TextInputMask" };

/**
 * The initial text fills the state once; from then on the value is what onChangeText last handed
 * over.
 */
function Amount({ initial = "" }: { initial?: string }) {
  const { colors, mode } = useVessraTheme();
  const [text, setText] = useState(initial);
  return (
    <TextInputMask
      mask="$[999999999].[00]"
      placeholder="$0.00"
      value={text}
      onChangeText={setText}
      neutralPlaceholderTextColor={colors.neutral}
      themeMode={mode}
      style={{ color: colors.basic }}
    />
  );
}

export const _TextInputMask = () => (
  <Page isCentred>
    <Amount />
    <Amount initial="111" />
  </Page>
);
