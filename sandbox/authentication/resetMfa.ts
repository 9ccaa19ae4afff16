import { GraphQLError } from "graphql";
import type { Fields } from "../features";
import { accountOf } from "./accounts";

export const fields: Fields = {
  Mutation: {
    /** One's own factors, or those of anybody in the company that one administers. */
    resetMfaFactors(_, { input }, { store, user }) {
      const target = store.find("User", input.userId);
      if (target !== user && !(user.companyAdmin && target.company === user.company)) {
        throw new GraphQLError("not_authorized");
      }
      const account = accountOf(store, target.email);
      if (account?.secondFactor) account.mustEnroll = ["sms", "totp"];
      delete account?.secondFactor;
      return { success: true };
    },
  },
};
