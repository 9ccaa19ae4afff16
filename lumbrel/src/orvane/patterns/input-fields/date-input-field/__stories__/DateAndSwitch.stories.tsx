/*
 * Two stories that show date fields and switch fields together on one themed background, one per
 * platform variant. Both date fields edit the same date and both switches the same boolean, so a
 * change in one control shows in its partner.
 */
import { useState } from "react";
import { View } from "react-native";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { useOrvaneTheme } from "../../../../theme/orvaneTheme";
import { Divider } from "../../../divider/Divider";
import { SwitchField } from "../../switch-input-field/SwitchField";
import { DateInputField } from "../DateInputField";

export default { title: "Orvane/patterns/Date and switch fields" };

function Fields({ variant }: { variant: PlatformVariant }) {
  const { colors } = useOrvaneTheme();
  // Months count from zero, so 8 is September.
  const [date, setDate] = useState(new Date(2024, 8, 6));
  // The second switch shows the opposite: turning it on stores false, which turns the first one
  // off.
  const [isOn, setOn] = useState(true);
  // Runs before the children render, so they find this variant in place.
  setPlatformVariant(variant);
  return (
    <View style={{ flex: 1, backgroundColor: colors.surfaceBasePaper }}>
      <DateInputField id="start" label="Start" value={date} onValueChange={setDate} />
      <DateInputField
        id="birth"
        label="Date of birth"
        helpText="As in your passport"
        value={date}
        onValueChange={setDate}
      />
      <Divider />
      <SwitchField id="push" label="Push messages" value={isOn} onValueChange={setOn} />
      <SwitchField
        id="mail"
        label="Summary by e-mail"
        description="Every Monday morning, with what was spent in the week before"
        value={!isOn}
        onValueChange={(next) => setOn(!next)}
      />
    </View>
  );
}

export const OnIOS = () => <Fields variant="ios" />;
export const OnAndroid = () => <Fields variant="android" />;
