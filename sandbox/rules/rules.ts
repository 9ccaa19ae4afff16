/*
 * Keeps a company's rules for filling in the fields of purchases, and finds the value that applies
 * to a new one. A merchant's rule can hold values for all budgets and for single ones; a budget's
 * rule holds one set for that budget. The mutations check the right first, then the owner, the
 * version and the selections, and change the store last, so a refused request leaves the rules as
 * they were. The lookup reads the same stored rules each time, so a change counts from the next
 * purchase on.
 */
import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import { isPermitted } from "../company/permissions";
import { connection } from "../connection";
import type { Context, Feature, Fields } from "../features";
import { groupBy } from "../groupBy";
import type { Store } from "../store";
import { chosenValues } from "../tags/assignments";
import { isSameText, tagTypesFor } from "../tags/tagTypes";

type Selection = { budgetId?: string | null; tagTypeId: string; tagValueIds: readonly string[] };

const refuse = (reason: string): never => {
  throw new GraphQLError(`Validation Error: ${reason}`);
};

/**
 * An empty or missing search is contained in every text, so a list without a search shows
 * everything.
 */
const includes = (text: string | null | undefined, search: string | null | undefined) =>
  (text ?? "").toLowerCase().includes((search ?? "").trim().toLowerCase());

const merchantRules = (store: Store, company: unknown) =>
  store.all("MerchantRule").filter((rule) => rule.company === company);
/**
 * A budget's rule has no company of its own and is reached through its budget.
 */
const budgetRules = (store: Store, company: unknown) =>
  store.all("BudgetRule").filter(({ budget }) => budget?.company === company);

/**
 * Looks at the name alone: a rule for a part of a name and one for the whole name can't share the
 * same text.
 */
const ruleNamed = (store: Store, company: unknown, name: string) =>
  merchantRules(store, company).find(({ merchantName }) => isSameText(merchantName, name));

/**
 * One right covers creating, changing and deleting. The company is returned so that callers
 * compare rules with the stored object.
 */
function checkRight({ store, user }: Context, companyId: string) {
  const company = store.find("Company", companyId);
  if (!isPermitted(user, company, "automatedRulesCreate")) throw new GraphQLError("not_authorized");
  return company;
}

/** Fields with their values. Only what can be chosen now is taken, and each field once. */
function tagsOf({ store, user }: Context, selections: readonly Selection[]): Types["RuleTag"][] {
  const types = selections.map(({ tagTypeId }) => tagTypeId);
  // A set drops repeated ids, so it is smaller than the list as soon as one field occurs twice.
  if (new Set(types).size < types.length) refuse("a field is filled in twice");
  return selections.map(({ tagTypeId, tagValueIds }) => {
    const tagType = store.find("TagType", tagTypeId);
    // Only selector fields of the user's own company that still exist can be filled in.
    if (tagType.company !== user.company || tagType.deleted || tagType.kind !== "CUSTOM_SELECTOR") {
      refuse("there is no such field");
    }
    if (!tagValueIds.length) refuse("a rule can't empty a field");
    return { tagType, tagValues: chosenValues(store, tagType, tagValueIds) };
  });
}

function selectionsOf(context: Context, selections: readonly Selection[]): Types["MerchantRuleSelection"][] {
  if (!selections.length) refuse("the rule fills in nothing");
  // Grouping comes before the check for repeated fields, so a field may have one value for all
  // budgets and another for budget 3. A missing budget and null fall into the same group.
  return [...groupBy(selections, ({ budgetId }) => budgetId ?? null)].map(([budgetId, own]) => {
    const budget = budgetId ? context.store.find("Budget", budgetId) : null;
    // An id alone proves nothing: a budget of another company must not enter this company's rules.
    if (budget && budget.company !== context.user.company) throw new GraphQLError("not_authorized");
    return { budget, tags: tagsOf(context, own) };
  });
}

/** Nobody overwrites what they haven't seen. */
function nextVersion(rule: { version?: number | null }, seen: number | null | undefined): number {
  // Whoever sends no version isn't checked. With version 2 stored, 1 is refused, and 2 leads to 3.
  if (seen != null && seen !== rule.version) throw new GraphQLError("The rule was changed meanwhile");
  return (rule.version ?? 0) + 1;
}

