import { ToastType, useShowToast } from "~/app/core/alerts";
import { openScreen } from "~/app/core/navigation";
import type { TagValueAssignment } from "~/generated/api";
import { useSetUserDefaultTagPrompt, useSetUserDefaultTagValue } from "../defaults/defaultTagMutations";

/**
 * Asks somebody who has chosen a value whether their next purchases shall have it, too. Resolves once the value itself can
 * be saved, and rejects when their answer couldn't be.
 */
export function useDefaultOffer(userId: string) {
  const showToast = useShowToast();
  const [setValue] = useSetUserDefaultTagValue();
  const [setPrompt] = useSetUserDefaultTagPrompt();

  return ({ tagTypeId, tagValueIds }: TagValueAssignment, selectedValue: string) =>
    new Promise<void>((resolve, reject) => {
      const askNoMore = (onSuccess: () => void) =>
        setPrompt({ tagTypeId, doPrompt: false, userId }, { onSuccess, onFailure: reject });
      const keepAsDefault = () => {
        resolve();
        setValue(
          { tagTypeId, tagValueIds: tagValueIds ?? [], userId },
          {
            onSuccess() {},
            onFailure: () =>
              showToast({
                text: "Your transaction default could not be saved. Please try again later.",
                type: ToastType.ERROR,
              }),
          },
        );
      };
      openScreen("defaultCustomTagDialog", {
        selectedValue,
        onYes: () => askNoMore(keepAsDefault),
        onNo: resolve,
        onDontAsk: () => askNoMore(resolve),
      });
    });
}
