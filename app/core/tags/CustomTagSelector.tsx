import { useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { SearchBar } from "~/lumbrel/src/orvane/patterns/input-fields/search-bar/SearchBar";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { ListSelector } from "~/lumbrel/src/vessra/lists/ListSelector";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";
import { ToastType, useShowToast } from "../alerts";
import { SubPageHeader } from "../headers/SubPageHeader";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { useIsMounted } from "../screenHooks/useIsMounted";
import { TagCell } from "./TagCell";
import { type AutomationRuleTagValues, type TagCallback, TagFieldVariant } from "./tagCallback";
import type { TagValueModel } from "./tagFieldModels";
import { createdValueIn, useCreateTagValue } from "./useCreateTagValue";
import { useCustomTagSelectorData } from "./useCustomTagSelectorData";

type CustomTagSelectorProps = {
  tagTypeId: string;
  /** The field of the purchase, card or reimbursement itself. */
  tagId?: string;
  budgetId?: string;
  /** A purchase that exists. Without one nothing is asked about the value before it is handed over. */
  transactionId?: string;
  callback?: TagCallback;
  currentTagValues?: readonly TagValueModel[];
  suggestedTagValues?: readonly TagValueModel[];
  customSelectorSubtitle?: string;
  /** Several purchases are edited together. They may hold different values until the field was changed for all. */
  multiTransaction?: boolean;
  mutated?: boolean;
  isModal?: boolean;
  doPrompt?: boolean;
  indicateSelectedDefault?: boolean;
  variant?: TagFieldVariant;
  automationRulesTagValuesSelected?(selected: AutomationRuleTagValues): void;
  isEditingExistingAutomationRule?: boolean;
  ruleName?: string;
  isBudgetRule?: boolean;
};

const none: readonly TagValueModel[] = [];
const idsOf = (values: readonly TagValueModel[]) => values.map(({ id }) => id);

/** The screen on which somebody chooses what a custom field holds: one value, which is saved at once, or several. */
export function CustomTagSelector({
  tagTypeId,
  tagId,
  budgetId,
  transactionId = "",
  callback,
  currentTagValues = none,
  suggestedTagValues = none,
  doPrompt,
  indicateSelectedDefault = false,
  variant = TagFieldVariant.DEFAULT,
  ...props
}: CustomTagSelectorProps) {
  const { colors, spacing } = useTheme();
  const { goBack } = useCoreNavigation();
  const isMounted = useIsMounted();
  const showToast = useShowToast();
  const showError = (text: string) => showToast({ text, type: ToastType.ERROR });

  const [searchText, setSearchText] = useState("");
  const { tagType, sections, sectionOf, defaultIds, loading, ErrorComponent, list, ...data } = useCustomTagSelectorData(
    {
      tagTypeId,
      tagId,
      budgetId,
      searchText,
      suggested: suggestedTagValues,
      current: currentTagValues,
    },
  );
  const isMultiSelect = !!tagType?.multiSelect;
  const allowsOwnValues = !!tagType?.allowCustomValues;

  const [selection, setSelection] = useState<readonly TagValueModel[]>();
  const stored = isMultiSelect && props.multiTransaction && !props.mutated ? none : currentTagValues;
  // Once and for all: while a search is on its way nothing of what was chosen may be forgotten.
  if (!selection && tagType) setSelection(stored);

  const [checkedId, setCheckedId] = useState<string>();
  const [createValue, { loading: isCreating }] = useCreateTagValue();

  /** Whether a value that the phone or the purchase remembers can still be chosen. */
  async function isStillThere(value: TagValueModel): Promise<boolean> {
    setCheckedId(value.id);
    const isDeleted = await data.isDeleted(value);
    if (!isMounted()) return false;
    setCheckedId(undefined);
    if (isDeleted === false) return true;
    setSelection([...stored]);
    if (isDeleted) {
      showError("The value selected is no longer valid, please make another selection.");
      void data.removeRecentTagValue(tagTypeId, value);
    } else showError("Failed to save field options.");
    return false;
  }

  async function save(values: readonly TagValueModel[]) {
    const [value] = values;
    const section = value ? sectionOf(value) : "other";
    if (variant === TagFieldVariant.AUTOMATION_RULES) {
      props.automationRulesTagValuesSelected?.({
        tagTypeName: tagType?.name ?? "",
        tagTypeId,
        tagValueIds: idsOf(values),
        tagValues: values.map((chosen) => chosen.value),
      });
    } else if (value && section !== "other" && !isMultiSelect && transactionId && callback) {
      if (!(await isStillThere(value))) return;
    }
    goBack();
    if (!callback) return;
    const input = { transactionId, tagValueAssignments: [{ tagTypeId, tagValueIds: idsOf(values) }] };
    try {
      const hasSaidSo = await callback(input, values, doPrompt, section);
      if (hasSaidSo === false || hasSaidSo === null) {
        showToast({ text: values.length > 1 ? "Fields saved." : "Field saved." });
      }
      if (value && !isMultiSelect && variant === TagFieldVariant.DEFAULT) {
        await data.addRecentTagValue(tagTypeId, value, budgetId);
      }
    } catch {
      showError("Failed to save field options.");
    }
  }

  const choose = (values: readonly TagValueModel[]) => {
    if (checkedId) return setSelection([...(selection ?? none)]); // the press is undone
    setSelection(values);
    if (!isMultiSelect) void save(values);
  };

  function addOwnValue() {
    const onFailure = () => showToast({ text: "Failed to create field option." });
    createValue(
      { tagTypeId, value: searchText },
      {
        onSuccess({ data: answer }) {
          const value = createdValueIn(answer);
          if (!value) return onFailure();
          if (!isMounted()) return;
          showToast({ text: "Created field option." });
          if (!isMultiSelect) return void save([value]);
          setSelection((chosen = none) => [...chosen.filter(({ id }) => id !== value.id), value]);
          setSearchText("");
        },
        onFailure,
      },
    );
  }

  const renderRow = useCallback(
    (value: TagValueModel, isSelected: boolean) => (
      <TagCell
        tagValue={value}
        selected={isSelected}
        isLoading={value.id === checkedId}
        isDefault={indicateSelectedDefault && defaultIds.has(value.id)}
      />
    ),
    [checkedId, indicateSelectedDefault, defaultIds],
  );

  const name = tagType?.name ?? "";
  const ruleTitle = props.isBudgetRule ? "New budget rule" : "New merchant rule";
  const titles =
    variant === TagFieldVariant.AUTOMATION_RULES && !props.isModal
      ? { title: props.isEditingExistingAutomationRule ? props.ruleName : ruleTitle, subtitle: name }
      : { title: name, subtitle: props.customSelectorSubtitle };
  return (
    <View style={styles.screen}>
      <SubPageHeader
        {...titles}
        LeftComponent={props.isModal && <NavigationButton.Cancel onPress={goBack} />}
        navigationDismiss={goBack}
        RightComponent={isMultiSelect && <NavigationButton.Save onPress={() => void save(selection ?? none)} />}
      />
      <SearchBar
        searchText={searchText}
        onChangeSearchText={setSearchText}
        placeholder={allowsOwnValues ? "Search or add" : "Search"}
      />
      {allowsOwnValues && !!searchText.trim() && (
        <View style={[styles.add, { paddingLeft: spacing.spacing3x }]}>
          <StyledText.BodyMedium numberOfLines={1} style={styles.ownValue}>
            {searchText}
          </StyledText.BodyMedium>
          <CommonButton.Action disabled={isCreating} onPress={addOwnValue}>
            + Add
          </CommonButton.Action>
        </View>
      )}
      {loading ? (
        <LoadingIndicator size="large" />
      ) : (
        <ListSelector<TagValueModel>
          {...list}
          sections={sections}
          multiSelect={isMultiSelect}
          allowUnselect
          selectedItems={selection}
          onChange={choose}
          renderRow={renderRow}
          ListHeaderComponent={
            tagType?.description ? (
              <StyledText.BodySmall color={colors.basic} style={{ padding: spacing.spacing3x, paddingTop: 0 }}>
                {tagType.description}
              </StyledText.BodySmall>
            ) : null
          }
          ListEmptyComponent={
            ErrorComponent ?? (allowsOwnValues ? <ZeroState.SearchAdd field={searchText} /> : ZeroState.Search)
          }
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  add: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", height: 56 },
  ownValue: { flex: 1 },
});
