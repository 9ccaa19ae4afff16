/*
 * Shows the filter frame on its own, and a list from which the selector screens can be opened.
 * Filters holds each choice in its own state and passes the value together with its setter to the
 * screen it opens. When a screen calls the setter, Filters renders again and the row shows the new
 * count. The choices live as long as Filters is mounted.
 */
import { type ReactNode, useState } from "react";
import { ScrollView } from "react-native";
import { ListItem } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { BudgetFilterSelectorType } from "../../appEnums";
import { openScreen } from "../../navigation/openScreen";
import { DemoCoreApp } from "../../testing/DemoCoreApp";
import { FilterSelector } from "../FilterSelector";
import type {
  BudgetFilterNode,
  InsightsCardOption,
  InsightsCustomCategoryItem,
  InsightsCustomCategoryOption,
  InsightsMerchantOption,
  InsightsUserOption,
} from "../filterOptions";

/**
 * Storybook takes the place of these stories in its sidebar from this title.
 */
export default { title: "Pellion/FilterSelector" };

/**
 * The handlers are left out, so the buttons are there to be looked at. The clear button shows as
 * well, since FilterSelector has it by default.
 */
const Frame = ({ children }: { children?: ReactNode }) => (
  <DemoCoreApp>
    <FilterSelector title="Receipt status" isMultiSelect isDoneDisabled>
      {children}
    </FilterSelector>
  </DemoCoreApp>
);

/**
 * Without children, the content area is empty and the header and the bar can be seen by
 * themselves.
 */
export const _Default = () => <Frame />;

/**
 * Only the length of `chosen` is used, so options of every type fit. None gives "All", as an empty
 * filter leaves nothing out, and two give "2 chosen".
 */
function Row({ name, chosen, onPress }: { name: string; chosen: readonly unknown[]; onPress(): void }) {
  return <ListItem.Normal title={name} value={chosen.length ? `${chosen.length} chosen` : "All"} onPress={onPress} />;
}

/** What purchases can be filtered by, with the demo company's budgets, cards, people and merchants. */
function Filters() {
  const [budgets, setBudgets] = useState<BudgetFilterNode[]>([]);
  // Budgets and groups share a type and a screen, and differ by the selector type passed when it
  // opens. Two states keep a choice of one from replacing the other.
  const [groups, setGroups] = useState<BudgetFilterNode[]>([]);
  const [cards, setCards] = useState<InsightsCardOption[]>([]);
  const [users, setUsers] = useState<InsightsUserOption[]>([]);
  const [merchants, setMerchants] = useState<InsightsMerchantOption[]>([]);
  // At most one category can be chosen, so it is an option or null. Its row wraps it in an array
  // to get a count of 0 or 1.
  const [category, setCategory] = useState<InsightsCustomCategoryOption | null>(null);
  // These belong to `category`. The category screen gets setItems too and empties them on a
  // change, and their row is there only while a category is set.
  const [items, setItems] = useState<InsightsCustomCategoryItem[]>([]);
  return (
    <ScrollView>
      <Row
        name="Budgets"
        chosen={budgets}
        onPress={() =>
          openScreen("BudgetFilterSelector", {
            currentBudgets: budgets,
            setCurrentBudgets: setBudgets,
            budgetFilterSelectorType: BudgetFilterSelectorType.BUDGET,
          })
        }
      />
      <Row
        name="Groups"
        chosen={groups}
        onPress={() =>
          openScreen("BudgetFilterSelector", {
            currentBudgets: groups,
            setCurrentBudgets: setGroups,
            budgetFilterSelectorType: BudgetFilterSelectorType.GROUP,
          })
        }
      />
      <Row
        name="Cards"
        chosen={cards}
        onPress={() => openScreen("InsightsCardsSelector", { currentCards: cards, setCurrentCards: setCards })}
      />
      <Row
        name="People"
        chosen={users}
        onPress={() => openScreen("InsightsUsersSelector", { currentUsers: users, setCurrentUsers: setUsers })}
      />
      <Row
        name="Merchants"
        chosen={merchants}
        onPress={() =>
          openScreen("InsightsMerchantsSelector", { currentMerchants: merchants, setCurrentMerchants: setMerchants })
        }
      />
      <Row
        name="Custom category"
        chosen={category ? [category] : []}
        onPress={() =>
          openScreen("InsightsCustomCategorySelector", {
            currentCustomCategory: category,
            setCurrentCustomCategory: setCategory,
            setCurrentCustomCategoryItems: setItems,
          })
        }
      />
      {category && (
        <Row
          name="Custom category items"
          chosen={items}
          onPress={() =>
            openScreen("InsightsCustomCategoryItemsSelector", {
              currentCustomCategory: category,
              currentCustomCategoryItems: items,
              setCurrentCustomCategoryItems: setItems,
            })
          }
        />
      )}
    </ScrollView>
  );
}

/**
 * Signs in with the account that the tests of these selectors use.
 */
export const Selectors = () => (
  <DemoCoreApp email="admin@corvena.test">
    <Filters />
  </DemoCoreApp>
);
