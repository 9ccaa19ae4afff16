import { APOLLO_CLIENT_STARTUP_FRAGMENT } from "~/authentication/graphql/documents";
import type { StartupQuery } from "~/generated/api";
import { gql } from "../core/graphql/gql";
import { COMPANY_PERMITTED_ACTIONS_FRAGMENT } from "../core/permissions/companyPermittedActions";
import { NAV_DYNAMIC_LINK_USER_FRAGMENT } from "../links/navDynamicLinkUser";
import { CRASH_REPORTING_FRAGMENT } from "../startup/crashReporting";
import { FEATURE_FLAGS_USER_FRAGMENT } from "../startup/featureFlags";
import { PRODUCT_ANALYTICS_USER_FRAGMENT } from "../startup/productAnalytics";
import { TELEMETRY_USER_FRAGMENT } from "../startup/telemetry";
import { TAB_OPTIONS_FRAGMENT } from "../tabs/tabOptions";
import { ON_LOGIN_PROMPT_FRAGMENT } from "./onLoginPrompt";

/** The one request that a sign-in waits for. Whatever has to know the user adds its fragment here. */
export const STARTUP_QUERY = gql<"StartupQuery">`
  query StartupQuery {
    currentUser {
      id
      firstName
      ...CrashReportingFragment
      ...FeatureFlagsUserFragment
      ...NavDynamicLinkUserFragment
      ...OnLoginPromptFragment
      ...ProductAnalyticsUserFragment
      ...TabOptionsFragment
      ...TelemetryUserFragment
      ...ApolloClientStartupFragment
      company {
        id
        corvenaUuid
        frozenReason
        ...CompanyPermittedActionsFragment
      }
    }
  }
  ${CRASH_REPORTING_FRAGMENT}
  ${FEATURE_FLAGS_USER_FRAGMENT}
  ${NAV_DYNAMIC_LINK_USER_FRAGMENT}
  ${ON_LOGIN_PROMPT_FRAGMENT}
  ${PRODUCT_ANALYTICS_USER_FRAGMENT}
  ${TAB_OPTIONS_FRAGMENT}
  ${TELEMETRY_USER_FRAGMENT}
  ${COMPANY_PERMITTED_ACTIONS_FRAGMENT}
  ${APOLLO_CLIENT_STARTUP_FRAGMENT}
`;

/** The signed-in user as every start-up service sees it. */
export type StartupUser = NonNullable<StartupQuery["currentUser"]>;
