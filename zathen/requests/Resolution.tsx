/*
 * Shows who decided on a request and their reply, in two locked fields.
 */
import { FieldSection, SelectionField, TextInputField } from "~/lumbrel/src";

type ResolutionProps = {
  /**
   * Anything but "APPROVED" is labelled as denied, null included, so this belongs only on requests
   * that have been decided.
   */
  resolution: string | null;
  resolver: { displayName: string | null } | null;
  resolutionNote: string | null;
};

/** Who has decided on a request, and what they say of it. */
export const Resolution = ({ resolution, resolver, resolutionNote }: ResolutionProps) => (
  <FieldSection>
    <SelectionField
      label={resolution === "APPROVED" ? "Approved by" : "Denied by"}
      value={resolver?.displayName}
      locked
    />
    <TextInputField.Standard
      label="Reply"
      value={resolutionNote ?? ""}
      placeholder="None"
      multiline
      locked
      hideSeparator
    />
  </FieldSection>
);
