/*
 * Greets the user by the time of day at the top of the home screen. The hour is kept in state,
 * because the passing of time alone renders nothing anew: it is read at the first render, on each
 * refresh and on each return to the screen.
 */
import { useCallback, useState } from "react";
import { AppLauncherButton } from "../app-launcher/AppLauncherButton";
import { gql } from "../core/graphql/gql";
import { useQuery } from "../core/graphql/useQuery";
import { MainPageProfileHeader } from "../core/headers/MainPageProfileHeader";
import { useRestrictionBannersQuery } from "../core/restrictions/useRestrictionBannersQuery";
import { useScreenReturn } from "../core/screenHooks/screenFocus";
import { type HomeWidget, useRefresh } from "./widget";

const HOME_SCREEN_QUERY = gql<"HomeScreenQuery">`
  query HomeScreenQuery {
    currentUser {
      id
      firstName
    }
  }
`;

/** How people greet at this hour, from 0 to 23, with the name on a line of its own. */
export function greeting(hour: number, firstName?: string | null): string {
  // The later limit is tested first: 18 is evening, 12 to 17 afternoon, and all before that
  // morning, midnight included.
  const partOfDay = hour >= 18 ? "evening" : hour >= 12 ? "afternoon" : "morning";
  return `Good ${partOfDay}${firstName ? `,\n${firstName}` : ""}`;
}

const currentHour = () => new Date().getHours();

export const GreetingBanner: HomeWidget = ({ ref }) => {
  const { data, refetch } = useQuery(HOME_SCREEN_QUERY);
  const { refetch: refetchRestrictions } = useRestrictionBannersQuery(); // they stand above the greeting
  // Passed as a function, so the clock is read for the first render and not at every one.
  const [hour, setHour] = useState(currentHour);
  const refresh = useCallback(() => {
    setHour(currentHour());
    // Settles when both queries have, and rejects if either fails.
    return Promise.all([refetch(), refetchRestrictions()]);
  }, [refetch, refetchRestrictions]);
  useRefresh(ref, refresh);
  // Coming back corrects the greeting; this line loads nothing.
  useScreenReturn(() => setHour(currentHour()));
  return (
    <MainPageProfileHeader
      title={greeting(hour, data?.currentUser?.firstName)}
      numberOfLines={3}
      RightComponent={<AppLauncherButton />}
      rightComponentIsForRealAllTheWayToTheRight
      isHomeScreen
    />
  );
};
