import { AddIcon } from "../src/orvane/foundation/icon/icons/AddIcon";
import { CheckIcon } from "../src/orvane/foundation/icon/icons/CheckIcon";
import { DeleteIcon } from "../src/orvane/foundation/icon/icons/DeleteIcon";
import { DocumentsIcon } from "../src/orvane/foundation/icon/icons/DocumentsIcon";
import { SubscriptionIcon } from "../src/orvane/foundation/icon/icons/SubscriptionIcon";
import { ActionMenuItemType } from "../src/orvane/patterns/action-menu/ActionMenuItem";
import { logPress } from "./logPress";

/** What menus of stories offer. */
export const sampleActions = {
  first: { text: "Action 1", onPress: logPress, Icon: DeleteIcon, type: ActionMenuItemType.DANGER },
  second: { text: "Action 2", onPress: logPress, Icon: AddIcon },
  third: { text: "Action 3", onPress: logPress, Icon: CheckIcon },
  fourth: { text: "Action 4", onPress: logPress, Icon: SubscriptionIcon },
  fifth: { text: "Action 5", onPress: logPress, Icon: DocumentsIcon },
};
