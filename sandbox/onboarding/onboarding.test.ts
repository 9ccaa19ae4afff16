/*
 * Checks by queries that steps of the guide follow from what is in the store, and that prompt
 * flags are shown to nobody but their owner. Each test has a sandbox of its own.
 */
import { expect, test } from "vitest";
import { change, read } from "../ask";
import { createSandbox } from "../sandbox";

test("a step of the guide is done as soon as there is what it leads to", async () => {
  const sandbox = createSandbox();
  const juno = "new@corvena.test";
  // Asks anew at each call, so that the answers before and after the new card can differ.
  const steps = async () => {
    const query = "{ currentUser { onboardingGuideState { completedSteps { step } } } }";
    const { currentUser } = await read(sandbox, juno, query);
    return currentUser.onboardingGuideState.completedSteps.map(({ step }: { step: string }) => step);
  };
  expect(await steps()).not.toContain("CREATE_VIRTUAL_CARD");
  const allocation = sandbox.store.all("UserAllocation").find(({ user }) => user?.email === juno)!;
  const card = { userAllocationId: allocation.id, name: "Lunches" };
  await change(sandbox, juno, "createCard", card, "newCardEdge { node { id } }");
  expect(await steps()).toContain("CREATE_VIRTUAL_CARD");
});

test("what somebody is asked for is nobody else's business", async () => {
  // This user does have flags from the history, so an empty list can only mean that they are
  // withheld.
  const query = `{ node(id: "${btoa("User:16")}") { ... on User { promptFlags { name } } } }`;
  expect((await read(createSandbox(), "admin@corvena.test", query)).node.promptFlags).toEqual([]);
});
