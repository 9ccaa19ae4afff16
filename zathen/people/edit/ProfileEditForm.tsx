/*
 * Edits one person on top of what the backend has on file. usePersonEdits holds the edits, and on
 * every render they are compared with the file to find what has changed and whether it can be
 * saved. Saving first asks for the person again, and goes on only if nobody else has changed the
 * edited fields meanwhile. The address is handled beside the other changes, because it has its own
 * validity, may carry a picked place and is handed to save separately.
 */
import { isEqual } from "es-toolkit";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { type PickedPlace, placeIdFor } from "~/app/core/addresses";
import { FormScreen } from "~/app/core/components";
import { DateOfBirthField, PhoneNumberField } from "~/app/core/fields";
import { validatePhoneNumber } from "~/app/core/formatting";
import { usePullToRefreshApollo, useStillSo } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { EditedPersonFragment } from "~/generated/api";
import { Divider, FieldSection, NavigationButton, SentenceButton, Text, useTheme } from "~/lumbrel/src";
import { EmailField } from "../form/EmailField";
import { NameFields } from "../form/NameFields";
import { AddressSection } from "./AddressSection";
import { CompanySection } from "./CompanySection";
import { canSave, changedSince, changesOf, formOf, isSameNumber, type PersonForm } from "./personForm";
import { useDeletePerson } from "./useDeletePerson";
import { usePersonEdits } from "./usePersonEdits";
import { useSavePerson } from "./useSavePerson";

type ProfileEditFormProps = {
  person: EditedPersonFragment;
  isOwn: boolean;
  canEditAssistants: boolean;
  canEditRoles: boolean;
  /** Somebody's address matters to whoever sends them cards. */
  managesCards: boolean;
  /**
   * Serves pull-to-refresh and also the check before saving, which needs the fresh person in the
   * answer.
   */
  refetch(): Promise<{ data?: EditedPersonFragment }>;
  onDeleted?(): void;
};

/**
 * Phone and date count as valid until their fields say otherwise. An address must first be
 * reported as valid by its input.
 */
const valid = { phone: true, dateOfBirth: true, address: false };

/**
 * The remaining props, canEditAssistants and canEditRoles, are passed on to CompanySection as they
 * are.
 */
