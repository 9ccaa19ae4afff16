/*
 * Shows each zero state as a story of its own, with sample values where its words depend on
 * properties. Those values stand between asterisks, so that they can be told from the fixed
 * wording around them. The pictures come from the theme, except in the custom story, which brings
 * its own.
 */
import { Picture } from "../../resources/images/Picture";
import { ZeroState } from "../ZeroState";

export default { title: "Vessra/ZeroState" };

/**
 * Shared by the states that name the company in their text.
 */
const company = { companyName: "**Custom Company**" };

export const _BankAccount = () => <ZeroState.BankAccount />;
export const _Budget = () => <ZeroState.Budget />;
export const _BudgetHistory = () => <ZeroState.BudgetHistory />;
export const _BudgetAdmin = () => <ZeroState.BudgetAdmin />;
export const _BudgetGroup = () => <ZeroState.BudgetGroup />;
export const _Filters = () => <ZeroState.Filters value="**Custom Value**" />;
export const _VirtualCards = () => <ZeroState.VirtualCards />;
export const _Alerts = () => <ZeroState.Alerts />;
/**
 * With no property given, this one shows the alternate background, its default.
 */
export const _AutomationRules = () => <ZeroState.AutomationRules />;
/**
 * Shows the standard words, as neither `titleText` nor `subtitle` is given.
 */
export const _Transactions = () => <ZeroState.Transactions />;
export const _TransactionsAdmin = () => <ZeroState.TransactionsAdmin />;
export const _Search = () => <ZeroState.Search />;
export const _SearchAdd = () => <ZeroState.SearchAdd field="**Custom Value**" />;
/**
 * The handler does nothing; the link is drawn with or without one.
 */
export const _Error = () => <ZeroState.Error onPress={() => {}} />;
export const _Update = () => <ZeroState.Update />;
export const _RequestSent = () => <ZeroState.RequestSent />;
export const _RequestReceived = () => <ZeroState.RequestReceived />;
/**
 * This story and the next show the two wordings: one speaks to the user, the other about the
 * company's people.
 */
export const _Reimbursements = () => <ZeroState.Reimbursements {...company} shouldTextAddressUser />;
export const Reimbursements2 = () => <ZeroState.Reimbursements {...company} shouldTextAddressUser={false} />;
export const _Statements = () => <ZeroState.Statements />;
export const _StatementAdjustments = () => <ZeroState.StatementAdjustments />;
export const _StatementFees = () => <ZeroState.StatementFees />;
export const _StatementPayments = () => <ZeroState.StatementPayments />;
export const _StatementTransactions = () => <ZeroState.StatementTransactions />;
export const _Document = () => <ZeroState.Document />;
export const _Insights = () => <ZeroState.Insights />;
/**
 * Title and sub text are strings here, so the base gives them its heading and paragraph styles.
 */
export const _Custom = () => (
  <ZeroState.Custom
    title="**Custom Title**"
    subText="**Custom Sub Text, You can also change the image**"
    image={<Picture name="zero_search_add" />}
  />
);
export const _Todo = () => <ZeroState.Todo />;
export const _PhysicalCard = () => <ZeroState.PhysicalCard {...company} />;
