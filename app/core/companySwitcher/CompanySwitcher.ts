import { Auth } from "~/authentication/Auth";
import { getOstrelClient, setCompanyIdApolloHeader } from "~/authentication/graphql/client";
import AuthStore from "~/authentication/session/AuthStore";
import { APM } from "../APM";
import { BadgeHandler } from "../badge/BadgeHandler";
import { gql } from "../graphql/gql";

const SET_DEFAULT_CURRENT_USER_MUTATION = gql<"SetDefaultCurrentUserMutation">`
  mutation SetDefaultCurrentUserMutation($input: SetDefaultCurrentUserInput!) {
    setDefaultCurrentUser(input: $input) {
      authenticatedUser {
        id
      }
      user {
        id
      }
    }
  }
`;

/** The company to switch to, or somebody's own user record there. */
type Target = { companyId: string; userId?: undefined } | { userId: string; companyId?: undefined };

interface Options {
  /** Finishes before the app is loaded anew for the other company. */
  onResetCompanyContextWithAuth(): Promise<unknown>;
}

/** Shows the app for another company of the same person. */
class Switcher {
  #onReset: Options["onResetCompanyContextWithAuth"] = async () => {};

  init({ onResetCompanyContextWithAuth }: Options): void {
    this.#onReset = onResetCompanyContextWithAuth;
  }

  /**
   * Resolves as soon as the backend has switched, and rejects when it hasn't. Without `withAuth` the screens stay, and
   * load their data anew.
   */
  async switchCompanies(input: Target, withAuth = true): Promise<void> {
    await getOstrelClient().mutate({ mutation: SET_DEFAULT_CURRENT_USER_MUTATION, variables: { input } });
    setCompanyIdApolloHeader(input.companyId); // without one, requests act for the new default
    void (withAuth ? this.#loadAppAnew() : this.#refetchScreens());
  }

  async #loadAppAnew() {
    const client = getOstrelClient();
    AuthStore.startSession();
    client.stop();
    // The backend has switched: whatever fails here, the app must not stay with the old company.
    await client.clearStore().catch(logFailure);
    await this.#onReset().catch(logFailure);
    Auth.stateMachineService.send({ type: "COMPANY_SWITCHED" });
  }

  async #refetchScreens() {
    await getOstrelClient().resetStore().catch(logFailure);
    BadgeHandler.onCompanySwitch();
  }
}

const logFailure = (error: unknown) =>
  void APM.forFeature("core").log.error("A company switch left something behind", { error });

export const CompanySwitcher = new Switcher();
