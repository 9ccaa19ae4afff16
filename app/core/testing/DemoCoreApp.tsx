import { ApolloClient, ApolloLink } from "@apollo/client";
import { ApolloProvider } from "@apollo/client/react";
import { print } from "@apollo/client/utilities";
import { once } from "es-toolkit";
import { type ComponentProps, useEffect, useState } from "react";
import { from } from "rxjs";
import { createCache } from "~/authentication/graphql/cache";
import { rowsLink } from "~/authentication/graphql/rowsLink";
import { createSharedRequestLink } from "~/authentication/graphql/sharedRequestLink";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { CoreApp } from "./CoreApp";

const errorPolicy = "ignore";
const defaultOptions = { query: { errorPolicy }, watchQuery: { errorPolicy } } as const;

/** A demo company within this page, so that no story asks the app's own backend. A build for a real one holds none. */
const openCompany = import.meta.env.VITE_BACKEND_URL
  ? undefined
  : once(async () => {
      const [{ createSandbox }, { ask }] = await Promise.all([import("~/sandbox/sandbox"), import("~/sandbox/ask")]);
      const sandbox = createSandbox();
      /** Pictures and documents lie in the page too: what an answer says of their place leads there. */
      const fileInPage = async (address: string) => {
        const answer = await sandbox.fetch(new Request(address));
        return answer.ok ? URL.createObjectURL(await answer.blob()) : address;
      };
      return async (email: string, { query, variables }: ApolloLink.Operation) => {
        const answered = await (await ask(sandbox, email, print(query), {}, variables)).text();
        // The service that knows the cards' numbers knows none of this page's: without a token it isn't asked.
        const text = answered.replaceAll(/"token":"[^"]*"/g, '"token":null');
        const places = [...new Set(text.match(storedFile))];
        const files = await Promise.all(places.map(fileInPage));
        return JSON.parse(places.reduce((answer, place, index) => answer.replaceAll(place, files[index]!), text));
      };
    });

const storedFile = /http[^"]+\/storage\/[^"]+/g;

async function signIn(email: string): Promise<ApolloClient | undefined> {
  const answer = await openCompany?.();
  if (!answer) return;
  const company = new ApolloLink((operation) => from(answer(email, operation)));
  const link = ApolloLink.from([rowsLink, createSharedRequestLink(), company]);
  // Of their own: neither the person before nor whoever is signed in to the app around the story may show through.
  return new ApolloClient({ link, cache: createCache(), queryDeduplication: false, defaultOptions });
}

type DemoCoreAppProps = { email?: string } & ComponentProps<typeof CoreApp>;

/** For stories: `CoreApp` with somebody of the demo company signed in. */
export function DemoCoreApp({ email = "member@corvena.test", ...app }: DemoCoreAppProps) {
  const [client, setClient] = useState<ApolloClient>();
  useEffect(() => {
    void signIn(email).then(setClient);
  }, [email]);
  if (!openCompany)
    return <StyledText.BodyMedium>This build has no demo company to show this with.</StyledText.BodyMedium>;
  if (!client) return <LoadingIndicator testId="story is loading" />;
  return (
    <ApolloProvider client={client}>
      <CoreApp {...app} />
    </ApolloProvider>
  );
}
