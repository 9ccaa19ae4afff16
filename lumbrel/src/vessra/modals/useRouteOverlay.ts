import { useLayoutEffect, useRef } from "react";
import type { View, ViewStyle } from "react-native";
import { holdFocus, nameByHeading } from "~/platform/focus";
import { movingTime, sizeOf } from "~/platform/motion";
import { useOverlay } from "../../overlay/useOverlay";
import { useVessraTheme } from "../theme/vessraTheme";

/** What owners of Vessra's overlays hold. */
export interface OverlayHandle {
  /** Closes the overlay. Resolves when it is gone and `onDismiss` has run: to false if something else had closed it. */
  dismiss(): Promise<boolean>;
}

export interface RouteOverlayProps {
  /** Removes the route whose body the overlay is. */
  navigationDismiss(): void;
  /** Called right after that. */
  onDismiss?(): void;
  /** Comes and goes at once. */
  hideAnimation?: boolean;
}

type Options = RouteOverlayProps & {
  /** In milliseconds, as is `closingTime`. */
  openingTime: number;
  closingTime: number;
  waitsForShow?: boolean;
};

/** How much of the screen behind is taken away. */
const dimming = { light: 0.32, dark: 0.7 };

const milliseconds = (time: number) => `${movingTime(time)}ms`;

/** The life of an overlay that is the body of a route: however often it is closed, one route goes. */
export function useRouteOverlay({ openingTime, closingTime, waitsForShow = false, ...props }: Options) {
  const { colors, mode } = useVessraTheme();
  const layer = useRef<View>(null);
  const latest = useRef(props);
  latest.current = props;
  const { phase, show, hide } = useOverlay(props.hideAnimation ? 0 : closingTime);
  const isWaiting = useRef(waitsForShow);

  useLayoutEffect(() => {
    sizeOf(layer.current); // a browser moves only what it has laid out before
    if (!waitsForShow) void show();
  }, []);

  const isShown = phase !== "closed";
  useLayoutEffect(() => {
    if (!isShown) return;
    isWaiting.current = true;
    const element = layer.current as unknown as HTMLElement;
    const stopNaming = nameByHeading(element);
    const releaseFocus = holdFocus(element);
    return () => {
      stopNaming();
      releaseFocus();
    };
  }, [isShown]);

  function leave() {
    const { navigationDismiss, onDismiss } = latest.current;
    if (layer.current) navigationDismiss(); // the route may have gone by other means during the animation
    onDismiss?.();
  }

  /** Lets a part of the overlay move in and out again. It waits outside until `isReady`. */
  function moveIn(hidden: ViewStyle, shown: ViewStyle, isReady = true): ViewStyle {
    const isIn = phase === "open" && isReady;
    const place = isIn ? shown : hidden;
    if (props.hideAnimation) return place;
    const time = isIn ? openingTime : phase === "closing" ? closingTime : 0;
    return {
      ...place,
      transitionProperty: "opacity, transform",
      transitionDuration: milliseconds(time),
      transitionTimingFunction: "ease-in-out",
    };
  }

  return {
    phase,
    show,
    dismiss: () => hide(leave),
    moveIn,
    dim: (isReady?: boolean): ViewStyle => ({
      backgroundColor: colors.textBlack,
      ...moveIn({ opacity: 0 }, { opacity: dimming[mode] }, isReady),
    }),
    layerProps: {
      ref: layer,
      role: "dialog",
      "aria-modal": true,
      tabIndex: -1,
      // Not before it has opened, since a field in it may take the focus as soon as it is drawn.
      inert: phase !== "open" && isWaiting.current,
    } as const,
  };
}
