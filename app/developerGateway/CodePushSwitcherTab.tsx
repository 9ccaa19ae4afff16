/*
 * Lists the deployments a developer may switch to, stores the key of the chosen one and restarts
 * the app. Choosing only marks a branch; the button applies it. The stored key and the list load
 * separately, and the title names a branch once both are there and match.
 */
import { useEffect, useState } from "react";
import { Tag } from "~/lumbrel/src/vessra/misc/Tag";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";
import { keyValueStore } from "~/platform/keyValueStore";
import { CodePushManager, Strings } from "../configuration/registries";
import { type Deployment, fetchDeployments } from "./deployments";
import { Choice, GatewayPage } from "./GatewayPage";

/** Chooses the branch from which the app takes its code. */
export function CodePushSwitcherTab() {
  const [deployments, setDeployments] = useState<Deployment[]>([]);
  // Undefined until a key has been read or chosen, and the button stays disabled as long.
  const [selectedKey, setSelectedKey] = useState<string>();

  useEffect(() => {
    CodePushManager.getStoredBetaCodePushDeploymentKey().then(setSelectedKey, () => {});
    fetchDeployments().then(setDeployments, () => {}); // whoever has no access sees none
  }, []);

  async function switchAndRestart() {
    // Stored before the restart, which isn't reached if the write fails.
    await keyValueStore.setItem(Strings.BETA_CODEPUSH_DEPLOYMENT_STORAGE_KEY, selectedKey ?? "");
    await CodePushManager.restart();
  }

  const selected = deployments.find(({ key }) => key === selectedKey);
  // A branch can be chosen only if its latest release names exactly the app's version, compared as
  // text. For version "2.4.0", a release for "2.4.0" can be chosen, but not one for "^2.4.0", nor
  // a branch without a release.
  return (
    <GatewayPage
      title={`CodePush Branch: ${selected?.name ?? "None"}`}
      label="Switch Bundle & Restart"
      disabled={selectedKey === undefined}
      onApply={switchAndRestart}
    >
      {deployments.map(({ name = "", key, latest_release }, index) => (
        <Choice
          key={name || index}
          title={name}
          tag={<Tag.Neutral text={latest_release?.target_binary_range ?? "Not published yet"} />}
          disabled={latest_release?.target_binary_range !== Strings.CLIENT_VERSION}
          onPress={() => setSelectedKey(key)}
        />
      ))}
      {deployments.length === 0 && <ZeroState.Document />}
    </GatewayPage>
  );
}
