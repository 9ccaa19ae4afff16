import { Auth } from "~/authentication/Auth";
import { getOstrelClient } from "~/authentication/graphql/client";
import { gql } from "../core/graphql/gql";
import type { AlertType } from "../core/schemaEnums";
import { openAlert } from "./openAlert";

const URGENT_ALERTS_QUERY = gql<"UrgentAlertsQuery">`
  query UrgentAlertsQuery($types: [AlertType!]) {
    currentUser {
      id
      actionableAlerts(types: $types, first: 5) {
        edges {
          node {
            id
            info
          }
        }
      }
    }
  }
`;

/** A shop waits to hear whether it is the card's owner who is paying. */
export const urgentType: AlertType = "THREE_DS_CHALLENGE";

async function openUrgentAlert() {
  const { data } = await getOstrelClient().query({
    query: URGENT_ALERTS_QUERY,
    variables: { types: [urgentType] },
    fetchPolicy: "network-only",
  });
  const { currentUser } = data ?? {};
  if (!currentUser || !Auth.isAppOpen) return; // or it would open over the lock
  for (const { node } of currentUser.actionableAlerts?.edges ?? []) {
    const { acs_transaction_id: resource_id, min_client_version, min_code_version } = JSON.parse(node?.info ?? "{}");
    if (!resource_id) continue; // it names no payment that could be confirmed
    const minimum = { min_client_version, min_code_version };
    const alert = { alert_type: urgentType, alert_id: node?.id, resource_id, foreground: "true" };
    await openAlert(currentUser.id, { ...alert, ...minimum });
    return;
  }
}

/** Opens the newest alert that can't wait until somebody looks for it. One that can't be had is still among the others. */
export const checkForUrgentAlerts = (): Promise<void> => openUrgentAlert().catch(() => {});
