/*
 * Puts a danger item and an ordinary one on a page, with a divider between them, to compare their
 * looks. The second leaves out `type` and so shows what an item is without one.
 */
import { logPress } from "~/lumbrel/stories/logPress";
import { Page } from "~/lumbrel/stories/Page";
import { CloseIcon } from "../../../foundation/icon/icons/CloseIcon";
import { DeleteIcon } from "../../../foundation/icon/icons/DeleteIcon";
import { Divider } from "../../divider/Divider";
import { ActionMenuItem, ActionMenuItemType } from "../ActionMenuItem";

export default { title: "Orvane/patterns/ActionMenuItem" };

export const _Default = () => (
  <Page ground="surfaceBasePaper">
    <ActionMenuItem text="Danger option" Icon={CloseIcon} type={ActionMenuItemType.DANGER} onPress={logPress} />
    <Divider />
    <ActionMenuItem text="Normal option" Icon={DeleteIcon} onPress={logPress} />
  </Page>
);
