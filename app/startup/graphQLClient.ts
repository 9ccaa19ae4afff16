import { setCompanyIdApolloHeader, setExOrgIdApolloHeader } from "~/authentication/graphql/actingFor";
import { GlobalEventEmitter, GlobalEventName } from "../events";

/** Requests act for the signed-in user's company; those that find out who that is act for none. */
export function initApolloClient() {
  const actForNobody = () => {
    setCompanyIdApolloHeader();
    setExOrgIdApolloHeader();
  };
  GlobalEventEmitter.addListener(GlobalEventName.UserDataSuccess, ({ company }) =>
    setCompanyIdApolloHeader(company?.id),
  );
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, actForNobody);
  GlobalEventEmitter.addListener(GlobalEventName.AuthLoadingApp, actForNobody);
}
