/*
 * Stories that show ActionMenu with one, two and three actions and with the button for more, each
 * inside CoreApp.
 */
import { picture } from "~/lumbrel/src/vessra/resources/images/pictures";
import { CoreApp } from "../../core/testing/CoreApp";
import { ActionMenu } from "../ActionMenu";

export default { title: "Pellion/Action Menu" };

const nothing = () => {};

/**
 * The empty shortTitle does not fall back to title, so this story covers a button whose action
 * text is empty.
 */
const one = { title: "action one", shortTitle: "", imageSrc: picture("instant_money_2"), onPress: nothing };
const card = { ...one, imageSrc: picture("virtual_card_3") };
const wallet = { ...one, title: "action two", shortTitle: "Action text", imageSrc: picture("money_wallet_1") };
/**
 * Takes over the picture of one but needs its own title, since ActionMenu uses titles as keys.
 */
const money = { ...one, title: "action three", shortTitle: "Action text" };
const three = [card, wallet, money];

const Menu = (props: Parameters<typeof ActionMenu>[0]) => (
  <CoreApp>
    <ActionMenu {...props} />
  </CoreApp>
);

export const SingleAction = () => <Menu actions={[one]} />;
export const SingleActionActionText = () => <Menu actions={[{ ...one, shortTitle: "Action text" }]} />;
SingleActionActionText.storyName = "Single Action - Action text";
export const TwoActions = () => <Menu actions={[card, wallet]} />;
export const ThreeActions = () => <Menu actions={three} />;
export const WithMoreActionsButton = () => <Menu actions={three} onMoreActionPress={nothing} />;
