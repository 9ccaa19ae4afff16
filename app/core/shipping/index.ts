/** How a card gets to its holder. */

export { addressProblem, cardParamsOf, cardParamsTo } from "./cardOrder";
export { Network } from "./shippingMethod";
export { useShippingMethods } from "./useShippingMethods";
