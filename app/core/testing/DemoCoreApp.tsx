import { ApolloClient, ApolloLink } from "@apollo/client";
import { ApolloProvider } from "@apollo/client/react";
import { type ComponentProps, useEffect, useState } from "react";
import { authClient } from "~/authentication/client/CorvenaAuthClient";
import { getOstrelClient } from "~/authentication/graphql/client";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { CoreApp } from "./CoreApp";

const errorPolicy = "ignore";
const defaultOptions = { query: { errorPolicy }, watchQuery: { errorPolicy } } as const;

/** The app's client, with each operation sent as this person whoever is signed in. */
async function signIn(email: string): Promise<ApolloClient | undefined> {
  const event = await authClient.login(email, "corvena-demo");
  if (event.type !== "LOGIN_SUCCESSFUL") return;
  const { idToken } = event;
  const { link, cache } = getOstrelClient();
  const asPerson = new ApolloLink((operation, forward) => {
    operation.setContext({ idToken });
    return forward(operation);
  });
  return new ApolloClient({ link: asPerson.concat(link), cache, defaultOptions });
}

type DemoCoreAppProps = { email?: string } & ComponentProps<typeof CoreApp>;

/** For stories: `CoreApp` with somebody of the demo company signed in, which the development server runs. */
export function DemoCoreApp({ email = "member@corvena.test", ...app }: DemoCoreAppProps) {
  const [client, setClient] = useState<ApolloClient>();
  useEffect(() => {
    signIn(email).then(setClient);
  }, [email]);
  if (!client) return <LoadingIndicator />;
  return (
    <ApolloProvider client={client}>
      <CoreApp {...app} />
    </ApolloProvider>
  );
}
