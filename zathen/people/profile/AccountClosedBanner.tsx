/*
 * Renders a warning without close icon or arrow when the company's frozen reason is CLOSED and the
 * user's primary role is ADMIN or SUPER_ADMIN; otherwise it renders nothing.
 */
import { useCompanyStatus } from "~/app/core/permissions";
import { CompactBanner, CompactBannerVariant } from "~/lumbrel/src";

/** Tells whoever ran the company's account that it is closed. */
export function AccountClosedBanner() {
  const { companyFrozenReason, userPrimaryRole } = useCompanyStatus();
  const isAdmin = userPrimaryRole === "ADMIN" || userPrimaryRole === "SUPER_ADMIN";
  if (companyFrozenReason !== "CLOSED" || !isAdmin) return null;
  return (
    <CompactBanner
      variant={CompactBannerVariant.Warning}
      text="This account has been closed"
      showCloseIcon={false}
      showNavArrow={false}
    />
  );
}
