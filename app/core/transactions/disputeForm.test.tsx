/*
 * Checks that the dispute form can still be opened when the browser holds back the first attempt,
 * and that its address carries the purchase's details.
 */
import { expect, test, vi } from "vitest";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { button } from "~/testing/screen";
import { OldDisputeType } from "../appEnums";
import { UserCardType } from "../schemaEnums";
import { openCoreApp } from "../testing/openCoreApp";
import type { DisputeData } from "./disputeData";
import { useDisputeForm } from "./useDisputeForm";

/**
 * The ids are base64 of a type and a number, of which the form gets the number: "Transaction:42"
 * arrives as "42". The `&` and `#` in the merchant's name would cut the address apart if they
 * weren't encoded.
 */
const disputeData = {
  currentUser: { firstName: "Mina", lastName: "Osei" },
  transaction: {
    id: btoa("Transaction:42"),
    amount: -1234,
    merchantName: "Salt & Sons #4",
    company: { id: btoa("Company:7") },
    card: { cardType: UserCardType.PHYSICAL, frozen: true },
  },
} as DisputeData;

function DisputeButton() {
  const openForm = useDisputeForm();
  const openIt = () => void openForm(OldDisputeType.FRAUD, disputeData, "Unable to open");
  return <SentenceButton.Action onPress={openIt}>Dispute</SentenceButton.Action>;
}

test("a form that the browser doesn't open by itself opens with the next press, filled in", async () => {
  // `window.open` gives null when a popup is blocked. This holds for one call, and the next press
  // is answered with a window.
  const open = vi.spyOn(window, "open").mockReturnValueOnce(null);
  await openCoreApp(<DisputeButton />);
  await button("Dispute").click();
  open.mockReturnValue({} as Window);
  await button("Open form").click();
  expect(open).toHaveBeenCalledTimes(2);
  await expect.element(button("Open form")).not.toBeInTheDocument();

  const address = open.mock.lastCall?.[0] as URL;
  expect(address.pathname).toBe("/to/frmFraud");
  // The fields stand behind the `#`, which `slice(1)` takes off before they are parsed. An amount
  // of -1234 reads "-$12.34", and the approval code that the data lacks is sent empty.
  expect(Object.fromEntries(new URLSearchParams(address.hash.slice(1)))).toMatchObject({
    reporter_fullname: "Mina Osei",
    card_type: "physical",
    card_frozen: "true",
    transaction_merchant: "Salt & Sons #4",
    transaction_amount: "-$12.34",
    transaction_id: "42",
    corvena_id: "7",
    approval_code: "",
  });
});
