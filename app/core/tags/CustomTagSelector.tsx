/*
 * Shows the values of a custom field with a search bar and saves what is chosen. The field's type
 * decides the path: with a single value a press goes straight to save, with several the presses
 * only change the selection until the Save button is pressed. The selection starts from the stored
 * values as soon as the type is known and then lives on its own, apart from the list that a search
 * brings in. If the type allows it, a searched text can be added as a new value, which takes the
 * same two paths.
 */
import { useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import { SearchBar } from "~/lumbrel/src/orvane/patterns/input-fields/search-bar/SearchBar";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { ListSelector } from "~/lumbrel/src/vessra/lists/ListSelector";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";
import { SubPageHeader } from "../headers/SubPageHeader";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { OwnTagValue } from "./OwnTagValue";
import { TagCell } from "./TagCell";
import { TagFieldVariant } from "./tagCallback";
import type { TagValueModel } from "./tagFieldModels";
import { useCustomTagSelectorData } from "./useCustomTagSelectorData";
import { type SaveOptions, useSaveTagValues } from "./useSaveTagValues";

type CustomTagSelectorProps = SaveOptions & {
  tagTypeId: string;
  /** The field of the purchase, card or reimbursement itself. */
  tagId?: string;
  currentTagValues?: readonly TagValueModel[];
  suggestedTagValues?: readonly TagValueModel[];
  customSelectorSubtitle?: string;
  /** Several purchases are edited together. They may hold different values until the field was changed for all. */
  multiTransaction?: boolean;
  mutated?: boolean;
  isModal?: boolean;
  indicateSelectedDefault?: boolean;
  isEditingExistingAutomationRule?: boolean;
  ruleName?: string;
  isBudgetRule?: boolean;
};

/**
 * One shared array, so that a default has the same identity in every render and doesn't look like
 * a change to the hooks that receive it.
 */
const none: readonly TagValueModel[] = [];

/** The screen on which somebody chooses what a custom field holds: one value, which is saved at once, or several. */
export function CustomTagSelector({
  tagTypeId,
  tagId,
  currentTagValues = none,
  suggestedTagValues = none,
  indicateSelectedDefault = false,
  ...props
}: CustomTagSelectorProps) {
  const { colors, spacing } = useTheme();
  const { goBack } = useCoreNavigation();
  const [searchText, setSearchText] = useState("");
  const data = useCustomTagSelectorData({
    tagTypeId,
    tagId,
    budgetId: props.budgetId,
    searchText,
    suggested: suggestedTagValues,
    current: currentTagValues,
  });
  const { tagType, defaultIds } = data;
  const name = tagType?.name ?? "";
  // False as well while the field's type is still loading, which is why the selection waits for
  // tagType before it is set.
  const isMultiSelect = !!tagType?.multiSelect;
  const allowsOwnValues = !!tagType?.allowCustomValues;

  // Undefined until the field's type is known, which differs from an empty array: that is a choice
  // of nothing and isn't filled again.
  const [selection, setSelection] = useState<readonly TagValueModel[]>();
  // Several purchases may disagree, so a field with many values starts empty for them, until
  // mutated says that it was changed for all. A field with one value starts from currentTagValues
  // in either case.
  const stored = isMultiSelect && props.multiTransaction && !props.mutated ? none : currentTagValues;
  // Once and for all: while a search is on its way nothing of what was chosen may be forgotten.
  if (!selection && tagType) setSelection(stored);

  const { save, checkedId } = useSaveTagValues({ tagTypeId, name, isMultiSelect }, data, props);
  // When the save doesn't succeed, the mark goes back to what was stored. The copy gives the state
  // a new identity, so that the list is rendered again even if the selection already held those
  // values.
  const saveOne = async (values: readonly TagValueModel[]) => {
    if (!(await save(values))) setSelection([...stored]);
  };
  const choose = (values: readonly TagValueModel[]) => {
    // While checkedId is set, an earlier choice is still being dealt with. The same values in a
    // new array make the list render again with them, where the old array would count as no
    // change.
    if (checkedId) return setSelection([...(selection ?? none)]); // the press is undone
    setSelection(values);
    // The press is shown before the save has finished; saveOne takes it back on failure.
    if (!isMultiSelect) void saveOne(values);
  };
  // Gets the value once it has been created, which can be some time after the press on Add.
  const chooseOwn = (value: TagValueModel) => {
    if (!isMultiSelect) return void saveOne([value]);
    // Works on the latest selection, since others may have been pressed while the value was being
    // created. A value with the same id is taken out first so that it can't be in there twice: a
    // and b with a new b remain a and b.
    setSelection((chosen = none) => [...chosen.filter(({ id }) => id !== value.id), value]);
    // Brings the whole list back, and removes the row that offers to add the text.
    setSearchText("");
  };

  // Its identity changes only with what the rows show besides value and selection: the one being
  // checked and the defaults.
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

  // Used for a new rule only; one that is being edited has its own name as the title.
  const ruleTitle = props.isBudgetRule ? "New budget rule" : "New merchant rule";
  const titles =
    props.variant === TagFieldVariant.AUTOMATION_RULES && !props.isModal
      ? { title: props.isEditingExistingAutomationRule ? props.ruleName : ruleTitle, subtitle: name }
      : { title: name, subtitle: props.customSelectorSubtitle };
  return (
    <View style={styles.screen}>
      <SubPageHeader
        {...titles}
        LeftComponent={props.isModal ? <NavigationButton.Cancel onPress={goBack} /> : undefined}
        navigationDismiss={goBack}
        RightComponent={isMultiSelect && <NavigationButton.Save onPress={() => void save(selection ?? none)} />}
      />
      <SearchBar
        searchText={searchText}
        onChangeSearchText={setSearchText}
        placeholder={allowsOwnValues ? "Search or add" : "Search"}
      />
      {allowsOwnValues && !!searchText.trim() && (
        <OwnTagValue tagTypeId={tagTypeId} text={searchText} onCreated={chooseOwn} />
      )}
      {data.instead ?? (
        <ListSelector<TagValueModel>
          {...data.list}
          sections={data.sections}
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
          ListEmptyComponent={allowsOwnValues ? <ZeroState.SearchAdd field={searchText} /> : ZeroState.Search}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
