import dayjs from "dayjs";
import { isEqual } from "es-toolkit";
import { getRawNumber, validateEmail } from "~/app/core/formatting";
import type { PersonModel } from "~/app/core/people";
import type { UserRole, UserRoleAttribute } from "~/app/core/schemaEnums";
import type { EditedPersonFragment, UpdateUserInput } from "~/generated/api";
import { canSaveNames, type Names } from "../form/names";

export type PersonAddress = { street1: string; street2: string; city: string; state: string; zipCode: string };

/** What the form holds. Texts are never missing. */
export type PersonForm = Names & {
  email: string;
  cellPhone: string;
  /** MM/DD/YYYY */
  dateOfBirth: string;
  role: UserRole | null;
  roleAttributes: readonly UserRoleAttribute[];
  manager: PersonModel | null;
  assistants: readonly PersonModel[];
  usesCompanyAddress: boolean;
  address: PersonAddress;
};

/** The form for a person as they are on file. */
export function formOf(person: EditedPersonFragment): PersonForm {
  const { street1, street2, city, state, zipCode } = person.defaultOrMostRecentlyUpdatedAddress ?? {};
  return {
    firstName: person.firstName ?? "",
    middleInitial: person.middleInitial?.slice(0, 1) ?? "",
    lastName: person.lastName ?? "",
    email: person.email ?? "",
    cellPhone: person.cellPhone ?? "",
    dateOfBirth: person.dateOfBirth ? dayjs(person.dateOfBirth).format("MM/DD/YYYY") : "",
    role: person.primaryRole,
    roleAttributes: person.roleAttributes ?? [],
    manager: person.manager,
    assistants: person.assistants ?? [],
    usesCompanyAddress: person.useCompanyMailingAddress === true,
    address: {
      street1: street1 ?? "",
      street2: street2 ?? "",
      city: city ?? "",
      state: state ?? "",
      zipCode: zipCode ?? "",
    },
  };
}

/** Without what only makes a number easier to read. */
const digitsOf = (phone: string) => getRawNumber(phone).replace(/\D/g, "").replace(/^1/, "");

export const isSameNumber = (one: string, other: string): boolean => digitsOf(one) === digitsOf(other);

const idsOf = (people: readonly PersonModel[]) => new Set(people.map(({ id }) => id));

/** A dialling prefix alone is no number. */
const phoneOf = (typed: string) => (/^\+\d{0,3}$/.test(typed) ? "" : typed);

/** What somebody has changed, as the backend is told of it. The address is told of once it was checked. */
export function changesOf(form: PersonForm, onFile: PersonForm): Omit<UpdateUserInput, "userId"> {
  const changes: Omit<UpdateUserInput, "userId"> = {};
  for (const name of ["firstName", "middleInitial", "lastName"] as const) {
    if (form[name] !== onFile[name]) changes[name] = form[name].trim();
  }
  const email = form.email.trim();
  if (email !== onFile.email) Object.assign(changes, { email, authEmail: email });
  if (!isSameNumber(phoneOf(form.cellPhone), onFile.cellPhone)) changes.cellPhone = phoneOf(form.cellPhone);
  if (form.dateOfBirth && !onFile.dateOfBirth) {
    const [month, day, year] = form.dateOfBirth.split("/");
    changes.dateOfBirth = `${year}-${month}-${day}`;
  }
  if (form.role !== onFile.role && form.role) changes.role = form.role;
  const attributes = form.role === "BOOKKEEPER" ? form.roleAttributes : [];
  const formerAttributes = onFile.role === "BOOKKEEPER" ? onFile.roleAttributes : [];
  if (!isEqual(new Set(attributes), new Set(formerAttributes))) changes.roleAttributes = [...attributes];
  if (form.manager?.id !== onFile.manager?.id) changes.managerId = form.manager?.id ?? null;
  if (!isEqual(idsOf(form.assistants), idsOf(onFile.assistants))) changes.assistantIds = [...idsOf(form.assistants)];
  if (form.usesCompanyAddress !== onFile.usesCompanyAddress) changes.useCompanyMailingAddress = form.usesCompanyAddress;
  return changes;
}

/** Which of these parts of a person are on file in another way now. */
export const changedSince = (seen: Partial<PersonForm>, now: PersonForm): (keyof PersonForm)[] =>
  (Object.keys(seen) as (keyof PersonForm)[]).filter((part) =>
    part === "address"
      ? !isEqual(seen.address, now.address)
      : Object.keys(changesOf(now, { ...now, [part]: seen[part] })).length > 0,
  );

/** Whether all that was changed can be saved, but for fields that check themselves. */
export const canSave = (form: PersonForm, onFile: PersonForm): boolean =>
  canSaveNames(form, onFile) && (form.email === onFile.email || validateEmail(form.email.trim()));
