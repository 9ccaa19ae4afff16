import { omit, pick } from "es-toolkit";
import { useState } from "react";
import type { PersonAddress, PersonForm } from "./personForm";

type Part = keyof PersonForm;

/** Holds what somebody edits apart from what is on file, which can change meanwhile: only what they have touched is theirs. */
export function usePersonEdits(onFile: PersonForm) {
  const [edits, setEdits] = useState<Partial<PersonForm>>({});
  const [replaced, setReplaced] = useState<Partial<PersonForm>>({});
  return {
    form: { ...onFile, ...edits },
    /** What was on file in the place of the edits. A colleague may have changed it since. */
    replaced,
    change(changed: Partial<PersonForm>) {
      setReplaced((before) => ({ ...pick(onFile, Object.keys(changed) as Part[]), ...before }));
      setEdits((before) => ({ ...before, ...changed }));
    },
    /** A picked place changes all of its parts, one after another. */
    changeAddress(changed: Partial<PersonAddress>) {
      setReplaced((before) => ({ address: onFile.address, ...before }));
      setEdits((before) => ({ ...before, address: { ...onFile.address, ...before.address, ...changed } }));
    },
    forget(parts: readonly Part[]) {
      setReplaced((before) => omit(before, parts));
      setEdits((before) => omit(before, parts));
    },
  };
}
