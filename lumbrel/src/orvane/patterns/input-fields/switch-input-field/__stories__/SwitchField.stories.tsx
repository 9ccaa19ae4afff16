/*
 * Shows the switch field on and off, with and without a description, and with texts long enough to
 * wrap, once per platform variant.
 */
import { type ComponentProps, useState } from "react";
import { Page } from "~/lumbrel/stories/Page";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { SwitchField } from "../SwitchField";

export default { title: "Orvane/patterns/Input Fields/Switch Field" };

/**
 * The value passed in is only the starting position, off by default; after that the field flips
 * its own state.
 */
function Field({ value = false, ...props }: ComponentProps<typeof SwitchField>) {
  const [isOn, setOn] = useState(value);
  return <SwitchField {...props} value={isOn} onValueChange={setOn} />;
}

function Fields({ variant }: { variant: PlatformVariant }) {
  // Must come before the fields render, since the switch picks its thumb colour by the variant.
  setPlatformVariant(variant);
  return (
    <Page ground="surfaceBasePaper">
      <Field label="Switch field toggled on" value />
      <Field label="Label only" />
      <Field label="Label" description="Optional description" />
      <Field
        label="List item with long label and long description"
        description="This is a really long test description that should wrap to the next line"
      />
    </Page>
  );
}

export const _Default = () => <Fields variant="ios" />;
export const OnAndroid = () => <Fields variant="android" />;
