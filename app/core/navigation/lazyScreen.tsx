import { type ComponentType, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { isOutdated, mayRestartHelp } from "~/platform/codeUpdates";
import { whenIdle } from "~/platform/idle";
import { orGiveUp } from "~/platform/request";
import type { StackOptions } from "~/platform/stackNavigator";
import { useRetryOnReturn } from "~/platform/useRetryOnReturn";
import { useFeatureAPM } from "../APMProvider";
import { restartWithCare } from "./leaveText";
import { ScreenUnavailable } from "./ScreenUnavailable";

/** A screen's code: a component that is there once it was loaded. */
class ScreenCode<Props> {
  Screen: ComponentType<Props> | undefined;
  /** Whoever asks for the file again only waits along: the browser gives it up in minutes, or when the page is loaded anew. */
  isStuck = false;
  private loading: Promise<void> | undefined;

  constructor(private readonly fetchCode: () => Promise<ComponentType<Props>>) {}

  load(): Promise<void> {
    const giveUp = () => {
      this.isStuck = true;
    };
    this.loading ??= orGiveUp(this.arrival(), giveUp).catch((error) => {
      this.loading = undefined; // the next attempt may find a connection
      throw error;
    });
    return this.loading;
  }

  private async arrival() {
    try {
      this.Screen = await this.fetchCode();
    } finally {
      this.isStuck = false;
    }
  }
}

interface Settings {
  feature?: string;
  /** Its route's. */
  name?: string;
  options?: StackOptions | ((parameters: never) => StackOptions);
  /** Most people open it next: its code comes before the others'. */
  isNext?: boolean;
  /** Hardly anybody opens it: its code isn't loaded ahead. */
  isRare?: boolean;
}

const allCode: (Settings & { code: Pick<ScreenCode<never>, "load"> })[] = [];

/** A screen whose code is loaded when it is first opened, or earlier while the phone has nothing to do. */
export function lazyScreen<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  settings: Settings = {},
): ComponentType<Props> {
  const code = new ScreenCode(load);
  if (!settings.isRare) allCode.push({ ...settings, code });
  return (props) => <LazyScreen code={code} props={props} mayLeave={isFreeToLeave(settings, props)} />;
}

/** A part of a screen has no way back of its own, and out of the lock nothing leads but what unlocks it. */
function isFreeToLeave({ name, options }: Settings, parameters: object): boolean {
  const known = typeof options === "function" ? options(parameters as never) : options;
  return name !== undefined && known?.gestureEnabled !== false;
}

/** Loads the code of all screens, or of those that are wanted, one after another. A failure waits until one is opened. */
export async function preloadScreens(isWanted: (screen: Settings) => boolean = () => true) {
  await whenIdle(); // the screen that is being drawn comes first
  const wanted = allCode.filter(isWanted);
  for (const { code } of [...wanted.filter(({ isNext }) => isNext), ...wanted]) {
    await code.load().catch(() => undefined);
  }
}

/** The code of screens that somebody has opened and doesn't see yet. */
const awaited = new Set<Promise<void>>();

/** Resolves when no open screen waits for its code, be it there or not to be had. */
export const openScreensLoaded = () => Promise.allSettled(awaited);

type LazyScreenProps<Props> = { code: ScreenCode<Props>; props: Props; mayLeave: boolean };

function LazyScreen<Props extends object>({ code, props, mayLeave }: LazyScreenProps<Props>) {
  const [state, setState] = useState<"loading" | "loaded" | "failed">(code.Screen ? "loaded" : "loading");
  const { log } = useFeatureAPM().APM;

  useEffect(() => {
    if (state !== "loading") return; // code that came since the drawing is still to be drawn
    let isShown = true;
    const loading = code.load();
    awaited.add(loading);
    loading.then(
      () => isShown && setState("loaded"),
      (error) => {
        console.error(error); // the service below isn't there while somebody develops
        void log.error("A screen could not be loaded", { error });
        if (isShown) setState("failed");
      },
    );
    return () => {
      isShown = false;
      awaited.delete(loading);
    };
  }, [code, state]);

  const mustRestart = () => isOutdated() || code.isStuck;
  useRetryOnReturn(state === "failed" && (() => mustRestart() || setState("loading")));

  if (code.Screen) return <code.Screen {...props} />;
  const retry = () => {
    if (mustRestart()) return restartWithCare();
    setState("loading");
    code.load().catch(async () => {
      if (await mayRestartHelp()) restartWithCare();
    });
  };
  return state === "failed" ? (
    <ScreenUnavailable onRetry={retry} mayLeave={mayLeave} />
  ) : (
    <EmptyScreen mayLeave={mayLeave} />
  );
}

/** The code mostly arrives within a moment, in which a spinner would only flicker. */
const flickerMs = 1_000;

function EmptyScreen({ mayLeave }: { mayLeave: boolean }) {
  const { colors } = useTheme();
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsSlow(true), flickerMs);
    return () => clearTimeout(timer);
  }, []);
  if (isSlow) return <ScreenUnavailable mayLeave={mayLeave} />;
  return <View style={[styles.fill, { backgroundColor: colors.background }]} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
