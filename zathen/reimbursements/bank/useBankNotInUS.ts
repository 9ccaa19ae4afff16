import { useEffect, useState } from "react";
import { localBankNotInUSFlag } from "~/app/core/records";

/** Whether somebody has said that their bank is outside the United States. Nothing until that is known. */
export function useBankNotInUS(userId: string): boolean | undefined {
  const [isOutside, setIsOutside] = useState<boolean>();
  useEffect(() => {
    if (!userId) return;
    const stop = localBankNotInUSFlag.subscribe(userId, (flag) => setIsOutside(!!flag?.bankNotInUS));
    localBankNotInUSFlag.get(userId).then(
      ({ bankNotInUS }) => setIsOutside(bankNotInUS),
      () => setIsOutside(false), // a phone that can't tell asks again
    );
    return stop;
  }, [userId]);
  return isOutside;
}
