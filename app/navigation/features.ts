import { giveRole } from "../core/navigation/screenRoles";
import type { FeatureRoutes } from "../core/navigation/screens";
import { rootRoutes } from "./routes";

// The features and the shell's own screens are found by their place. They come with the tabs: nobody waits for them at
// the login.

const features = Object.values(
  import.meta.glob<FeatureRoutes>(["../*/routes.ts", "!./routes.ts", "../../zathen/*/routes.ts"], { eager: true }),
);
const boundaries = import.meta.glob<{ [name: string]: () => void }>(["../boundaries/*.{ts,tsx}", "!**/*.test.*"], {
  eager: true,
});

const routesOf = (kind: keyof FeatureRoutes) => features.flatMap((feature) => feature[kind] ?? []);

/** What somebody can open within every tab. */
export const featureTabScreens = routesOf("tabScreens");

const { screens, modals, overlays } = rootRoutes.get();
rootRoutes.set({
  screens: [...screens, ...routesOf("screens")],
  modals: [...modals, ...routesOf("modals")],
  overlays: [...overlays, ...routesOf("overlays")],
});

giveRole("page", featureTabScreens);
giveRole("sheet", rootRoutes.get().overlays);

for (const boundary of Object.values(boundaries)) for (const configure of Object.values(boundary)) configure();
