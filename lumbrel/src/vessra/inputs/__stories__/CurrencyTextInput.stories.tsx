import { useState } from "react";
import { Page } from "~/lumbrel/stories/Page";
import { CurrencyTextInput } from "../CurrencyTextInput";

export default { title: "Vessra/CurrencyTextInput" };

function Amount() {
  const [cents, setCents] = useState(999);
  return <CurrencyTextInput value={cents} onChangeCurrency={setCents} />;
}

export const Examples = () => (
  <Page isCentred>
    <Amount />
  </Page>
);
