/*
 * Collects what is needed to create a person in local state and sends it in one go. The fields
 * report their values, partly with their validity, and isComplete is worked out from them on every
 * render to enable Save. Saving turns the typed strings into the mutation's input and hands it to
 * useAddPerson together with the wish for an invitation. That hook closes the flow or shows the
 * error, so the form has no result to handle itself.
 */
import { useState } from "react";
import { Keyboard, StyleSheet } from "react-native";
import { type CheckedAddress, useAddress, useAddressLimits } from "~/app/core/addresses";
import { FormScreen } from "~/app/core/components";
import { DateOfBirthField, PhoneNumberField } from "~/app/core/fields";
import { validateEmail } from "~/app/core/formatting";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { PersonModel } from "~/app/core/people";
import { usePermittedActions } from "~/app/core/permissions";
import type { UserRole, UserRoleAttribute } from "~/app/core/schemaEnums";
import { addressProblem, cardParamsOf, useShippingMethods } from "~/app/core/shipping";
import {
  Divider,
  FieldSection,
  NavigationButton,
  SelectionField,
  Text,
  ToggleInputField,
  useTheme,
} from "~/lumbrel/src";
import { EmailField } from "../form/EmailField";
import { NameFields } from "../form/NameFields";
import { canSaveNames, fullNameOf } from "../form/names";
import { RoleFields } from "../form/RoleFields";
import { useAddPerson } from "./useAddPerson";

const nobody = { firstName: "", middleInitial: "", lastName: "", email: "" };

