/*
 * Shows a switch that can be turned beside a disabled one, once as the platform is and once as on
 * iOS.
 */
import { useState } from "react";
import { Page } from "~/lumbrel/stories/Page";
import { setPlatformVariant } from "~/platform/device";
import { Switch } from "../Switch";

export default { title: "Vessra/Switch" };

function Switches() {
  const [isOn, setOn] = useState(true);
  return (
    <Page isCentred>
      <Switch value={isOn} onValueChange={setOn} />
      <Switch disabled />
    </Page>
  );
}

export const Examples = () => <Switches />;

/**
 * The variant has to be set before Switches renders, hence ahead of the return.
 */
export function OnIos() {
  setPlatformVariant("ios");
  return <Switches />;
}
