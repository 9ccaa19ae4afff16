/*
 * Builds the address of a dispute form, prefilled from what is loaded of the user, the card and
 * the purchase. The builder gathers the values into one record whose keys are the parameter names,
 * then turns each entry into an encoded pair behind the form's path. Missing data never drops a
 * parameter: its value is empty or a fixed fallback.
 */
import dayjs from "dayjs";
import { getApolloCacheIdFromGlobalId } from "~/authentication/graphql/cache";
import { formatUsCurrency } from "~/lumbrel/src/money/cents";
import { sites } from "../../configuration/settings";
import type { OldDisputeType } from "../appEnums";
import { UserCardType } from "../schemaEnums";
import type { DisputeData } from "./disputeData";

/** The number in a global id, which names its type too. */
const numberIn = (id = "") => getApolloCacheIdFromGlobalId(id).split(":")[1];

/**
 * A form of the service that takes disputes, with all that is known filled in. What stands behind the "#" stays in the
 * browser: no server's log holds it.
 */
export function disputeTypeFormURLBuilder(form: OldDisputeType, { currentUser, transaction }: DisputeData): string {
  // Without a transaction these are all undefined, so the card falls back to "virtual" and not
  // frozen.
  const { company, card, disputeInfo } = transaction ?? {};
  // The timestamp is in seconds, and the day is the one in the device's time zone.
  const date = transaction?.insertedAt ? dayjs.unix(transaction.insertedAt).format("MM/DD/YYYY") : "";
  const fields = {
    reporter_fullname: [currentUser?.firstName, currentUser?.lastName].filter(Boolean).join(" "),
    company_name: company?.name,
    cardholder: card?.user?.displayName,
    card_type: card?.cardType === UserCardType.PHYSICAL ? "physical" : "virtual",
    transaction_merchant: transaction?.merchantName,
    transaction_date: date,
    transaction_amount: formatUsCurrency(transaction?.amount),
    card_last4: card?.lastFour,
    card_frozen: card?.frozen ?? false,
    reporter_firstname: currentUser?.firstName,
    reporter_email: currentUser?.email,
    cardholder_email: card?.user?.email,
    bank_id: transaction?.partnerCompanyId,
    transaction_id: numberIn(transaction?.id),
    transaction_occurred_date: date,
    approval_code: transaction?.approvalCode,
    cardholder_token: disputeInfo?.cardholderToken,
    company_token: disputeInfo?.companyToken,
    transaction_token: disputeInfo?.transactionToken,
    corvena_id: numberIn(company?.id),
    clearing_reference_number: transaction?.clearingReferenceNumber,
    program: transaction?.companyProgram?.networkName,
  };
  // Encoding keeps a "&" or "=" inside a merchant's name from splitting the pairs. Only null and
  // undefined become empty, so a card that isn't frozen still gives "card_frozen=false".
  const filledIn = Object.entries(fields).map(([key, value]) => `${key}=${encodeURIComponent(value ?? "")}`);
  return `https://${sites.disputeForms}/to/${form}#${filledIn.join("&")}`;
}
