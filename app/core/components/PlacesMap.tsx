/*
 * Wraps the platform's `MapView` and adds what depends on the app and its theme, so that callers
 * only say what to show.
 */
import { Urls } from "~/app/configuration/registries";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { MapView, type MapViewProps } from "~/platform/map/MapView";

/**
 * Takes out the props that are set below; they also follow the spread there, so they would win in
 * any case.
 */
type PlacesMapProps = Omit<MapViewProps, "tilesAddress" | "isDark" | "loadingIndicator" | "markerColor">;

/** The map of the app's places, in its theme. Nobody can move it. */
export function PlacesMap(props: PlacesMapProps) {
  const { colors, mode } = useTheme();
  return (
    <MapView
      {...props}
      tilesAddress={Urls.MAP_TILES_ADDRESS()}
      isDark={mode === "dark"}
      markerColor={colors.danger}
      loadingIndicator={<LoadingIndicator size="small" />}
    />
  );
}
