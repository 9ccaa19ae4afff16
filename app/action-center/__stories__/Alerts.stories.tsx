/*
 * Shows a sample of many kinds of alert, each under a heading of its own. Every sample goes
 * through the same model and row as an alert from the server, so the titles, the details and the
 * rule for hiding a row are the real ones. No reader is given, so the rows can be looked at but
 * open nothing.
 */
import { startCase } from "es-toolkit";
import { InfiniteSectionList } from "~/lumbrel/src/vessra/lists/InfiniteSectionList";
import { AlertType } from "../../core/schemaEnums";
import { AlertListItem } from "../AlertListItem";
import { AlertListItemFragmentToModel, type AlertModel, alertHasDetailView } from "../alertModel";

export default { title: "Pellion/Alerts" };

const initiator = {
  id: "id:1",
  avatarUrl: null,
  displayName: "Mina Osei",
  email: "mina@corvena.test",
  firstName: "Mina",
  lastName: "Osei",
};
/**
 * In seconds, while `Date.now()` counts milliseconds: 1,700,000,000,000 becomes 1,700,000,000.
 */
const insertedAt = Date.now() / 1000;

/**
 * Shared by all samples, which works because each section holds a single row.
 */
const id = "id:1";
const amount = 8_760;
const budget_name = "Team lunches";
/**
 * The `id` is what the purchase kinds look for, and without it their rows would be missing.
 */
const purchase = { amount, cleaned_merchant_name: "Saltbox Kitchen", id, merchant: "SALTBOX KITCHEN 0417" };
const withLogo = { ...purchase, merchant_logo_url: "" };
const request = { amount, id, receiving_account_name: budget_name };

/**
 * The `info` has to carry the field that the kind names in `about`, such as `card_id` for
 * CARD_BLOCKED. BUDGET_MEMBER has no `budget_id` here and is shown all the same, since its kind
 * makes the id optional.
 */
const samples: [type: AlertType, info: object][] = [
  [AlertType.ALLOCATION_APPROVED, { initial_amount: amount, name: budget_name }],
  [AlertType.ALLOCATION_DENIED, { initial_amount: amount, name: budget_name }],
  [AlertType.ALLOCATION_REQUESTED, { initial_amount: amount, name: budget_name }],
  [AlertType.ALLOCATION_UPDATED, { budget_name }],
  [AlertType.AUTHORIZATION_DENIED, purchase],
  [AlertType.BILL_PAY_PAYMENT_FUND_REQUEST, { amount, payment_id: id, vendor_name: purchase.merchant }],
  [AlertType.BUDGET_EXPIRATION, { name: budget_name }],
  [AlertType.BUDGET_MEMBER, { is_manager: true, name: budget_name }],
  [AlertType.CARD_ACTIVATED, {}],
  [AlertType.CARD_ALMOST_BLOCKED, { card_id: id }],
  [AlertType.CARD_BLOCKED, { card_id: id }],
  [AlertType.CARD_DECLINED, purchase],
  [AlertType.CARD_ORDERED, {}],
  [AlertType.CARD_UNBLOCKED, {}],
  [AlertType.COMPANY_ALLOCATION, {}],
  [AlertType.COMPANY_FROZEN, {}],
  [AlertType.COMPANY_UNFROZEN, {}],
  [AlertType.FUNDS_REQUEST, request],
  [AlertType.RECATEGORIZED_PURCHASE, withLogo],
  [AlertType.REIMBURSEMENT_APPROVED, { amount, budget_name }],
  [AlertType.REIMBURSEMENT_DENIED, { amount, budget_name }],
  [AlertType.REIMBURSEMENT_REQUEST, { amount, budget_name, external_reimbursement_id: id, mileage: 100 }],
  [AlertType.REQUEST_APPROVED, request],
  [AlertType.BUDGET_LIMIT_INCREASE_REQUEST_APPROVED, request],
  [AlertType.REQUEST_DENIED, request],
  [AlertType.UNCATEGORIZED_PURCHASE, withLogo],
  [AlertType.USER_ALLOCATION_ALERT, { name: budget_name }],
  [AlertType.USER_ALLOCATION_EXPIRATION, { budget_name }],
  [AlertType.STATEMENT_GENERATED, { statement_id: id, cycle_start: "11/1/2020", cycle_end: "11/30/2020" }],
];

/**
 * CARD_ALMOST_BLOCKED becomes the heading "Card Almost Blocked". The `info` is turned into text
 * because the model expects JSON, as it comes from the query.
 */
const sections = samples.map(([type, info]) => ({
  key: startCase(type.toLowerCase()),
  data: [AlertListItemFragmentToModel({ id, type, initiator, insertedAt, info: JSON.stringify(info) })],
}));

/**
 * Rows with a detail view show their arrow, although a press does nothing without a `userId`.
 */
const renderAlert = ({ item }: { item: AlertModel }) => (
  <AlertListItem alert={item} isPressable={alertHasDetailView(item.type)} />
);

/** The denied reimbursement doesn't say which one it is, and isn't shown. */
export const Alerts = () => (
  <InfiniteSectionList
    fetchingNextPage={false}
    ListEmptyComponent={null}
    sections={sections}
    renderItem={renderAlert}
  />
);
