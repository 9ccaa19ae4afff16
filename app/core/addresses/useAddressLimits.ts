import { useShippingMethods } from "../shipping/useShippingMethods";

const onVisaCards = { street1CharLimit: 100, street2CharLimit: 100, cityCharLimit: 40 };
const onOtherCards = { street1CharLimit: 21, street2CharLimit: 21, cityCharLimit: 12 };

/** How long an address may be to which the company's cards are sent. */
export const useAddressLimits = () => (useShippingMethods().isVisa ? onVisaCards : onOtherCards);
