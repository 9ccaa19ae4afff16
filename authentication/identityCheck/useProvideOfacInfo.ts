import { useMutation } from "~/app/core/graphql/useMutation";
import type { ProvideOfacInfoInput, ProvideOfacInfoMutation } from "~/generated/api";
import { PROVIDE_OFAC_INFO } from "./identityQueries";

type Options = Parameters<typeof useMutation<ProvideOfacInfoMutation, ProvideOfacInfoInput>>[1];

/** Sends the personal data that the identity check needs. */
export const useProvideOfacInfo = (options?: Options) => useMutation(PROVIDE_OFAC_INFO, options);
