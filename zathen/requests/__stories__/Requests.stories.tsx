/*
 * Shows the request screens inside a demo app, from both the asking and the deciding side. A story
 * picks its account by email or leaves that to the demo app, and names the record it opens by id.
 */
import { DemoCoreApp } from "~/app/core/testing/DemoCoreApp";
import { RequestFunds } from "../ask/RequestFunds";
import { Requests } from "../lists/Requests";
import { ResolveAllocationRequest } from "../resolve/ResolveAllocationRequest";
import { ResolveBudgetLimitIncreaseRequest } from "../resolve/ResolveBudgetLimitIncreaseRequest";
import * as routes from "../routes";

export default { title: "Zathen/Requests" };

/**
 * Ids are the base64 text of type and number: "Budget" and 1 give "QnVkZ2V0OjE=", which decodes to
 * "Budget:1". The number has to belong to a record in the demo data.
 */
const id = (type: string, number: number) => btoa(`${type}:${number}`);

export const Member = () => (
  <DemoCoreApp routes={routes}>
    <Requests />
  </DemoCoreApp>
);

export const Administrator = () => (
  <DemoCoreApp email="admin@corvena.test" routes={routes}>
    <Requests />
  </DemoCoreApp>
);

export const NewRequest = () => (
  <DemoCoreApp routes={routes}>
    <RequestFunds budgetId={id("Budget", 1)} />
  </DemoCoreApp>
);

export const Decision = () => (
  <DemoCoreApp email="manager@corvena.test" routes={routes}>
    <ResolveAllocationRequest allocationRequestId={id("UserAllocationRequest", 1)} />
  </DemoCoreApp>
);

export const HigherLimit = () => (
  <DemoCoreApp email="admin@corvena.test" routes={routes}>
    <ResolveBudgetLimitIncreaseRequest budgetLimitIncreaseRequestId={id("BudgetLimitIncreaseRequest", 1)} />
  </DemoCoreApp>
);