export function ProfileEditForm({ person, isOwn, managesCards, refetch, onDeleted, ...rights }: ProfileEditFormProps) {
  const { colors } = useTheme();
  const { closeFlow } = useCoreNavigation();
  // Derived anew on each render, so after a refetch the edits are compared with the latest person.
  const onFile = formOf(person);
  const { form, replaced, change, changeAddress, forget } = usePersonEdits(onFile);
  const [isValid, setIsValid] = useState(valid);
  const [place, setPlace] = useState<PickedPlace>();
  const { save, phoneMessage, clearPhoneMessage } = useSavePerson(person);
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  const isStillSo = useStillSo();
  const deletePerson = useDeletePerson(person, onDeleted);

  const { hasDateOfBirth, permittedActions, authenticatedUser } = person;
  const locked = !permittedActions?.updatePersonalInformation;
  // An unknown number of companies counts as 1, so the email is locked for this reason only from 2
  // upwards.
  const worksElsewhere = (authenticatedUser?.companies?.totalCount ?? 1) > 1;
  const hasOwnAddress = managesCards && !form.usesCompanyAddress;
  const isAddressChanged = hasOwnAddress && !isEqual(form.address, onFile.address);
  // Many people have none: that is in the way of nothing else.
  const needsAddress = isAddressChanged || (hasOwnAddress && onFile.usesCompanyAddress);
  const changes = changesOf(form, onFile);
  const isChanged = isAddressChanged || Object.keys(changes).length > 0;
  // Each validity counts only where it matters. Somebody with an empty address of their own can
  // still get a new phone number, but switching from the company's address to their own needs a
  // valid one, even if its text is unchanged. An invalid date blocks saving until it is corrected
  // or emptied.
  const canBeSaved =
    isChanged &&
    canSave(form, onFile) &&
    isValid.phone &&
    (isValid.dateOfBirth || !form.dateOfBirth) &&
    (!needsAddress || isValid.address);
  async function saveAsSeen() {
    let now = person;
    let theirs: (keyof PersonForm)[] = [];
    const isAsSeen = await isStillSo({
      ask: refetch,
      // Keeps the answer and the conflicting fields for later: leave drops the edits of just those
      // fields, and the code after the check works with the fresh person.
      isSo(answer) {
        now = answer;
        theirs = changedSince(replaced, formOf(now));
        return !theirs.length;
      },
      title: "This person has changed",
      leave: () => forget(theirs),
    });
    if (!isAsSeen) return;
    // Nobody has asked yet whether mail reaches an address that isn't verified.
    const isOpen = isAddressChanged || !now.defaultOrMostRecentlyUpdatedAddress?.verified;
    // No address goes along if the person has none of their own in use here, if it isn't valid, or
    // if it is unchanged and already verified. An invalid one can only be an untouched one at this
    // point, as canBeSaved holds back the others.
    if (!hasOwnAddress || !isValid.address || !isOpen) return save(changes);
    // An unchanged address is taken from the fresh answer, since it may have been updated
    // elsewhere after this form was opened.
    const { address } = isAddressChanged ? form : formOf(now);
    void save(changes, { ...address, googlePlaceId: placeIdFor(address, place) ?? null }, isAddressChanged);
  }
  return (
    <FormScreen
      backgroundColor={colors.alternateBackground}
      refreshing={refreshing}
      onRefresh={onRefresh}
      header={
        <>
          <SubPageHeader
            title={isOwn ? "Edit account" : "Edit person"}
            LeftComponent={<NavigationButton.Cancel onPress={closeFlow} />}
            RightComponent={<NavigationButton.Save disabled={!canBeSaved} onPress={() => void saveAsSeen()} />}
          />
          <Divider />
        </>
      }
    >
      <NameFields names={form} onFile={onFile} onChange={change} locked={locked} />
      <FieldSection>
        <EmailField
          value={form.email}
          onChangeText={(email) => change({ email })}
          locked={locked || (worksElsewhere && !isOwn)}
          helpMessage={locked || form.email !== onFile.email ? undefined : emailNote(person, worksElsewhere)}
        />
        <PhoneNumberField
          value={form.cellPhone}
          inline
          locked={locked}
          placeholder={locked ? "" : undefined}
          externalValidationError={phoneMessage}
          onChange={(cellPhone, isRight) => {
            // It was judged along with what the backend had found wrong with the former one.
            const phone = isRight || (!!phoneMessage && validatePhoneNumber(cellPhone));
            // The fields report their validity independently, so each updates its own key of the
            // latest state and keeps the other two.
            setIsValid((before) => ({ ...before, phone }));
            if (phoneMessage) clearPhoneMessage();
            // The field tells what is on file, too, once it has written it in its own way.
            if (isSameNumber(cellPhone, onFile.cellPhone)) forget(["cellPhone"]);
            else change({ cellPhone });
          }}
        />
        <DateOfBirthField
          value={hasDateOfBirth && isOwn ? form.dateOfBirth : undefined}
          placeholder={hasDateOfBirth && !isOwn ? "••/••/••••" : undefined}
          disabled={!!hasDateOfBirth}
          helpMessage={hasDateOfBirth ? "Please contact support to update." : undefined}
          onChange={(dateOfBirth, isRight) => {
            setIsValid((before) => ({ ...before, dateOfBirth: isRight }));
            // An invalid date is stored as well: canBeSaved needs the text to tell a half-typed
            // date from an empty one.
            change({ dateOfBirth });
          }}
          hideSeparator
        />
      </FieldSection>
      {!hasDateOfBirth && <Text.Caption style={styles.note}>Date of birth cannot be edited once saved</Text.Caption>}
      <CompanySection {...rights} personId={person.id} form={form} onChange={change} />
      {managesCards && (
        <AddressSection
          form={form}
          onToggle={(usesCompanyAddress) => change({ usesCompanyAddress })}
          onAddressChange={changeAddress}
          onPlaceChange={setPlace}
          onValidChange={(address) => setIsValid((before) => ({ ...before, address }))}
        />
      )}
      {permittedActions?.delete && !isOwn && (
        <SentenceButton.Danger onPress={deletePerson} style={styles.delete}>
          Delete person
        </SentenceButton.Danger>
      )}
    </FormScreen>
  );
}

/**
 * The first match wins. A pending email comes before a verified one, so somebody who is changing a
 * verified address reads "Pending verification".
 */
function emailNote({ authenticatedUser }: EditedPersonFragment, worksElsewhere: boolean): string | undefined {
  if (worksElsewhere) return "*Cannot change email of users connected to multiple accounts.";
  if (authenticatedUser?.pendingEmail) return "Pending verification";
  return authenticatedUser?.emailVerifiedAt ? "Verified" : undefined;
}

const styles = StyleSheet.create({
  note: { paddingHorizontal: 24, paddingTop: 8 },
  delete: { alignSelf: "center", marginTop: 24 },
});
