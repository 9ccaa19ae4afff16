import { xor } from "es-toolkit";
import { type Ref, useImperativeHandle, useState } from "react";
import { platformVariant } from "~/platform/device";
import { useOverlay } from "../../../overlay/useOverlay";
import { ChoiceList, type ChoiceListProps } from "./ChoiceList";
import { SelectableListModalSheetAndroid } from "./SelectableListModalSheetAndroid";
import { SelectableListModalSheetIos } from "./SelectableListModalSheetIos";
import { slidingTime } from "./SlidingPanel";

export type SelectableListModalSheetHandle = {
  show(): void;
  /** Confirms the choice, as "Done" does. */
  hide(): void;
};

export type SelectableListModalSheetProps = Omit<ChoiceListProps, "ref"> & {
  title: string;
  allowMultiSelect?: boolean;
  /** The choice with which the sheet opens. */
  selectedValue?: string;
  selectedValues?: readonly string[];
  /** Tells a single choice at the press. */
  onItemSelected?(id: string): void;
  /** Tells a choice of several when the sheet has gone. */
  onItemsSelected?(ids: string[]): void;
  onCancel?(): void;
  ref?: Ref<SelectableListModalSheetHandle>;
};

/** A sheet to choose from a list, as each platform draws it. Its owner opens it through the `ref`. */
export function SelectableListModalSheetBase({
  title,
  allowMultiSelect = false,
  selectedValue,
  selectedValues = [],
  onItemSelected,
  onItemsSelected,
  onCancel,
  ref,
  ...list
}: SelectableListModalSheetProps) {
  const { phase, show, hide } = useOverlay(slidingTime);
  const [selection, setSelection] = useState<string[]>([]);

  const confirm = () => void hide(() => allowMultiSelect && onItemsSelected?.(selection));
  useImperativeHandle(ref, () => ({
    show() {
      setSelection(selectedValue ? [selectedValue] : [...selectedValues]);
      void show();
    },
    hide: confirm,
  }));

  const press = (id: string) => {
    if (allowMultiSelect) {
      setSelection(xor(selection, [id]));
    } else {
      onItemSelected?.(id);
      confirm();
    }
  };
  const Sheet = platformVariant() === "ios" ? SelectableListModalSheetIos : SelectableListModalSheetAndroid;
  return (
    <Sheet
      phase={phase}
      title={title}
      onDone={allowMultiSelect ? confirm : undefined}
      onCancel={() => void hide(onCancel)}
    >
      <ChoiceList {...list} allowMultiSelect={allowMultiSelect} selection={selection} onPress={press} />
    </Sheet>
  );
}