/**
 * Serves both kinds of rule: a merchant's rule names its company, a budget's rule has that of its
 * budget.
 */
function ownRule<Rule extends { company?: unknown; budget?: Types["Budget"] | null }>(rule: Rule, company: unknown) {
  if ((rule.company ?? rule.budget?.company) !== company) throw new GraphQLError("not_authorized");
  return rule;
}

/** Whoever names a merchant exactly means it more than who names a part of it, and a long part says more than a short one. */
const mostExactFirst = (one: Types["MerchantRule"], other: Types["MerchantRule"]) =>
  Number(other.operation === "EQUALS") - Number(one.operation === "EQUALS") ||
  other.merchantName!.length - one.merchantName!.length;

/** What the company's rules fill a field of a new purchase with. A merchant's rule goes first, then the budget's. */
export function ruleFor(store: Store, purchase: Types["Transaction"], tagType: Types["TagType"] | null | undefined) {
  const { budget, merchantName, cleanedMerchantName } = purchase;
  // A rule may match the name as it was charged or the cleaned one.
  const names = [merchantName, cleanedMerchantName];
  const isFor = ({ merchantName, operation }: Types["MerchantRule"]) =>
    names.some((name) => (operation === "EQUALS" ? isSameText(name, merchantName!) : includes(name, merchantName)));
  // One deleted value puts the whole tag out of use, and the search goes on to the next place that
  // fills this field.
  const isAsked = (tag: Types["RuleTag"]) => tag.tagType === tagType && tag.tagValues!.every(({ deleted }) => !deleted);
  // Filtering makes a new array, so sorting leaves the store's order alone. Equally exact rules
  // keep that order. A rule that has nothing for this field passes it on to the next.
  for (const { selections } of merchantRules(store, budget?.company).filter(isFor).sort(mostExactFirst)) {
    // The budget must be there on both sides, or a purchase without one could match a selection
    // without one as if it were its own.
    const own = selections?.find((selection) => selection.budget && selection.budget === budget)?.tags?.find(isAsked);
    // The values for all budgets come second, also when the budget's own selection lacks this
    // field.
    const tag = own ?? selections?.find((selection) => !selection.budget)?.tags?.find(isAsked);
    if (tag) return { tagValues: tag.tagValues!, updateMethod: "MERCHANT_RULE" as const };
  }
  // Taking the first is enough, as a second rule for a budget is refused on creation.
  const tag = budgetRules(store, budget?.company)
    .find((rule) => rule.budget === budget)
    ?.tags?.find(isAsked);
  // Stays undefined when no rule fills the field.
  return tag && { tagValues: tag.tagValues!, updateMethod: "BUDGET_RULE" as const };
}

