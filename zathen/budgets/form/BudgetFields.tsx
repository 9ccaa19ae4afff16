/*
 * Fields shared by the form for a new budget and the one for an old one's settings. They keep no
 * values of their own: they show what they are given and report changes through callbacks, while
 * the form around them holds the state. The parent group and the transfer of funds are picked on
 * other screens, which get the callback as a parameter and so report straight to the form.
 */
import { Fragment, type ReactNode, useRef } from "react";
import { StyleSheet } from "react-native";
import { customText } from "~/app/configuration/registries";
import { useFeatureFlags } from "~/app/core/featureFlags";
import { openScreen } from "~/app/core/navigation";
import type { BudgetShareFundsOptions, BudgetTransferFundsOptions, PeriodInterval } from "~/generated/api";
import {
  CurrencyInputField,
  FieldSection,
  ItemSeparator,
  ListItem,
  SelectionField,
  StyledText,
  Switch,
  Text,
  TextInputField,
  useTheme,
  ValueAlignment,
} from "~/lumbrel/src";
import { purposeLimit } from "./budgetSettings";
import type { ParentChoice } from "./parentGroup";

type BudgetNameFieldProps = {
  name: string;
  onNameChange(name: string): void;
  autoFocus?: boolean;
  label?: string;
  placeHolder?: string;
};

/**
 * A name of blanks alone still counts as missing, because it is trimmed for that check. The text
 * itself is passed on as typed, blanks included.
 */
export const BudgetNameField = ({
  name,
  onNameChange,
  autoFocus,
  label = "Budget name",
  placeHolder = "Enter budget name",
}: BudgetNameFieldProps) => (
  <TextInputField.Hero
    label={label}
    placeholder={placeHolder}
    value={name}
    onChangeText={onNameChange}
    autoFocus={autoFocus}
    required={!name.trim()}
    testID="budget name"
  />
);

type BudgetDescriptionFieldProps = {
  description: string;
  onDescriptionChange(description: string): void;
  autoFocus?: boolean;
};

export const BudgetDescriptionField = ({
  description,
  onDescriptionChange,
  autoFocus,
}: BudgetDescriptionFieldProps) => (
  <TextInputField.NoLabel
    multiline
    hideSeparator
    label="Budget purpose"
    placeholder="Enter budget purpose"
    value={description}
    onChangeText={onDescriptionChange}
    autoFocus={autoFocus}
    charLimit={purposeLimit}
    helpMessage="Help spenders know when they should be using this budget"
  />
);

/** What is left in the group once this budget has taken its part. Without a limit there is nothing to reckon. */
export function AvailableInGroup({ room, taken }: { room: number; taken: number }) {
  const { colors } = useTheme();
  // Infinity stands for a group without a limit, and taking something from it would leave
  // Infinity, which is no amount to show.
  if (room === Infinity) return null;
  // With a room of 500 and 620 taken, -120 is left and shown in the danger colour; exactly 0 still
  // has the colour of success. This only informs: whether the form can be saved is decided
  // elsewhere.
  const left = room - taken;
  return (
    <CurrencyInputField.Total
      title="Available in group"
      value={left}
      valueStyleOverride={{ color: left < 0 ? colors.danger : colors.success }}
    />
  );
}

type ParentGroupFieldProps = {
  /** What is put into one is a group itself. */
  group: boolean;
  parent: ParentChoice;
  onChange(parent: ParentChoice): void;
  disabled?: boolean;
  /**
   * Only passed on to the picker. The form for a new budget leaves it out, and the settings form
   * gives the saved interval, not one that was just chosen.
   */
  intervalType?: PeriodInterval;
};

/**
 * Nothing is typed here: a press opens the picker with the present parent's id, and the picker's
 * onChange replaces id and name together.
 */
export const ParentGroupField = ({ group, parent, onChange, disabled, intervalType }: ParentGroupFieldProps) => (
  <SelectionField
    label="Parent group"
    placeholder="None"
    value={parent.name}
    locked={disabled}
    onPress={() => openScreen("parentGroupPicker", { group, parentBudgetId: parent.id, onChange, intervalType })}
    testID="parent group"
  />
);

