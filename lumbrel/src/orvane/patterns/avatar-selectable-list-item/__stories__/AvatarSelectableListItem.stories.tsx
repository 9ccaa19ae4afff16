import { useState } from "react";
import { Page } from "~/lumbrel/stories/Page";
import { UserIcon } from "../../../foundation/icon/icons/UserIcon";
import { SelectableListItem } from "../../selectable-list-item/SelectableListItem";
import { AvatarSelectableListItem } from "../AvatarSelectableListItem";

export default { title: "Orvane/patterns/AvatarSelectableListItem" };

const people = [
  { id: "ada", initials: "an", label: "Ada North", description: "Owner" },
  { id: "hedy", initials: "hw", label: "Hedy West" },
  { id: "grace", initials: "gs", label: "Grace South", description: "Looks after the budgets of the whole company" },
];

function People() {
  const [chosen, setChosen] = useState("ada");
  return (
    <Page ground="surfaceBasePaper">
      {people.map((person) => (
        <AvatarSelectableListItem
          key={person.id}
          {...person}
          isSelected={person.id === chosen}
          showDivider
          onPress={setChosen}
        />
      ))}
      {people.map(({ initials, ...person }) => (
        <SelectableListItem
          key={person.id}
          {...person}
          Icon={UserIcon}
          isSelected={person.id === chosen}
          showDivider
          onPress={setChosen}
        />
      ))}
    </Page>
  );
}

export const _Default = () => <People />;
