import type { ApolloClient } from "@apollo/client";
import { getApolloContext } from "@apollo/client/react";
import { use } from "react";
import { getOstrelClient } from "~/authentication/graphql/client";

/** The app's client, unless a story or a test has put another one around the screen. */
export const useClient = (): ApolloClient => use(getApolloContext()).client ?? getOstrelClient();
