/*
 * Exercises disputes from the form to the finished mutation, against a new sandbox for each test.
 * The helpers follow a client's path: `formOf` reads the questions, `upload` stores a file,
 * `answersTo` fills in what is required, and `dispute` sends it all. The tests then spoil one step
 * at a time, by the purchase, the answers or the file's owner, and expect the matching refusal.
 */
import { beforeEach, expect, test } from "vitest";
import { change, read } from "../ask";
import { now } from "../clock";
import { createSandbox, type Sandbox } from "../sandbox";
import type { Purchase } from "../transactions/buy";
import { buy } from "../transactions/buy";

const member = "member@corvena.test";

let sandbox: Sandbox;
beforeEach(() => {
  sandbox = createSandbox();
});

/**
 * Cleared by default, since a pending purchase can't be disputed. A test overrides just the fields
 * that it is about.
 */
const bought = (others: Partial<Purchase> = {}) =>
  buy(sandbox.store, sandbox.store.entity("Card", 23), { amount: 2_400, clearedAt: now(), ...others });

type Response = { questionId: string; response: string };

async function formOf(key: string) {
  const query = `{ disputeForm(key: "${key}") { id questions { id type optional } } }`;
  return (await read(sandbox, member, query)).disputeForm;
}

/**
 * Asks for an address, puts a file there and returns the address without its query, which is the
 * form in which an answer names the file.
 */
async function upload(email = member) {
  const input = { companyId: sandbox.store.entity("Company", 1).id };
  const { url } = await change(sandbox, email, "generateDisputeDocumentUploadUrl", input, "url");
  await sandbox.fetch(url, { method: "PUT", body: "a file", headers: { "content-type": "text/plain" } });
  return url.split("?")[0] as string;
}

async function answersTo(key: string): Promise<{ formId: string; responses: Response[] }> {
  const { id: formId, questions } = await formOf(key);
  const responses: Response[] = [];
  for (const { id: questionId, type, optional } of questions) {
    // Optional questions stay unanswered, which shows that a form is accepted without them. "Yes"
    // does for every type but FILE, as other answers are checked only for not being blank.
    if (!optional) responses.push({ questionId, response: type === "FILE" ? await upload() : "Yes" });
  }
  return { formId, responses };
}

const dispute = (purchase: { id: string }, answers: object, disputeType = "OVERCHARGED", email = member) =>
  change(
    sandbox,
    email,
    "createDispute",
    { transactionId: purchase.id, disputeType, ...answers },
    "dispute { transaction { disputeInfo { isDisputed isDisputable } statusTag } }",
  );

test("a purchase is disputed once", async () => {
  const purchase = bought();
  const answers = await answersTo("DISPUTE_OVERCHARGED_OR_PARTIAL");
  expect((await dispute(purchase, answers)).dispute.transaction).toEqual({
    disputeInfo: { isDisputed: true, isDisputable: false },
    statusTag: "DISPUTED_STATUS",
  });
  // The same answers fail now because the first dispute has changed the purchase, not because of
  // the form.
  await expect(dispute(purchase, answers)).rejects.toThrow("can't be disputed");
});

test("a form with gaps, with answers to another one or with somebody else's file is refused", async () => {
  const purchase = bought();
  const { formId, responses } = await answersTo("DISPUTE_OVERCHARGED_OR_PARTIAL");
  const other = await answersTo("DISPUTE_DISSATISFACTORY");
  const foreign = await upload("manager@corvena.test");
  // Of these answers only the file's begins with "http", so the swap leaves the amount and the
  // text as they were.
  const withForeign = responses.map((one) => (one.response.startsWith("http") ? { ...one, response: foreign } : one));
  // This form has three required questions, so leaving out the first answer is enough to be
  // refused.
  await expect(dispute(purchase, { formId, responses: responses.slice(1) })).rejects.toThrow("has no answer");
  await expect(dispute(purchase, { formId, responses: [...responses, ...other.responses] })).rejects.toThrow("another");
  await expect(dispute(purchase, { formId, responses: withForeign })).rejects.toThrow("no file of yours");
  // The answers are checked before the purchase is marked, so three refusals must leave no trace
  // on it.
  expect(purchase.disputeInfo?.isDisputed).toBeFalsy();
});

test.each<[string, Partial<Purchase>, string]>([
  ["is still pending", { clearedAt: null }, "can't be disputed"],
  ["gave money back", { amount: -100 }, "can't be disputed"],
  ["its buyer has confirmed", { threeDsStatus: "ACCEPTED" }, "has confirmed"],
])("no fraud is reported where a purchase %s", async (_, purchase, refusal) => {
  // The required questions of this form include no file, so three times "Yes" completes it and the
  // refusal comes from the purchase alone.
  await expect(dispute(bought(purchase), await answersTo("DISPUTE_VIRTUAL_FRAUD"), "FRAUD")).rejects.toThrow(refusal);
});

test("each kind of dispute has a form", async () => {
  expect((await formOf("DISPUTE_PHYSICAL_FRAUD")).questions.length).toBeGreaterThan(2);
  // An unknown key gives null and no error.
  expect(await formOf("DISPUTE_UNHEARD_OF")).toBeNull();
});
