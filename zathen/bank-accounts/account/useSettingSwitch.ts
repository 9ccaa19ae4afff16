/*
 * Keeps a local copy of one saved boolean and flips it before the mutation answers. The copy
 * follows the saved value whenever that changes, and the answer, not the press, picks the words of
 * the toast.
 */
import { useEffect, useState } from "react";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { useMutation } from "~/app/core/graphql";
import type { BankAccount } from "../bankAccount";
import { UPDATE_COMPANY_BANK_CONNECTION } from "./accountMutations";

type Setting = "isHidden" | "showBalance";
type Words = { said(isOn: boolean): string; failed: string };

/** One of an account's settings, for a switch that moves at once, and back when the backend refuses. */
export function useSettingSwitch(setting: Setting, account: BankAccount, companyId: string, words: Words) {
  const showToast = useShowToast();
  const [update, { loading }] = useMutation(UPDATE_COMPANY_BANK_CONNECTION);
  const saved = Boolean(account.bankIntegrationDetail?.[setting]);
  const [isOn, setOn] = useState(saved);
  useEffect(() => setOn(saved), [saved]);

  function toggle() {
    // A press during a write is dropped, so two writes from one switch can't cross.
    if (loading) return;
    setOn(!isOn);
    update(
      { companyId, bankAccountId: account.id, [setting]: !isOn },
      {
        onSuccess: ({ data }) => showToast({ text: words.said(Boolean(data?.updateCompanyBankConnection?.[setting])) }),
        onFailure() {
          // isOn is still the value from the render that was pressed: on, shown as off, then on
          // again.
          setOn(isOn);
          showToast({ text: words.failed, type: ToastType.ERROR });
        },
      },
    );
  }
  return { isOn, toggle, isSaving: loading };
}
