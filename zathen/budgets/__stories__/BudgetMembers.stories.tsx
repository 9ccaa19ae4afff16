/*
 * Stories for the people and cards of a budget: a member's own funds, the policy, adding owners,
 * the two manager lists and some smaller pieces. Those that show the managing side sign in as the
 * administrator, and the others leave the user to the demo app. Both lists are mounted through one
 * Tab component, which supplies the selection state they take as a prop.
 */
import { DemoCoreApp } from "~/app/core/testing/DemoCoreApp";
import { logPress } from "~/lumbrel/stories/logPress";
import { BudgetMemberDetailsNoPhysicalCard } from "../allocation/BudgetMemberDetailsNoPhysicalCard";
import { FundExpirationDatePicker } from "../allocation/FundExpirationDatePicker";
import { CardsListTab } from "../manager/CardsListTab";
import { MembersListTab } from "../manager/MembersListTab";
import { useMemberSelection } from "../manager/useMemberSelection";
import { BudgetPersonDetails } from "../ownBudget/BudgetPersonDetails";
import { BudgetAddPeople } from "../people/BudgetAddPeople";
import { ViewBudgetPolicyModal } from "../policy/ViewBudgetPolicyModal";
import * as routes from "../routes";

export default { title: "Zathen/Budgets/Members" };

/**
 * Base64 of the type and number joined by a colon, for budgets and cards alike: id("Card", 0)
 * encodes "Card:0".
 */
const id = (type: string, number: number) => btoa(`${type}:${number}`);
const admin = { email: "admin@corvena.test", routes };
const studio = id("Budget", 1);

/** What a member has there themselves. */
export const OwnFunds = () => (
  <DemoCoreApp routes={routes}>
    <BudgetPersonDetails budgetId={studio} />
  </DemoCoreApp>
);

/** In the app, its tabs hold what was bought with it and what its holder asks back. */
export const VendorCardThatCannotBeRead = () => (
  <DemoCoreApp routes={routes}>
    <BudgetPersonDetails budgetId={studio} cardId={id("Card", 0)} />
  </DemoCoreApp>
);

export const Policy = () => (
  <DemoCoreApp {...admin}>
    <ViewBudgetPolicyModal budgetId={studio} />
  </DemoCoreApp>
);

/**
 * The two props belong together: MANAGER is the role by which the bulk actions tell owners from
 * members.
 */
export const AddOwners = () => (
  <DemoCoreApp {...admin}>
    <BudgetAddPeople budgetId={studio} initializeAsOwners roleTypes={["MANAGER"]} />
  </DemoCoreApp>
);

/**
 * Both lists are passed under the type of MembersListTab, so CardsListTab has to accept the same
 * props.
 */
type TabProps = { List: typeof MembersListTab; tabLabel: string; budgetId?: string };

/**
 * A component of its own because useMemberSelection is a hook and has to run while a component
 * renders. Without a budgetId it falls back to studio, budget 1.
 */
const Tab = ({ List, tabLabel, budgetId = studio }: TabProps) => (
  <List budgetId={budgetId} tabLabel={tabLabel} selection={useMemberSelection()} />
);

/** For companies whose people spend with physical cards. */
export const MembersWithCards = () => (
  <DemoCoreApp {...admin}>
    <Tab List={MembersListTab} tabLabel="Budget members" />
  </DemoCoreApp>
);

export const VendorCards = () => (
  <DemoCoreApp {...admin}>
    <Tab List={CardsListTab} tabLabel="Vendor cards" />
  </DemoCoreApp>
);

/**
 * Differs from the story above only in its budget, so it depends on budget 3 having no vendor
 * cards in the demo data.
 */
export const NoVendorCards = () => (
  <DemoCoreApp {...admin}>
    <Tab List={CardsListTab} tabLabel="Vendor cards" budgetId={id("Budget", 3)} />
  </DemoCoreApp>
);

/**
 * avatarUrl is null, so the details have to do without a picture.
 */
const mina = {
  id: "1",
  displayName: "Mina Osei",
  firstName: "Mina",
  lastName: "Osei",
  avatarUrl: null,
  email: "member@corvena.test",
};

export const MemberWithoutCard = () => (
  <DemoCoreApp routes={routes}>
    <BudgetMemberDetailsNoPhysicalCard user={mina} />
  </DemoCoreApp>
);

export const ExpirationDate = () => (
  <DemoCoreApp routes={routes}>
    <FundExpirationDatePicker selectedDate={2_000_000_000} setExpirationDate={logPress} />
  </DemoCoreApp>
);
