import { useState } from "react";
import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button } from "~/testing/screen";
import { openCoreApp } from "../testing/openCoreApp";
import { MainPageProfileHeader } from "./MainPageProfileHeader";

/** Two tabs with one action each, which acts on the list that is shown. */
function Purchases({ onSelect }: { onSelect(tab: string): void }) {
  const [tab, setTab] = useState("Mine");
  return (
    <>
      <MainPageProfileHeader
        title="Transactions"
        headerActions={[{ label: "Select Transactions...", onPress: () => onSelect(tab) }]}
      />
      <Text onPress={() => setTab("Team")}>Team</Text>
    </>
  );
}

test("a page's action acts on what is shown when it is chosen; on a first page nothing leads back", async () => {
  await openSignedInPhone();
  const select = vi.fn();
  await openCoreApp(<Purchases onSelect={select} />);
  await page.getByText("Team").click();
  await button("more actions").click();
  await button("Select Transactions...").click();
  await vi.waitFor(() => expect(select.mock.calls).toEqual([["Team"]]));
  await expect.element(page.getByRole("button", { name: "Transactions", exact: true })).not.toBeInTheDocument();
});
