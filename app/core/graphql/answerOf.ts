import type { MutationCallbacks } from "./useMutation";

type Trigger<Input, Data> = (input: Input, callbacks: MutationCallbacks<Data>) => void;

/** Runs a hook's mutation as a step among others: promises the answer, or rejects with what `onFailure` hears. */
export const answerOf = <Input, Data>(trigger: Trigger<Input, Data>, input: Input): Promise<Data | undefined> =>
  new Promise((resolve, reject) => trigger(input, { onSuccess: ({ data }) => resolve(data), onFailure: reject }));
