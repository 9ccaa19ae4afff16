/*
 * Serves the forms for disputes and files a dispute against a purchase. A client reads a form,
 * asks for an upload address if a question wants a file, and sends its answers to `createDispute`.
 * That checks the caller's rights, the purchase and the answers, in this order, and changes the
 * store only after all of them have passed. A report of fraud also goes on to `reviewFraud`.
 */
import { GraphQLError } from "graphql";
import type { Arguments, Types } from "~/generated/api";
import { permittedActions } from "../company/permissions";
import type { Context, Feature, Fields } from "../features";
import { reviewFraud } from "../fraud/fraud";
import { uploadAddress, uploadedFile } from "../storage/storage";
import { mayChange, seenTransaction } from "../transactions/seen";
import { isDisputable } from "../transactions/status";
import { formOf } from "./forms";

/**
 * Ids are Base64 of a type and a number, so the id of "Card:23" gives "23". A missing id gives an
 * empty string.
 */
const numberIn = (id = "") => atob(id).split(":")[1] ?? "";

type Dispute = Arguments["Mutation.createDispute"]["input"];

/** Nobody sends a form back to have it completed: it must be all there. */
function checkAnswers(context: Context, { formId, responses }: Dispute) {
  const questions = (context.store.find("DisputeForm", formId).questions ?? []) as Types["DisputeFormQuestion"][];
  // An answer of nothing but spaces counts as none, so it can't fill a required question.
  const answersTo = (question: Types["DisputeFormQuestion"]) =>
    responses.filter(({ questionId, response }) => questionId === question.id && response.trim());
  if (responses.some(({ questionId }) => !questions.some(({ id }) => id === questionId))) {
    throw new GraphQLError("Validation Error: an answer belongs to another form");
  }
  for (const question of questions) {
    const answers = answersTo(question);
    if (!question.optional && !answers.length) {
      throw new GraphQLError(`Validation Error: "${question.title}" has no answer`);
    }
    // Called for its refusal, not its result: it throws unless the response names a file that the
    // caller may hand in. Files for optional questions are checked too.
    if (question.type === "FILE") for (const { response } of answers) uploadedFile(context, response);
  }
}

export const fields: Fields = {
  Query: {
    disputeForm: (_, { key }, { store }) => formOf(store, key),
  },
  Transaction: {
    insertedAt: ({ occurredAt }) => occurredAt,
    // Derived from the id, so it stays the same from one read to the next: number 23 gives
    // "000023".
    approvalCode: ({ id }) => numberIn(id).padStart(6, "0"),
    clearingReferenceNumber: ({ id, clearedAt }) => (clearedAt ? `24${clearedAt}${numberIn(id)}` : null),
    partnerCompanyId: ({ company }) => `C-${numberIn(company?.id)}`,
  },
  Mutation: {
    generateDisputeDocumentUploadUrl(_, { input: { companyId } }, context) {
      if (companyId !== context.user.company?.id) throw new GraphQLError("not_authorized");
      return { url: uploadAddress(context) };
    },
    createDispute(_, { input }, context) {
      const { store, user } = context;
      const transaction = seenTransaction(context, input.transactionId);
      // The role's permission isn't enough: the caller must also be allowed to change this very
      // purchase.
      if (!permittedActions(user).transactionCanDispute || !mayChange(context, transaction))
        throw new GraphQLError("not_authorized");
      if (!isDisputable(transaction)) throw new GraphQLError("Validation Error: this purchase can't be disputed");
      const isFraud = input.disputeType === "FRAUD";
      if (isFraud && transaction.threeDsStatus === "ACCEPTED") {
        throw new GraphQLError("Validation Error: the card's holder has confirmed this purchase");
      }
      // Must come before the purchase is marked. A throw after that would leave it disputed
      // without a dispute, and `isDisputable` would refuse the next try.
      checkAnswers(context, input);
      transaction.disputeInfo = { isDisputed: true };
      if (isFraud) reviewFraud(store, transaction, { isFraud });
      return { dispute: store.add("Dispute", { transaction, disputeType: input.disputeType }) };
    },
  },
};

export const visible: Feature["visible"] = {
  // Forms belong to no company, so this rule alone decides, and any caller may read them by id.
  DisputeForm: () => true,
  DisputeFormQuestion: () => true,
};
