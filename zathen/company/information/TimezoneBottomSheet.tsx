/*
 * Offers a fixed list of US timezones in a bottom sheet and hands the chosen one to the caller
 * through onChange, storing nothing itself.
 */
import { useCoreNavigation } from "~/app/core/navigation";
import { BottomSheetSelectList } from "~/lumbrel/src";

/**
 * The prefix makes "Eastern" into "US/Eastern". That full name is row key, label and reported
 * value at once, so it must match the form in which timezones are stored.
 */
const timezones = ["Eastern", "Central", "Mountain", "Arizona", "Pacific", "Alaska", "Hawaii"].map(
  (name) => `US/${name}`,
);

type TimezoneProps = { selectedTimezone: string; onChange(timezone: string): void };

export const TimezoneBottomSheet = ({ selectedTimezone, onChange }: TimezoneProps) => (
  <BottomSheetSelectList
    navigationDismiss={useCoreNavigation().goBack}
    title="Timezone"
    subTitle="Determines when limits and expirations take place. This helps member funds, budget expiration, and period start/end dates be more localized."
    rows={timezones.map((name) => ({ key: name, label: name }))}
    selectedItem={{ key: selectedTimezone, label: selectedTimezone }}
    onChange={({ key }) => onChange(key)}
  />
);
