/*
 * Two sets of pictures for empty states, one for light themes and one for dark, each laid over the
 * pictures of the base theme. The base comes first at both levels, so a picture listed here
 * replaces the one of that name and the others stay.
 */
import { Picture, PictureAmid } from "../../vessra/resources/images/Picture";
import type { PictureName } from "../../vessra/resources/images/pictures";
import { themeDark, themeLight } from "../theme";

const tall = { width: 250, height: 300 };

export const lightImages = {
  ...themeLight.images,
  zeroState: {
    ...themeLight.images.zeroState,
    budgetAdmin: <Picture name="zero_budget_admin" />,
    transactions: <Picture name="close_up_hand_06" {...tall} />,
    transactionsAdmin: <Picture name="close_up_hand_06" {...tall} />,
    error: <Picture name="earth_2" />,
    requestSent: <Picture name="holding_card_01" {...tall} />,
    requestReceived: <Picture name="phone_03" {...tall} />,
    reimbursements: <Picture name="zero_transaction" />,
    todo: <Picture name="cheers" {...tall} />,
    noCard: <Picture name="close_up_hand_03_cropped" {...tall} />,
  },
};

const onSplotch = (name: PictureName) => <PictureAmid name={name} ground="splotch_white" />;

/**
 * The inner spread is needed because zeroState is replaced as a whole: without it, pictures not
 * listed here would be lost. Error and noCard, for instance, come from the dark base theme, not
 * from the light set above.
 */
export const darkImages = {
  ...themeDark.images,
  zeroState: {
    ...themeDark.images.zeroState,
    alerts: onSplotch("laptop_09"),
    insights: onSplotch("office_files_1"),
    search: onSplotch("office_files_1"),
    todo: onSplotch("cheers"),
    transactions: onSplotch("close_up_hand_06"),
    transactionsAdmin: onSplotch("close_up_hand_06"),
    requestSent: onSplotch("holding_card_01"),
    requestReceived: onSplotch("phone_03"),
  },
};