/** Adds somebody to the company, with a card and an invitation if that is wanted. */
export function AddPersonScreen() {
  const { colors } = useTheme();
  const { closeFlow } = useCoreNavigation();
  const { permittedActions } = usePermittedActions();
  const [person, setPerson] = useState(nobody);
  // Starts as valid because the number is optional: an untouched field must not keep Save
  // disabled.
  const [phone, setPhone] = useState({ number: "", isValid: true });
  // Starts as invalid, which does no harm while the date is empty, since isComplete looks at
  // isValid only once something has been typed.
  const [birth, setBirth] = useState({ date: "", isValid: false });
  const [manager, setManager] = useState<PersonModel>();
  const [role, setRole] = useState<UserRole>("MEMBER");
  const [attributes, setAttributes] = useState<UserRoleAttribute[]>([]);
  const [isInvited, setIsInvited] = useState(true);
  const [wantsCard, setWantsCard] = useState(true);
  const [chosenAddress, chooseAddress] = useState<CheckedAddress>();
  const { companyAddress, currentUserId, companyId, getAddressOwner, formatAddress } = useAddress();
  const limits = useAddressLimits();
  const { shippingMethod: method, setShippingMethod, isVisa } = useShippingMethods();
  const addPerson = useAddPerson();
  // Merges into the latest state, so that a change to one name field or the email keeps the
  // others.
  const change = (changed: Partial<typeof nobody>) => setPerson((before) => ({ ...before, ...changed }));

  // The wish alone isn't enough: wantsCard starts as true even for those who may not manage
  // physical cards and therefore never see its switch.
  const getsCard = wantsCard && !!permittedActions?.cardManagePhysical;
  // The company's address is used until another one is picked.
  const address = chosenAddress ?? companyAddress;
  const problem = address ? addressProblem(address, limits) : "The address is missing.";
  // The date of birth may be left out but not be half typed. A problem with the address counts
  // only if a card is ordered: with the switch off, somebody can be added even when the company
  // has no address.
  const isComplete =
    !!companyId &&
    canSaveNames(person) &&
    validateEmail(person.email.trim()) &&
    phone.isValid &&
    (!birth.date || birth.isValid) &&
    !(getsCard && problem);

  // Choosing a role resets both switches, whatever had been set before. A bookkeeper starts
  // without a card and any other role with one; either can still be changed afterwards.
  function chooseRole(chosen: UserRole) {
    setRole(chosen);
    setIsInvited(true);
    setWantsCard(chosen !== "BOOKKEEPER");
  }

  function save() {
    Keyboard.dismiss();
    // The field writes month/day/year and the input wants year-month-day: "04/09/1990" becomes
    // "1990-04-09". An empty date yields no usable parts, so dateOfBirth is then left undefined
    // below.
    const [month, day, year] = birth.date.split("/");
    // An empty number is sent as null. The same value serves as cell and work phone.
    const cellPhone = phone.number || null;
    const order = { method, contactName: fullNameOf(person), phoneNumber: "", isVisa };
    // The assertion on companyId holds because Save is disabled without one. Attributes go along
    // only for a bookkeeper, so those ticked before a change of role are not sent. The card's
    // parameters are left out unless a card is ordered.
    addPerson(
      {
        companyId: companyId!,
        firstName: person.firstName.trim(),
        lastName: person.lastName.trim(),
        middleInitial: person.middleInitial.trim(),
        email: person.email.trim(),
        dateOfBirth: birth.date ? `${year}-${month}-${day}` : undefined,
        role,
        roleAttributes: role === "BOOKKEEPER" ? attributes : [],
        companyAdmin: role === "ADMIN",
        cellPhone,
        workPhone: cellPhone,
        managerId: manager?.id,
        requestPhysicalCard: getsCard,
        cardParams: getsCard && address ? cardParamsOf({ address, ...order }) : undefined,
      },
      isInvited,
    );
  }

  // The card's switch and its shipping section depend on the same permission. The current user is
  // excluded from the managers on offer, and the address problem is shown right where the address
  // can be changed.
  return (
    <FormScreen
      backgroundColor={colors.alternateBackground}
      header={
        <>
          <SubPageHeader
            title="Add person"
            LeftComponent={<NavigationButton.Cancel onPress={closeFlow} />}
            RightComponent={<NavigationButton.Save disabled={!isComplete} onPress={save} />}
          />
          <Divider />
        </>
      }
    >
      <NameFields names={person} onChange={change} />
      <FieldSection>
        <EmailField value={person.email} onChangeText={(email) => change({ email })} />
        <PhoneNumberField inline value={phone.number} onChange={(number, isValid) => setPhone({ number, isValid })} />
        <DateOfBirthField
          helpMessage="Date of birth cannot be edited once saved"
          onChange={(date, isValid) => setBirth({ date, isValid })}
          hideSeparator
        />
      </FieldSection>
      <FieldSection title="Company information">
        <SelectionField
          label="Manager"
          placeholder="Select manager"
          value={manager?.displayName}
          testID="manager"
          hideSeparator
          onPress={() =>
            openScreen("selectPersonScreen", {
              title: "Select manager",
              excludedPeople: currentUserId ? [currentUserId] : [],
              selectedPerson: manager,
              onSaveSelection: setManager,
            })
          }
        />
      </FieldSection>
      <FieldSection title="Permissions">
        <RoleFields role={role} onRoleChange={chooseRole} attributes={attributes} onAttributesChange={setAttributes} />
      </FieldSection>
      <FieldSection title="Creation options">
        <ToggleInputField
          label="Send invite"
          value={isInvited}
          onToggle={setIsInvited}
          hideSeparator={!permittedActions?.cardManagePhysical}
        />
        {permittedActions?.cardManagePhysical && (
          <ToggleInputField label="Order physical card" value={wantsCard} onToggle={setWantsCard} hideSeparator />
        )}
      </FieldSection>
      {getsCard && (
        <FieldSection>
          <SelectionField
            label="Shipping method"
            value={method?.duration}
            subValue={method?.fee}
            testID="shipping method"
            onPress={() =>
              openScreen("shippingMethodBottomSheet", {
                selectedMethod: method,
                isPoBox: false,
                onChange: setShippingMethod,
              })
            }
          />
          <SelectionField
            label="Shipping address"
            placeholder="Select an address"
            value={address && getAddressOwner(address)}
            subValue={address && <Text.Caption style={styles.address}>{formatAddress(address)}</Text.Caption>}
            testID="shipping address"
            hideSeparator
            onPress={() =>
              openScreen("addressPickerScreen", { selectedAddress: address, setSelectedAddress: chooseAddress })
            }
          />
          {problem && (
            <Text.Caption color={colors.danger} style={styles.problem}>
              {problem}
            </Text.Caption>
          )}
        </FieldSection>
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  address: { textAlign: "right" },
  problem: { paddingHorizontal: 24, paddingBottom: 16 },
});
