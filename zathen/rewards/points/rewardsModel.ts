import dayjs from "dayjs";
import { MINIMUM_REQUIRED_POINTS_TO_REDEEM } from "~/app/core/company";
import type { RedeemableCompanyFragment } from "~/generated/api";

/** Why a company can't redeem its points now. */
export type SadState = "SAD_STATE_ACCOUNT_PAST_DUE" | "SAD_STATE_ACCRUE_MORE_POINTS" | "SAD_STATE_NOT_ONE_YEAR";

type Company = RedeemableCompanyFragment;

export const redeemableFrom = ({ rewardsPolicy }: Company) => dayjs.unix(rewardsPolicy?.redeemableAfter ?? 0);

/** The first thing that stands in the way: nobody can help the date, and points come before payments. */
export function sadStateOf(company: Company, isPaymentPastDue: boolean, now = Date.now()): SadState | undefined {
  if (!company.rewardsPolicy || redeemableFrom(company).valueOf() >= now) return "SAD_STATE_NOT_ONE_YEAR";
  if ((company.redeemablePoints ?? 0) < MINIMUM_REQUIRED_POINTS_TO_REDEEM) return "SAD_STATE_ACCRUE_MORE_POINTS";
  if (isPaymentPastDue) return "SAD_STATE_ACCOUNT_PAST_DUE";
}

/** The line of credit that statement credits go to. */
export const defaultProgramOf = ({ companyPrograms, defaultCompanyProgramUuid }: Company) =>
  companyPrograms?.edges.find(({ node }) => node?.uuid === defaultCompanyProgramUuid)?.node;

export const primaryAccountOf = ({ paymentBankAccounts }: Company) => paymentBankAccounts?.edges[0]?.node?.bankAccount;

type Address = { street1: string | null; city: string | null; state: string | null; zipCode: string | null };

export const addressLine = (address: Address | null | undefined): string =>
  address
    ? [address.street1, address.city, [address.state, address.zipCode].filter(Boolean).join(" ")]
        .filter(Boolean)
        .join(", ")
    : "";
