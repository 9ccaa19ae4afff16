import "~/platform/address"; // first, so that nothing else sees a secret in the page's address
import "~/platform/secureStore"; // then, since it takes its time to open, and decides what is seen first
import type { ComponentType } from "react";
import { AppRegistry } from "react-native";
import inter from "~/lumbrel/assets/fonts/inter.woff2";
import { followKeyboard } from "~/platform/appHeight";
import { keepAppOnThePhone } from "~/platform/installation";
import { isFramed, preloadFont, rootElement, showOnly } from "~/platform/page";
import { receiveSharedFiles } from "~/platform/sharedArrival";
import { hideSplash } from "~/platform/splash";
import { App } from "./App";
import { DevelopmentDebugger } from "./configuration/developmentDebugger";
import { saveSkipShareSheetFlag } from "./core/sharedIn/skipShareSheet";

function run(Root: ComponentType) {
  AppRegistry.registerComponent("Corvena", () => Root);
  AppRegistry.runApplication("Corvena", { rootTag: rootElement() });
}

async function runGallery() {
  const { StorybookUIRoot } = await import("~/gallery/StorybookUIRoot");
  run(StorybookUIRoot);
  DevelopmentDebugger.configure();
  hideSplash();
}

function start() {
  preloadFont(inter); // it arrives while the first screen is drawn
  if (DevelopmentDebugger.getStoryBookEnabled()) void runGallery();
  else run(App);
  followKeyboard();
  keepAppOnThePhone();
  void receiveSharedFiles().then((hasCome) => (hasCome ? saveSkipShareSheetFlag("false") : undefined));
}

if (isFramed()) showOnly("Corvena doesn't open inside other pages.");
else start();
