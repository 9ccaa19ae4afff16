import { setFraudBoundaryDependencies } from "~/zathen/fraud/disputes/boundary";
import { lazyScreen } from "../core/navigation/lazyScreen";

/** The forms in which somebody who has lost a card to fraud asks for another one. */
export const fillDisputes = () =>
  setFraudBoundaryDependencies({
    ReplaceVirtualCardComponent: lazyScreen(() => import("~/zathen/cards/form/CardForm").then((file) => file.CardForm)),
    ReplacePhysicalCardComponent: lazyScreen(() =>
      import("~/zathen/cards/order/CardOrderScreen").then((file) => file.CardOrderScreen),
    ),
  });
