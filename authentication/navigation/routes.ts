import { featureScreens } from "~/app/core/navigation/screens";

/** The sign-in screens that fill the phone. */
export const AuthScreens = featureScreens("login", {
  login: () => import("../screens/LoginScreen").then((file) => file.LoginScreen),
});
