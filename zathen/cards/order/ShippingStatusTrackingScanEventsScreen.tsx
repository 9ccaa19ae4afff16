/*
 * Lists the carrier's scans of a parcel with description, place and local time, newest first. It
 * loads nothing: the events come ready from the screen that opens it, and sorting them is the one
 * thing done before drawing.
 */
import dayjs from "dayjs";
import { orderBy } from "es-toolkit";
import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import type { CardOrder } from "~/app/core/cards";
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { Divider, StyledText } from "~/lumbrel/src";

/**
 * The list itself can't be null, so the caller has to replace a missing one with an empty array.
 * Fields within an event may still be missing.
 */
type TransitProps = { trackingScanEvents: NonNullable<CardOrder["trackingScanEvents"]> };

/** Where the carrier has seen a card on its way, the last place first. */
export function ShippingStatusTrackingScanEventsScreen({ trackingScanEvents }: TransitProps) {
  const { goBack } = useCoreNavigation();
  // A missing or unreadable date parses to NaN, which would upset the comparison, so it counts as
  // 0. In descending order such events come last, after all those dated later than 1970.
  const events = orderBy([...trackingScanEvents], [({ date }) => Date.parse(date ?? "") || 0], ["desc"]);
  return (
    <FormScreen header={<SubPageHeader title="Transit details" navigationDismiss={goBack} />}>
      {events.map(({ date, eventDescription, scanLocation }, index) => {
        // Both parts are needed for a place: "Portland" with "OR" gives "Portland, OR", while a
        // city alone reads "No location available".
        const { city, stateOrProvinceCode: state } = scanLocation ?? {};
        return (
          <Fragment key={`${date} ${eventDescription}`}>
            {index > 0 && <Divider />}
            <View style={styles.event}>
              <StyledText.BodyMediumEmphasis>{eventDescription}</StyledText.BodyMediumEmphasis>
              <StyledText.BodyMedium>
                {city && state ? `${city}, ${state}` : "No location available"}
              </StyledText.BodyMedium>
              {date && <StyledText.BodySmall>{dayjs(date).format("M/D/YYYY, hh:mm A")}</StyledText.BodySmall>}
            </View>
          </Fragment>
        );
      })}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ event: { gap: 4, paddingHorizontal: 24, paddingVertical: 16 } });
