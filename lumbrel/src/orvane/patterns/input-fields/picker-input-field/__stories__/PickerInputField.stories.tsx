import { type ComponentProps, useState } from "react";
import { FieldExamples } from "~/lumbrel/stories/FieldExamples";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { PickerInputField, PickerInputFieldMode } from "../PickerInputField";

export default { title: "Orvane/patterns/Input Fields/Picker" };

const items = [
  { id: "weekly", label: "Weekly", description: "Every Monday" },
  { id: "monthly", label: "Monthly", description: "On the first of each month", showDivider: true },
  { id: "never", label: "Never" },
];
const sections = [
  { key: "Repeated", data: items.slice(0, 2) },
  { key: "Other", data: items.slice(2) },
];

function Picker({ initial, ...props }: Partial<ComponentProps<typeof PickerInputField>> & { initial?: string }) {
  const [selected, setSelected] = useState(initial);
  return <PickerInputField label="Payment frequency" selectedItem={selected} onItemSelected={setSelected} {...props} />;
}

const examples = {
  "In a menu": <Picker items={items} initial="monthly" />,
  "In a sheet": <Picker items={items} mode={PickerInputFieldMode.Modal} required={false} />,
  "In sections": <Picker sections={sections} fullWidth initial="weekly" />,
  "Nothing chosen": <Picker items={items} forceValidation />,
  "Nothing chosen, over the whole width": <Picker items={items} forceValidation fullWidth />,
};

function Fields({ variant }: { variant: PlatformVariant }) {
  setPlatformVariant(variant);
  return <FieldExamples examples={examples} />;
}

export const _Default = () => <Fields variant="ios" />;
export const OnAndroid = () => <Fields variant="android" />;
