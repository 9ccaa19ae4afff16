/**
 * The enums of the API contract, so that code names a value instead of spelling it. Each value is its member's own
 * name. A value that a newer backend sends and no enum lists passes through unchanged and equals no member.
 */
export * from "~/generated/contract";
