/*
 * Opens a list of time zones from a button. The selection is held in Example, outside the sheet,
 * so it outlasts the sheet and marks the chosen row the next time.
 */
import { useState } from "react";
import { OpenedBy } from "~/lumbrel/stories/OpenedBy";
import { BottomSheetSelectList } from "../BottomSheetSelectList";

export default { title: "Vessra/BottomSheetSelectList" };

/**
 * Each zone is both key and label, so the initial key "US/Mountain" matches the third row.
 */
const rows = ["US/Eastern", "US/Central", "US/Mountain", "US/Arizona", "US/Pacific", "US/Alaska", "US/Hawaii"].map(
  (zone) => ({ key: zone, label: zone }),
);

export function Example() {
  const [selected, setSelected] = useState({ key: "US/Mountain", label: "US/Mountain" });
  return (
    <OpenedBy label="press me">
      {(close) => (
        <BottomSheetSelectList
          navigationDismiss={close}
          title="Timezone"
          subTitle="Determines when limits and expirations take place. This helps member funds, budget expiration, and period start/end dates be more localized."
          rows={rows}
          selectedItem={selected}
          onChange={setSelected}
        />
      )}
    </OpenedBy>
  );
}
