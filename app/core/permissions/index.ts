/** What somebody may do, and how they and their company stand. */

export { COMPANY_PERMITTED_ACTIONS_FRAGMENT } from "./companyPermittedActions";
export {
  UPDATED_USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT,
  USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT,
  useRestrictedPermissions,
  useUpdatedRestrictedPermissions,
} from "./restrictedPermissions";
export { GET_COMPANY_DETAILS, useCompanyStatus } from "./useCompanyStatus";
export { GET_USER_FROZEN_STATUS_QUERY, useGetUserFrozenStatus } from "./useGetUserFrozenStatus";
export { GET_COMPANY_PERMITTED_ACTIONS, usePermittedActions } from "./usePermittedActions";
export { useResetMfa } from "./useResetMfa";
