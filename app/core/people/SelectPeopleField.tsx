/*
 * Renders a row that sums up the chosen people and, when pressed, opens the "selectPeople" screen
 * with the title, both lists of people and the change callback. It keeps no state of its own: the
 * row shows whatever selectedPeople holds, so the owner has to pass the new list back in after
 * onPeopleChange.
 */
import type { ComponentProps } from "react";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { SelectionField } from "~/lumbrel/src/vessra/fields/SelectionField";
import { openScreen } from "../navigation/openScreen";

type People = readonly { id: string; displayName: string | null }[];

type SelectPeopleFieldProps = Omit<
  ComponentProps<typeof SelectionField>,
  "label" | "value" | "placeholder" | "onPress"
> & {
  title: string;
  excludedPeople?: People;
  selectedPeople: People;
  onPeopleChange(people: People): void;
};

/** The row for several people, who are chosen on another screen. */
export function SelectPeopleField(props: SelectPeopleFieldProps) {
  const { title, excludedPeople, selectedPeople, onPeopleChange, testID = "people", ...field } = props;
  // With nobody selected, first is undefined and others is empty, so the row gets no value. Ann,
  // Bob and Cy give "Ann, +2".
  const [first, ...others] = selectedPeople;
  return (
    <SelectionField
      {...field}
      label={title}
      placeholder={`Select ${title.toLowerCase()}`}
      value={
        others.length > 0 ? (
          <StyledText.BodyMedium numberOfLines={1}>
            {first?.displayName}, <StyledText.BodyMediumEmphasis>+{others.length}</StyledText.BodyMediumEmphasis>
          </StyledText.BodyMedium>
        ) : (
          first?.displayName
        )
      }
      testID={testID}
      onPress={() =>
        openScreen("selectPeople", { title, excludedPeople, selectedPeople, onSaveSelection: onPeopleChange })
      }
    />
  );
}
