import { gql } from "../core/graphql/gql";

/** Which places of the app a user may open. */
export const TAB_OPTIONS_FRAGMENT = gql<"TabOptionsFragment">`
  fragment TabOptionsFragment on User {
    id
    companyAdmin
    budgetOwner
  }
`;
