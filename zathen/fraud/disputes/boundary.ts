import type { ComponentType } from "react";
import type { CardReorderType } from "~/app/core/appEnums";
import { holderBoundary, unfilled } from "~/app/core/navigation";
import type { CreateCardInput, CreateVirtualCardForBudgetInput, PhysicalCardParams } from "~/generated/api";

/** A virtual card as its form would make it. */
export type VirtualCardReport = {
  cardInput?: CreateVirtualCardForBudgetInput | CreateCardInput;
  isBudgetCard: boolean;
  isFormValid: boolean;
};

type FraudBoundary = {
  /** Begins with the settings of the card that it replaces, and hands over what it would make. */
  ReplaceVirtualCardComponent: ComponentType<{
    cardToCloneId: string;
    isDispute: true;
    onUpdateCardInput(report: VirtualCardReport): void;
  }>;
  /** Hands over where and how the new card would be sent. */
  ReplacePhysicalCardComponent: ComponentType<{
    isDispute: true;
    isFraud: true;
    preselectedPersonId: string;
    type: CardReorderType;
    onUpdateCardInput(cardParams: PhysicalCardParams, isFormValid: boolean): void;
  }>;
};

/** The forms for a new card, which are steps of a dispute. */
export const { set: setFraudBoundaryDependencies, useBoundary: useFraudBoundary } = holderBoundary<FraudBoundary>(() =>
  unfilled(
    "Nobody has handed in the forms for a new card",
    "ReplaceVirtualCardComponent",
    "ReplacePhysicalCardComponent",
  ),
);
