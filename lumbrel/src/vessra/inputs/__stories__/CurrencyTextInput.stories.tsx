/*
 * Shows the currency input large and centred, with its amount held in the story's state.
 */
import { useState } from "react";
import { Page } from "~/lumbrel/stories/Page";
import { useVessraTheme } from "../../theme/vessraTheme";
import { CurrencyTextInput } from "../CurrencyTextInput";

export default { title: "Vessra/CurrencyTextInput" };

function Amount() {
  const [cents, setCents] = useState(999);
  const { colors, fonts } = useVessraTheme();
  // The assertion keeps "center" a literal type, as a text style needs, instead of a plain string.
  const style = [fonts.amountLarge, { color: colors.basic, textAlign: "center" } as const];
  return <CurrencyTextInput value={cents} onChangeCurrency={setCents} style={style} />;
}

export const Examples = () => (
  <Page isCentred>
    <Amount />
  </Page>
);
