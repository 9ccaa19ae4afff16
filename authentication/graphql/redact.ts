/** A key that contains one of these words holds personal data. */
const personalData = new RegExp(
  [
    "dateOfBirth",
    "firstName",
    "lastName",
    "displayName",
    "ownerName",
    "accountHolderName",
    "contactName",
    "address",
    "line1",
    "line2",
    "street1",
    "street2",
    "email",
    "city",
    "state",
    "country",
    "zip",
    "zipCode",
    "postalCode",
    "phone",
    "socialSecurityNumber",
    "ssn",
    "taxId",
    "taxNumber",
    "passport",
    "accountNumber",
    "routingNumber",
    "bankAccount",
    "password",
    "username",
    "authorization",
    "dob",
    "bearer",
    "basic",
    "token",
    "^response$", // what people type into a dispute
    "s3Keys", // signed addresses, under which anybody could write
  ].join("|"),
  "i",
);

export const fieldRedactor = (key: string, value: unknown): unknown => (personalData.test(key) ? "[REDACTED]" : value);

/** A value as text for monitoring, without what would tell who somebody is. */
export const redact = (value: unknown): string | undefined => JSON.stringify(value, fieldRedactor, 4);
