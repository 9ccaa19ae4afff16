import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import { creditOf, type Deed } from "../books/books";
import { daysAgo, dayText, startOfDay } from "../clock";
import { isPermitted } from "../company/permissions";
import { visibilityFor } from "../company/visibility";
import { connection } from "../connection";
import type { Feature, Fields } from "../features";
import type { Store } from "../store";
import { checkPayer, programWith } from "./makePayment";
import { latestFirst } from "./payments";

type Transfer = Types["SecuredTransfer"];

/** What company 1 has deposited for its secured program. */
const deposits: [number: number, amount: number, daysAgo: number, transferStatus: Transfer["transferStatus"]][] = [
  [1, 100_000, 170, "POSTED"],
  [2, 50_000, 62, "POSTED"],
  [3, 25_000, 1, "PENDING"],
];

export function seed(store: Store) {
  for (const [number, amount, days, transferStatus] of deposits) {
    const day = dayText(new Date(daysAgo(store, days) * 1000));
    store.entity("SecuredTransfer", number, {
      company: store.entity("Company", 1),
      companyProgram: store.entity("CompanyProgram", 4),
      transferType: "DEPOSIT",
      transferStatus,
      amount,
      paymentMethod: number === 1 ? "WIRE_TRANSFER" : "DIRECT_PAYMENT",
      bankAccount: number === 1 ? null : store.entity("BankAccount", 1),
      insertedAt: day,
      postedAt: transferStatus === "POSTED" ? day : null,
    });
  }
}

const signedAmountOf = ({ transferType, amount }: Transfer): number =>
  transferType === "DEPOSIT" ? amount! : -amount!;

export const deeds = (store: Store): Deed[] =>
  store
    .all("SecuredTransfer")
    .filter(({ transferStatus }) => transferStatus !== "DECLINED")
    .map((transfer) => ({
      at: startOfDay((transfer.postedAt ?? transfer.insertedAt)!),
      isPending: transfer.transferStatus === "PENDING",
      program: transfer.companyProgram,
      deposited: signedAmountOf(transfer),
      owed: transfer.transferType === "PAYMENT" ? -transfer.amount! : 0,
      name: "Security deposit",
    }));

/** Pays for a program with what was deposited for it. */
export const payFromDeposit = (store: Store, companyProgram: Types["CompanyProgram"], amount: number, date: Date) =>
  store.add("SecuredTransfer", {
    company: companyProgram.company,
    companyProgram,
    transferType: "PAYMENT",
    transferStatus: "POSTED",
    amount,
    insertedAt: dayText(date),
    postedAt: dayText(date),
  });

export const fields: Fields = {
  Query: {
    securedTransfers(_, { companyCorvenaUuid, transferStatusFilter, ...page }, context) {
      const found = context.store
        .all("SecuredTransfer")
        .filter(
          ({ company, transferStatus }) =>
            company?.corvenaUuid === companyCorvenaUuid &&
            (!transferStatusFilter || transferStatus === transferStatusFilter),
        );
      return connection(found.filter(visibilityFor(context)), page, ({ insertedAt, id }) =>
        latestFirst(insertedAt!, id),
      );
    },
  },
  SecuredTransfer: {
    signedAmount: signedAmountOf,
    companyCorvenaUuid: ({ company }) => company?.corvenaUuid,
    companyProgramUuid: ({ companyProgram }) => companyProgram?.uuid,
  },
  Mutation: {
    payWithSecuredFunds(_, { input }, context) {
      const { store, user } = context;
      const { companyCorvenaUuid, companyProgramUuid, userUuid, amount } = input;
      const company = checkPayer(context, companyCorvenaUuid, [amount]);
      if (userUuid !== user.userUuid) throw new GraphQLError("not_authorized");
      const companyProgram = programWith(company, companyProgramUuid);
      if (amount > creditOf(store, companyProgram).securedBalance) throw new GraphQLError("Amount too large");
      return { securedTransfer: payFromDeposit(store, companyProgram, amount, new Date()) };
    },
  },
};

export const visible: Feature["visible"] = {
  SecuredTransfer: ({ company }, { user }) => isPermitted(user, company, "securedLineView"),
};