type TransferFundsFieldProps = {
  /**
   * Only "SAME_BUDGET" reads as "On"; whatever else the type allows reads as "Off".
   */
  type: BudgetTransferFundsOptions;
  onTypeChange(type: BudgetTransferFundsOptions): void;
  disabled?: boolean;
};

/** Whether members may send one another what they have. */
export function TransferFundsField({ type, onTypeChange, disabled }: TransferFundsFieldProps) {
  // The ref gives the hook the same object on every render, where a plain literal would be a new
  // one each time.
  const { flags } = useFeatureFlags(useRef({ transferFundsInBudget: false }).current);
  if (!flags.transferFundsInBudget) return null;
  return (
    <SelectionField
      hideSeparator
      label="Transfer Funds"
      value={type === "SAME_BUDGET" ? "On" : "Off"}
      locked={disabled}
      onPress={() => openScreen("transferFundsPicker", { initialShareFundsType: type, onChange: onTypeChange })}
      testID="transfer funds"
    />
  );
}

type AutoAddPeopleFieldProps = { value: boolean; onChange(value: boolean): void };

export const AutoAddPeopleField = ({ value, onChange }: AutoAddPeopleFieldProps) => (
  <FieldSection>
    <ListItem.Normal
      title="Automatically add people"
      subtitle={
        <Text.Caption>
          Automatically add new people to this budget when they are added to {customText.appNameVerbose}.
        </Text.Caption>
      }
      valueAlignment={ValueAlignment.Top}
      value={<Switch accessibilityLabel="Automatically add people" value={value} onValueChange={onChange} />}
    />
  </FieldSection>
);

type AccessToFundsProps = { shareFunds: BudgetShareFundsOptions; onChange(shareFunds: BudgetShareFundsOptions): void };

/**
 * The rows appear in this order. The type has further values, such as "SHARE_WITH_ALL_MEMBERS",
 * which can be shown as the present state but not chosen here.
 */
const accessChoices: [BudgetShareFundsOptions, title: string][] = [
  ["SHARE_MANUALLY", "Yes, share full access to funds with some members"],
  ["DO_NOT_SHARE", "No, don't share full access with anyone"],
];

/** Whether some members may spend what the budget has. Another rule that a budget has stays until one is chosen here. */
export const AccessToFunds = ({ shareFunds, onChange }: AccessToFundsProps) => (
  <FieldSection title="Access to funds">
    <SectionText>
      Typically, budget members must be assigned funds before they can spend. By choosing to share full access to funds,
      selected members can spend from the budget without being assigned funds.
    </SectionText>
    {accessChoices.map(([option, title], index) => {
      const isChosen = shareFunds === option;
      // Serves the check mark and the row alike and takes no notice of a checked state, so that
      // pressing the chosen row reports the same option again and can't leave the budget without
      // one.
      const choose = () => onChange(option);
      // Marks a row that lost to the other one. With "SHARE_MANUALLY" the first row is checked and
      // the second is marked. With "SHARE_WITH_ALL_MEMBERS" no row is checked, and none is marked
      // either, because no choice here is the present one.
      const isOther = !isChosen && accessChoices.some(([other]) => other === shareFunds);
      return (
        <Fragment key={option}>
          {index > 0 && <ItemSeparator />}
          <ListItem.Normal
            multiSelect
            checked={isChosen}
            onChecked={choose}
            onPress={choose}
            zero={isOther}
            title={title}
          />
        </Fragment>
      );
    })}
  </FieldSection>
);

/** What a section of a form is about. */
export const SectionText = ({ children }: { children: ReactNode }) => (
  <StyledText.BodySmall style={styles.text}>{children}</StyledText.BodySmall>
);

const styles = StyleSheet.create({ text: { paddingHorizontal: 24, paddingVertical: 12 } });
