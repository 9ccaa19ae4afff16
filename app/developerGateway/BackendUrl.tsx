/*
 * Lets a developer type or pick the name of a space, then stores it, logs out and restarts the
 * app. The choices only fill in the field, so nothing takes effect before the button is pressed.
 * The title shows the address that the present name leads to.
 */
import { useEffect, useState } from "react";
import { Auth } from "~/authentication/Auth";
import { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";
import { keyValueStore } from "~/platform/keyValueStore";
import {
  developerSpaceAt,
  developerSpaceStorageKey,
  developerSpaceUrl,
  isDeveloperSpaceName,
} from "../configuration/developmentDebugger";
import { buildBackendUrl } from "../configuration/environment";
import { CodePushManager, Urls } from "../configuration/registries";
import { loggedInUser } from "../user/loggedInUser";
import { Choice, GatewayPage } from "./GatewayPage";

/**
 * Read from the address in use and not from the store, so Reset goes back to what the running app
 * talks to, even if another name has been stored.
 */
const spaceInUse = () => developerSpaceAt(Urls.BACKEND_URL());

/** Ends the session, which no other backend knows. */
function logOut(): Promise<void> {
  const machine = Auth.stateMachineService;
  return new Promise((resolve) => {
    // Listening starts before the event is sent, so that no transition is missed. The first state
    // other than logoutInProgress ends the wait, whichever it is.
    const stop = machine.onTransition(({ value }) => {
      if (value === "logoutInProgress") return;
      stop();
      resolve();
    });
    machine.send({ type: "LOG_OUT", userId: loggedInUser.get()?.id });
  });
}

/** Chooses the developer space whose backend the app talks to. Without a name, it is the build's own backend. */
export function BackendUrl() {
  const [name, setName] = useState(spaceInUse);
  // An empty name is allowed, since it stands for the build's own backend.
  const isValid = name === "" || isDeveloperSpaceName(name);

  useEffect(() => {
    // A stored name replaces the one in use as soon as it is read. If there is none, or the read
    // fails, the field stays as it is.
    keyValueStore.getItem(developerSpaceStorageKey).then(
      (stored) => stored && setName(stored),
      () => {},
    );
  }, []);

  // The order matters: if the name can't be stored, neither the logout nor the restart happens,
  // and the restart waits until the session has ended.
  async function saveAndRestart() {
    await keyValueStore.setItem(developerSpaceStorageKey, name);
    await logOut();
    await CodePushManager.restart();
  }

  return (
    <GatewayPage
      title={name ? developerSpaceUrl(name) : buildBackendUrl()}
      label="Save & Restart"
      disabled={!isValid}
      onApply={saveAndRestart}
    >
      <TextInputField.Standard
        label="Teamspace name"
        placeholder="teamspace name"
        required
        autoCapitalize="none"
        autoCorrect={false}
        multiline={false}
        value={name}
        onChangeText={setName}
        validationMessage={isValid ? undefined : "Use letters, digits and hyphens only"}
      />
      <Choice title="QA" onPress={() => setName("qa")} />
      <Choice title="Tesmer integrated" onPress={() => setName("tesmer")} />
      <Choice title="Reset" onPress={() => setName(spaceInUse())} />
    </GatewayPage>
  );
}
