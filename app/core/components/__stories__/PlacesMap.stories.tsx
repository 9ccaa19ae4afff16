/*
 * Shows the map with a marker, with a circle around a rough place, and with a route.
 */
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Page } from "~/lumbrel/stories/Page";
import { PlacesMap } from "../PlacesMap";

export default { title: "Pellion/PlacesMap" };

const shop = { latitude: 43.6569, longitude: -70.2561 };
/**
 * In the order of travel. `Route` marks the entries 0 and 3 as its ends, so its indices have to
 * follow if this list changes length.
 */
const stops = [
  shop,
  { latitude: 43.6615, longitude: -70.2501 },
  { latitude: 43.6641, longitude: -70.2605 },
  { latitude: 43.6702, longitude: -70.2711 },
];

export const Marker = () => (
  <Page>
    <PlacesMap accessibilityLabel="The shop" places={[shop]} span={0.025} markers={[shop]} style={{ height: 290 }} />
  </Page>
);

export function ApproximatePlace() {
  const { colors } = useTheme();
  // The fill's last two digits are its opacity: hex 50 is 80 of 255, about 31 percent, so the map
  // shows through.
  const circle = { centre: shop, metres: 750, fill: "#B0C5FF50", outline: colors.action };
  return (
    <Page>
      <PlacesMap accessibilityLabel="Near here" places={[shop]} span={0.025} circle={circle} style={{ height: 290 }} />
    </Page>
  );
}

/**
 * Passes every stop and a padding, where the other stories pass one place and a `span`.
 */
export function Route() {
  const { colors } = useTheme();
  return (
    <Page>
      <PlacesMap
        accessibilityLabel="The way to the customer"
        places={stops}
        padding={40}
        markers={[stops[0]!, stops[3]!]}
        route={{ places: stops, color: colors.action }}
        style={{ height: 290 }}
      />
    </Page>
  );
}
