/*
 * Runs the group owners screen against the sandbox and checks what its store holds afterwards.
 * Both halves flip the same switch for Mina. In the first the save goes through, in the second a
 * change made behind the screen's back stops it.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { change } from "~/sandbox/ask";
import { membersOf } from "~/sandbox/budgets/members";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";
import { GroupManageOwners } from "./GroupManageOwners";

test("an owner may only look from now on, unless a colleague has just taken them out", async () => {
  const { sandbox } = await openSignedInPhone("admin@corvena.test");
  const group = sandbox.store.entity("Budget", 6);
  const give = (role: string) =>
    change(
      sandbox,
      "admin@corvena.test",
      "detailedUpdateUsers",
      { id: group.id, users: [{ userId: btoa("User:3"), role }] },
      "budget { id }",
    );
  const roleOfMina = () => membersOf(sandbox.store, group).find(({ user }) => user.id === btoa("User:3"))?.role;
  // The switch has to start switched on, so she is made an editor before the screen loads.
  await give("MANAGER");
  await openCoreApp(<GroupManageOwners groupId={group.id} />, routes);
  const mayEdit = page.getByRole("switch", { name: "Mina Osei can edit" });
  await mayEdit.click();
  await button("Save").click();
  await shown("Owners edited successfully");
  expect(roleOfMina()).toBe("OBSERVER");

  await mayEdit.click();
  // This goes straight to the sandbox, so the open screen still lists Mina when Save is pressed.
  await give("DELETE");
  await button("Save").click();
  await shown("Their role has changed");
  expect(roleOfMina()).toBeUndefined();
  await button("Ok").click();
  await expect.element(mayEdit).not.toBeInTheDocument();
});
