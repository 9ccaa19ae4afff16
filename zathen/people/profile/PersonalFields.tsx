/*
 * Lists a person's details as read-only fields, for their own profile as well as for a
 * colleague's. `isOwn` decides whether the date of birth is readable and whether a verification
 * can be resent. Optional rows drop out when their value is missing, and the rows before them
 * adjust their separators. The fragment declares the data this needs, and `Row` is shared with
 * OwnOverview.
 */
import dayjs from "dayjs";
import { AddressField } from "~/app/core/addresses";
import { PhoneNumberField } from "~/app/core/fields";
import { gql } from "~/app/core/graphql";
import type { PersonalFieldsFragment } from "~/generated/api";
import { TextInputField } from "~/lumbrel/src";
import { getRoleDisplayName } from "../person/personStatus";
import { ResendVerificationButton } from "./ResendVerificationButton";

export const PERSONAL_FIELDS_FRAGMENT = gql<"PersonalFieldsFragment">`
  fragment PersonalFieldsFragment on User {
    id
    authenticatedUser {
      id
      authEmail
      pendingEmail
      emailVerifiedAt
    }
    displayName
    primaryRole
    cellPhone
    email
    dateOfBirth
    hasDateOfBirth
    insertedAt
    manager {
      id
      displayName
    }
    assistants {
      id
      displayName
    }
    useCompanyMailingAddress
    defaultOrMostRecentlyUpdatedAddress {
      id
      street1
      street2
      city
      state
      zipCode
    }
  }
`;

const asShown = "MM/DD/YYYY";

/** Nobody reads a colleague's date of birth, not even who could change it. */
function birthDateText({ dateOfBirth, hasDateOfBirth }: PersonalFieldsFragment, isOwn: boolean): string {
  // The order matters: a missing date shows a dash to everybody, and the mask comes before
  // `dateOfBirth` is read, so a colleague sees that a date exists but not which.
  if (!hasDateOfBirth) return "—";
  if (!isOwn) return "••/••/••••";
  const date = dayjs(dateOfBirth);
  // An unreadable date would be formatted as "Invalid Date"; the dash takes its place.
  return date.isValid() ? date.format(asShown) : "—";
}

/** Names one, and counts several. */
export const assistantsText = (assistants: readonly { displayName: string | null }[]): string =>
  assistants.length > 1 ? `${assistants.length} assigned` : (assistants[0]?.displayName ?? "");

/** What the company knows of a person, to read. */
export function PersonalFields({ person, isOwn }: { person: PersonalFieldsFragment; isOwn: boolean }) {
  const { authenticatedUser, email, cellPhone, manager, assistants, insertedAt } = person;
  const { pendingEmail, authEmail, emailVerifiedAt } = authenticatedUser ?? {};
  // Somebody who uses the company's mailing address gets no address row, even if an address of
  // their own is on record.
  const address = person.useCompanyMailingAddress ? null : person.defaultOrMostRecentlyUpdatedAddress;
  // `dayjs.unix` counts in seconds, not milliseconds. A missing or zero value leaves the row out.
  const added = insertedAt ? dayjs.unix(insertedAt).format(asShown) : undefined;
  const verified = emailVerifiedAt ? "Verified" : undefined;
  // A pending email is shown first, marked as pending, and the current `email` moves to a row of
  // its own below. Role drops its separator when neither address nor date follows; with a date but
  // no address it keeps it.
  return (
    <>
      <Row
        label="Email"
        value={pendingEmail || authEmail || email}
        helpMessage={pendingEmail ? "Pending verification" : verified}
        hideSeparator={!!pendingEmail}
        testID="email"
      />
      {!!pendingEmail && (
        <>
          {isOwn && <ResendVerificationButton />}
          <Row label="Notification email" value={email} testID="notificationEmail" />
        </>
      )}
      {!!cellPhone && <PhoneNumberField value={cellPhone} inline editable={false} />}
      <Row label="Date of birth" value={birthDateText(person, isOwn)} />
      <Row label="Manager" value={manager?.displayName} placeholder="Not selected" />
      <Row label="Assistants" value={assistantsText(assistants ?? [])} placeholder="Not selected" />
      <Row label="Role" value={getRoleDisplayName(person.primaryRole)} hideSeparator={!address && !added} />
      {address && <AddressField label="Mailing address" {...address} separatorInset={16} hideSeparator={!added} />}
      {added && <Row label="Date added" value={added} hideSeparator={isOwn} />}
    </>
  );
}

type RowProps = {
  label: string;
  value: string | null | undefined;
  placeholder?: string;
  helpMessage?: string;
  hideSeparator?: boolean;
  testID?: string;
};

/**
 * A null value becomes an empty string, as does a missing one, for instance a manager who isn't
 * set.
 */
export const Row = ({ value, ...row }: RowProps) => (
  <TextInputField.Standard {...row} value={value ?? ""} inline editable={false} />
);
