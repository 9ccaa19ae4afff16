/** How a card gets to its holder. */

export { addressProblem, cardParamsOf } from "./cardOrder";
export { Network } from "./shippingMethod";
export { useShippingMethods } from "./useShippingMethods";
