/*
 * Shows the action menu with one, two and three groups of items, and once with the ready-made
 * trigger button, on either platform variant. Both stories render the same list of elements and
 * differ in the variant alone.
 */
import { Examples } from "~/lumbrel/stories/Examples";
import { sampleActions } from "~/lumbrel/stories/sampleActions";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { StyledText } from "../../styled-text/StyledText";
import { ActionMenu } from "../ActionMenu";
import { MenuTriggerButton } from "../MenuTriggerButton";

export default { title: "Orvane/patterns/ActionMenu" };

const { first, second, third, fourth, fifth } = sampleActions;
const trigger = (text: string) => <StyledText.BodyMedium>{text}</StyledText.BodyMedium>;

/**
 * `menuTrigger` takes an element, as `trigger` makes, or a component itself, as in the last menu.
 */
const menus = [
  <ActionMenu
    key="1"
    menuTrigger={trigger("1 Group (click me)")}
    itemGroups={[{ actionItems: [first, second, third] }]}
  />,
  <ActionMenu
    key="2"
    menuTrigger={trigger("2 Groups (click me)")}
    itemGroups={[{ actionItems: [first] }, { actionItems: [second, third, fourth] }]}
  />,
  <ActionMenu
    key="3"
    menuTrigger={trigger("3 Groups (click me)")}
    itemGroups={[{ actionItems: [first] }, { actionItems: [second, third, fourth] }, { actionItems: [fifth] }]}
  />,
  <ActionMenu key="button" menuTrigger={MenuTriggerButton} itemGroups={[{ actionItems: [first, second] }]} />,
];

function Menus({ variant }: { variant: PlatformVariant }) {
  // Set before the return, because the menus render only once this function has returned and so
  // come after the switch.
  setPlatformVariant(variant);
  return <Examples groups={{ "Action menus": menus }} />;
}

export const _Default = () => <Menus variant="ios" />;
export const OnAndroid = () => <Menus variant="android" />;
