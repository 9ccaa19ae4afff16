/*
 * Shows the three sources of a merchant avatar in turn, the cleaned name, the raw name and the
 * logo, by changing one field of a shared record at a time.
 */
import { Page } from "~/lumbrel/stories/Page";
import { picture } from "../../resources/images/pictures";
import { Avatar } from "../Avatar";
import { AvatarSize } from "../AvatarSize";

export default { title: "Vessra/Merchant Avatar" };

/**
 * The cleaned name wins and gives `C`. The null logo lets the initials show.
 */
const transaction = { cleanedMerchantName: "Corner Bakery", merchantName: "DT*CRNRBKRY 4821X", merchantLogoUrl: null };

export const _CleanedMerchantNameInitials = () => (
  <Page isCentred>
    <Avatar.MerchantAvatar size={AvatarSize.Hero} transaction={transaction} />
  </Page>
);

/**
 * Without the cleaned name the raw one is used, and gives `D`.
 */
export const _MerchantNameInitials = () => (
  <Page isCentred>
    <Avatar.MerchantAvatar size={AvatarSize.Hero} transaction={{ ...transaction, cleanedMerchantName: null }} />
  </Page>
);

export const _Avatar = () => (
  <Page isCentred>
    <Avatar.MerchantAvatar
      size={AvatarSize.Hero}
      transaction={{ ...transaction, merchantLogoUrl: picture("vendors").uri }}
    />
  </Page>
);