export const fields: Fields = {
  Company: {
    // The right to view is checked here; the resolvers of AutomatedRules don't ask again.
    automatedRules: (company, _, { user }) =>
      isPermitted(user, company, "automatedRulesView") ? { __typename: "AutomatedRules", company } : null,
  },
  AutomatedRules: {
    merchantRuleCount: (_, __, { store, user }) => merchantRules(store, user.company).length,
    // Sorted by name without regard to capitals, with the id to tell equal names apart.
    merchantRules: (_, { search, ...page }, { store, user }) =>
      connection(
        merchantRules(store, user.company).filter(({ merchantName }) => includes(merchantName, search)),
        page,
        ({ merchantName, id }) => [(merchantName ?? "").toLowerCase(), id],
      ),
    budgetRules: (_, { search, ...page }, { store, user }) =>
      connection(
        budgetRules(store, user.company).filter(({ budget }) => includes(budget?.name, search)),
        page,
        ({ budget, id }) => [(budget?.name ?? "").toLowerCase(), id],
      ),
    merchantRuleByName(_, { merchantName }, { store, user }) {
      const merchantRule = ruleNamed(store, user.company, merchantName);
      // Valid means that the name is still free for a new rule.
      return { valid: !merchantRule, merchantRule };
    },
  },
  Budget: {
    hasRuleSet: (budget, _, { store }) => store.all("BudgetRule").some((rule) => rule.budget === budget),
    // These entries aren't stored. Their id joins budget and field, so that the same field has
    // different ids under different budgets.
    assignedTagTypes: (budget, page, { store }) =>
      connection(
        tagTypesFor(store, budget).map((tagType) => ({
          id: btoa(`AssignedTagType:${budget.id}:${tagType.id}`),
          isRequired: tagType.isRequired,
          tagType,
        })),
        page,
      ),
  },
  Mutation: {
    createMerchantRule(_, { input }, context) {
      const { store } = context;
      const company = checkRight(context, input.companyId);
      // Trimmed before the checks, so a name of nothing but blanks counts as empty.
      const merchantName = input.merchantName.trim();
      if (!merchantName) refuse("the merchant has no name");
      if (ruleNamed(store, company, merchantName)) refuse("this merchant has a rule");
      const selections = selectionsOf(context, input.selections);
      // One more than the number of rules so far. The lookup doesn't use it; exactness decides
      // there.
      const priority = merchantRules(store, company).length + 1;
      const rule = { company, merchantName, operation: input.operation, selections, priority, version: 1 };
      return { merchantRule: store.add("MerchantRule", rule) };
    },
    updateMerchantRule(_, { input }, context) {
      const company = checkRight(context, input.companyId);
      const merchantRule = ownRule(context.store.find("MerchantRule", input.merchantRuleId), company);
      const version = nextVersion(merchantRule, input.version);
      const selections = selectionsOf(context, input.selections);
      // Changes the stored rule in place. Everything that can refuse has run by now. The
      // merchant's name can't be changed this way.
      return { merchantRule: Object.assign(merchantRule, { operation: input.operation, selections, version }) };
    },
    deleteMerchantRule(_, { input }, context) {
      const company = checkRight(context, input.companyId);
      const merchantRule = ownRule(context.store.find("MerchantRule", input.merchantRuleId), company);
      context.store.remove("MerchantRule", merchantRule.id);
      // The rule is gone from the store, but the caller still gets its last state.
      return { merchantRule };
    },
    createBudgetRule(_, { input }, context) {
      const { store } = context;
      const company = checkRight(context, input.companyId);
      const budget = store.find("Budget", input.budgetId);
      if (budget.company !== company) throw new GraphQLError("not_authorized");
      // The lookup stops at the first rule of a budget, so a second one would never take effect.
      if (store.all("BudgetRule").some((rule) => rule.budget === budget)) refuse("this budget has a rule");
      if (!input.selections.length) refuse("the rule fills in nothing");
      return { budgetRule: store.add("BudgetRule", { budget, tags: tagsOf(context, input.selections), version: 1 }) };
    },
    updateBudgetRule(_, { input }, context) {
      const company = checkRight(context, input.companyId);
      const budgetRule = ownRule(context.store.find("BudgetRule", input.budgetRuleId), company);
      // Checked before the new tags, so someone with an old copy hears about the conflict first.
      const version = nextVersion(budgetRule, input.version);
      if (!input.selections.length) refuse("the rule fills in nothing");
      return { budgetRule: Object.assign(budgetRule, { tags: tagsOf(context, input.selections), version }) };
    },
    deleteBudgetRule(_, { input }, context) {
      const company = checkRight(context, input.companyId);
      const budgetRule = ownRule(context.store.find("BudgetRule", input.budgetRuleId), company);
      context.store.remove("BudgetRule", budgetRule.id);
      return { budgetRule };
    },
  },
};

export const visible: Feature["visible"] = {
  MerchantRule: ({ company }, { user }) => isPermitted(user, company, "automatedRulesView"),
  // Goes through the budget, since the rule itself names no company.
  BudgetRule: ({ budget }, { user }) => isPermitted(user, budget?.company, "automatedRulesView"),
};

/** The demo company has one rule of each kind. What was bought before was filled in without them. */
export function aftermath(store: Store) {
  // Takes entity numbers: tag(3, 7) is field 3 with value 7.
  const tag = (type: number, value: number): Types["RuleTag"] => ({
    tagType: store.entity("TagType", type),
    tagValues: [store.entity("TagValue", value)],
  });
  store.entity("MerchantRule", 1, {
    company: store.entity("Company", 1),
    merchantName: "Huddlepost",
    operation: "CONTAINS",
    priority: 1,
    version: 1,
    selections: [{ budget: null, tags: [tag(3, 7)] }],
  });
  store.entity("BudgetRule", 1, { budget: store.entity("Budget", 10), version: 1, tags: [tag(2, 4)] });
}
