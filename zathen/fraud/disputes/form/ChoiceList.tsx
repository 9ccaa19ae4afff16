/*
 * Renders a row for each choice, whose text is its key, its label and the answer at once, so
 * choices must be unique.
 */
import { Fragment } from "react";
import { Divider, ListItem } from "~/lumbrel/src";

type ChoiceListProps = { choices: readonly string[]; chosen?: string; onChoose(choice: string): void };

export const ChoiceList = ({ choices, chosen, onChoose }: ChoiceListProps) =>
  choices.map((choice) => (
    <Fragment key={choice}>
      <ListItem.Normal title={choice} isSelected={choice === chosen} onPress={() => onChoose(choice)} />
      <Divider />
    </Fragment>
  ));
