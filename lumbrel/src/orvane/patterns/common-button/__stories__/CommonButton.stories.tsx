/*
 * Shows the common buttons by colour family, enabled and disabled, the plain ones with an icon as
 * well.
 */
import { Examples } from "~/lumbrel/stories/Examples";
import { AttachmentIcon } from "../../../foundation/icon/icons/AttachmentIcon";
import { InstantTransferSolidIcon } from "../../../foundation/icon/icons/InstantTransferSolidIcon";
import { CommonButton } from "../CommonButton";

export default { title: "Orvane/patterns/Common Button" };

/**
 * Stands for the other buttons too, as they come from the same factory and share its props.
 */
type Button = typeof CommonButton.Action;

const filled = (Button: Button) => [
  <Button key="plain">Button label</Button>,
  <Button key="disabled" disabled>
    Button label
  </Button>,
];
/**
 * Adds two buttons with an icon to the two of `filled`, which makes four.
 */
const withIcon = (Button: Button) => [
  ...filled(Button),
  <Button key="icon" Icon={AttachmentIcon}>
    Button label
  </Button>,
  <Button key="disabled icon" Icon={AttachmentIcon} disabled>
    Button label
  </Button>,
];

/**
 * The promotional button looks like `ActionEmphasis` apart from the icon it is given here, so one
 * example is enough to show it.
 */
const groups = {
  action: [
    ...filled(CommonButton.ActionEmphasis),
    ...withIcon(CommonButton.Action),
    <CommonButton.ActionPromotional key="promotional" Icon={InstantTransferSolidIcon}>
      Button label
    </CommonButton.ActionPromotional>,
  ],
  danger: [...filled(CommonButton.DangerEmphasis), ...withIcon(CommonButton.Danger)],
  success: filled(CommonButton.Success),
  neutral: withIcon(CommonButton.Neutral),
};

export const _Default = () => <Examples groups={groups} />;
