/*
 * Builds the alerts from the stored funds requests whenever they are read: one for each owner of
 * the budget other than the requester, and a second kind for the requester once there is an
 * answer.
 */
import { alertOf } from "../alerts/alerts";
import { ownersOf } from "../budgets/members";
import type { Feature } from "../features";

/** The budget's owners hear of a request, and whoever asked hears what became of it. */
export const derived: Feature["derived"] = {
  Alert: (store) =>
    store.all("UserAllocationRequest").flatMap((request) => {
      const { id, amount, sendingAccount, requester, requestedAt, resolution, resolver, resolvedAt } = request;
      const info = { id, amount, receiving_account_name: sendingAccount?.name };
      const isAnswered = resolution !== "PENDING";
      const asked = ownersOf(store, sendingAccount!)
        .filter((owner) => owner !== requester)
        .map((user) =>
          alertOf("FUNDS_REQUEST", request, { user, at: requestedAt, info, initiator: requester, isAnswered }),
        );
      // A pending request falls to REQUEST_DENIED here too, which has no effect: `told` is
      // returned only for an answered one.
      const type = resolution === "APPROVED" ? "REQUEST_APPROVED" : "REQUEST_DENIED";
      const told = alertOf(type, request, { user: requester, at: resolvedAt, info, initiator: resolver });
      return isAnswered ? [...asked, told] : asked;
    }),
};
