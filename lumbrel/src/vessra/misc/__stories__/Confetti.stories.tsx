/*
 * Story that plays a burst of confetti on opening and another at each press of the button.
 */
import { useState } from "react";
import { Page } from "~/lumbrel/stories/Page";
import { TextButton } from "../../buttons/TextButton";
import { useVessraTheme } from "../../theme/vessraTheme";
import { Confetti } from "../Confetti";

export default { title: "Vessra/Confetti" };

export function Example() {
  const { colors } = useVessraTheme();
  // The count is used as the key: Confetti makes its pieces once per mount, so only a new key
  // starts another burst.
  const [bursts, setBursts] = useState(1);
  return (
    <Page isCentred>
      <TextButton.Outlined onPress={() => setBursts(bursts + 1)}>Start</TextButton.Outlined>
      <Confetti key={bursts} colors={[colors.danger, colors.warning, colors.action, colors.success]} />
    </Page>
  );
}
