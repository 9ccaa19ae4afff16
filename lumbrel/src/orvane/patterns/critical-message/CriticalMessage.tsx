import { CriticalMessageBase, type CriticalMessageProps } from "./CriticalMessageBase";

/** Tells something that can only be taken note of. */
export const CriticalAlert = (props: CriticalMessageProps) => (
  <CriticalMessageBase {...props} confirmButtonLabel="Ok" />
);

/** Asks for a decision between two ways. */
export const CriticalDecision = (props: CriticalMessageProps) => (
  <CriticalMessageBase {...props} dismissButtonLabel={props.dismissButtonLabel || "Cancel"} />
);
