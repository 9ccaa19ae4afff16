import { GraphQLError } from "graphql";
import { storeAddress } from "../addresses/addresses";
import { permittedActions } from "../company/permissions";
import type { Fields } from "../features";

export const fields: Fields = {
  User: {
    hasDateOfBirth: (user) => Boolean(user.dateOfBirth),
    authenticatedUser: (user, _, { store }) => store.all("AuthenticatedUser").find(({ email }) => email === user.email),
  },
  AuthenticatedUser: {
    authEmail: ({ email }) => email,
  },
  Mutation: {
    updateUser(_, { input }, { store, user: caller }) {
      const { userId, managerId, assistantIds, role, email, authEmail, ...rest } = input;
      const { street1, street2, city, state, zipCode, country, googlePlaceId, ...others } = rest;
      const { deliverability, suggestedAddressAction, ...profile } = others;
      const user = store.find("User", userId);
      const { updateUser, updateUserRoles } = permittedActions(caller);
      const isAllowed = user === caller || (updateUser && user.company === caller.company);
      if (!isAllowed || ((role || profile.roleAttributes) && !updateUserRoles))
        throw new GraphQLError("not_authorized");

      Object.assign(user, profile);
      user.displayName = `${user.firstName} ${user.lastName}`;
      if (role) Object.assign(user, { primaryRole: role, companyAdmin: role === "ADMIN" });
      if (managerId !== undefined) user.manager = managerId ? store.find("User", managerId) : null;
      if (assistantIds) user.assistants = assistantIds.map((id) => store.find("User", id));
      const newEmail = authEmail ?? email;
      const login = store.all("AuthenticatedUser").find((login) => login.email === user.email);
      if (login && newEmail && newEmail !== user.email) login.pendingEmail = newEmail;
      if (street1 !== undefined) {
        const address = { street1, street2, city, state, zipCode, country, googlePlaceId };
        user.defaultOrMostRecentlyUpdatedAddress = storeAddress(store, address);
      }
      return { user };
    },
  },
};
