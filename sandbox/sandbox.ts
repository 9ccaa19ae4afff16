/*
 * Answers HTTP requests from a store that it fills itself, behind a single fetch function. Each
 * request first moves the clock on and then goes to a feature's route, to GraphQL or to a 404. A
 * GraphQL request acts as a user who is found either by an invitation or by an id token and a
 * company header. Each sandbox has a store of its own, while the table of routes is shared.
 */
import { invitationHeader, userOfInvitation } from "./authentication/invitations";
import { moveOn } from "./clock";
import { actingUser } from "./company/actingUser";
import { features, type Routes, type Size } from "./features";
import { answerOperation } from "./graphql";
import { loginOfIdToken } from "./sessions";
import { type Entity, Store } from "./store";

const routes: Routes = Object.assign({}, ...features().map((feature) => feature.routes ?? {}));

function routeOf(target: string) {
  if (routes[target]) return routes[target];
  const above = Object.keys(routes).filter((route) => route.endsWith("/*") && target.startsWith(route.slice(0, -1)));
  return routes[above.sort((a, b) => b.length - a.length)[0] ?? ""];
}

const callOf = ({ headers, url }: Request) => ({ headers, origin: new URL(url).origin });

/** Somebody who was invited asks who they are before they can sign in. */
async function answerInvited(request: Request, store: Store, user: Entity<"User"> | undefined) {
  const login = store.all("AuthenticatedUser").find((login) => login.email === user?.email);
  // An invitation without a user or login is answered with nobody, not with a 401.
  if (!user || !login) return Response.json({ data: { currentUser: null } });
  return Response.json(await answerOperation(await request.json(), { store, login, user, ...callOf(request) }));
}

async function answerGraphQL(request: Request, store: Store): Promise<Response> {
  const { headers } = request;
  const invitation = headers.get(invitationHeader);
  // An invitation goes before an id token, which isn't looked up then.
  if (invitation) return answerInvited(request, store, userOfInvitation(store, invitation));
  const login = loginOfIdToken(store, headers.get("authorization")?.replace(/^Bearer /, "") ?? "");
  if (!login) return Response.json({ message: "Unauthorized" }, { status: 401 });
  const user = actingUser(store, login, headers.get("x-acting-on-company"));
  if (!user) return Response.json({ message: "This company isn't the caller's" }, { status: 403 });
  return Response.json(await answerOperation(await request.json(), { store, login, user, ...callOf(request) }));
}

export type Sandbox = { store: Store; fetch(input: RequestInfo | URL, init?: RequestInit): Promise<Response> };

/** A fresh demo company behind one function from request to response. */
export function createSandbox(size: Size = {}): Sandbox {
  const store = new Store(features().flatMap(({ derived }) => derived ?? []));
  // Every feature ends one phase before any starts the next, so an aftermath can rely on the seeds
  // and histories of all features, whatever their order.
  for (const feature of features()) feature.seed?.(store);
  for (const feature of features()) feature.history?.(store, size);
  for (const feature of features()) feature.aftermath?.(store);
  return {
    store,
    async fetch(input, init) {
      moveOn(store);
      const request = new Request(input, init);
      const target = `${request.method} ${new URL(request.url).pathname}`;
      const route = routeOf(target);
      if (route) return route(request, store);
      if (target === "POST /gw/graphql") return answerGraphQL(request, store);
      return Response.json({ message: `The sandbox lacks ${target}` }, { status: 404 });
    },
  };
}
