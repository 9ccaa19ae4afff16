/*
 * Shows the people screens in Storybook, with DemoCoreApp around them as the signed-in app. The
 * stories differ in who is signed in and in whether a user id is handed to the screen.
 */
import { DemoCoreApp } from "~/app/core/testing/DemoCoreApp";
import { AddPersonScreen } from "../add/AddPersonScreen";
import { ProfileEditScreen } from "../edit/ProfileEditScreen";
import { PeopleScreen } from "../list/PeopleScreen";
import { ProfileDetailsScreen } from "../profile/ProfileDetailsScreen";
import * as routes from "../routes";
import { CompleteUserSetupScreen } from "../setup/CompleteUserSetupScreen";

export default { title: "Zathen/People" };

/**
 * The encoded id of the colleague whom the profile and edit stories show.
 */
const mina = btoa("User:3");
const admin = { email: "admin@corvena.test", routes };

export const Everybody = () => (
  <DemoCoreApp {...admin}>
    <PeopleScreen />
  </DemoCoreApp>
);

export const Colleague = () => (
  <DemoCoreApp {...admin}>
    <ProfileDetailsScreen userId={mina} />
  </DemoCoreApp>
);

/**
 * Without a userId the screen shows the signed-in user, here DemoCoreApp's default one, as no
 * email is passed either.
 */
export const OwnProfile = () => (
  <DemoCoreApp routes={routes}>
    <ProfileDetailsScreen />
  </DemoCoreApp>
);

export const NewPerson = () => (
  <DemoCoreApp {...admin}>
    <AddPersonScreen />
  </DemoCoreApp>
);

export const EditedByAnAdministrator = () => (
  <DemoCoreApp {...admin}>
    <ProfileEditScreen userId={mina} />
  </DemoCoreApp>
);

/** Before a new employee can go on. */
export const MissingDateOfBirth = () => (
  <DemoCoreApp email="new@corvena.test" routes={routes}>
    <CompleteUserSetupScreen />
  </DemoCoreApp>
);
