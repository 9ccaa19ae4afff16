import { gql, useQuery } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { ReimbursementType } from "~/app/core/schemaEnums";
import { keyValueStore } from "~/platform/keyValueStore";

export const REIMBURSEMENTS_START_QUERY = gql<"ReimbursementsScreenQuery">`
  query ReimbursementsScreenQuery {
    currentUser {
      id
      frozen
      company {
        id
        defaultBudget {
          id
        }
        reimbursementsInfo {
          id
          active
        }
        permittedActions {
          reimbursementCreate
        }
      }
    }
  }
`;

/** Whether somebody may ask for money now. Nothing until that is known. */
export function useMayFile() {
  const { data, instead } = useQuery(REIMBURSEMENTS_START_QUERY);
  const { frozen, company, id = "" } = data?.currentUser ?? {};
  const mayFile = !!company?.reimbursementsInfo?.active && !!company.permittedActions?.reimbursementCreate && !frozen;
  return {
    mayFile: data && mayFile,
    userId: id,
    defaultBudgetId: company?.defaultBudget?.id,
    instead,
  };
}

/** How the miles of a trip are known. */
export type ReimbursementInputMethod = "MANUAL" | "MAPS";

/** What was chosen so far. */
export type Start = {
  type: ReimbursementType;
  inputMethod?: ReimbursementInputMethod;
  userId: string;
  createdFromReimbursementsScreen?: boolean;
};

export function openForm({ type, ...start }: Start, budgetId: string): void {
  if (type === ReimbursementType.MILEAGE) {
    const params = { ...start, budgetId, inputMethod: start.inputMethod ?? "MANUAL" };
    openScreen("CreateReimbursementFlow", { screen: "ReimbursementMileageCreateScreen", params });
  } else {
    const { inputMethod, ...params } = { ...start, budgetId };
    openScreen("CreateReimbursementFlow", { screen: "ReimbursementPurchaseCreateScreen", params });
  }
}

export const DID_ACKNOWLEDGE_GOOGLE_MAPS_TERMS = "DID_ACKNOWLEDGE_GOOGLE_MAPS_TERMS";

/** Where the phone can't tell, it asks again. */
const hasAcknowledged = () => keyValueStore.getItem(DID_ACKNOWLEDGE_GOOGLE_MAPS_TERMS).catch(() => null);

/** Goes on once it is known what is asked for: by the terms of the map, and the choice of a budget. */
export async function begin(start: Start, budgetId: string | null | undefined): Promise<void> {
  const goOn = () =>
    budgetId ? openForm(start, budgetId) : openScreen("ReimbursementBudgetSelectorScreen", { start });
  if (start.type === ReimbursementType.MILEAGE && !(await hasAcknowledged())) {
    openScreen("MapsAcknowledgeDialog", { onAcknowledgePress: goOn });
  } else goOn();
}

/** Asks what kind of expense it is. Without a budget, that is chosen on the way. */
export const createReimbursement = (
  budgetId: string | null | undefined,
  userId: string,
  createdFromReimbursementsScreen = false,
): void => openScreen("SelectReimbursementTypeBottomSheet", { budgetId, userId, createdFromReimbursementsScreen });

/** Begins a reimbursement. Missing where somebody may not file one. */
export function useHandleAddReimbursementPress(createdFromReimbursementsScreen = false) {
  const { mayFile, userId, defaultBudgetId } = useMayFile();
  if (!mayFile) return undefined;
  return (budgetId = defaultBudgetId, submitterId = userId) =>
    createReimbursement(budgetId, submitterId, createdFromReimbursementsScreen);
}
