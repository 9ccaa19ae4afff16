import "react-native";

// Properties that exist in the browser alone and that the app uses there.
declare module "react-native" {
  /** An element of the browser's own that takes this toolkit's styles. */
  export function unstable_createElement(type: string, props: object): React.ReactElement;

  interface ElementProps {
    /** Becomes data attributes: `someName` is `data-some-name`. */
    dataSet?: { [name: string]: string | undefined };
    inert?: boolean;
    "aria-pressed"?: boolean;
    onMouseDown?(event: { preventDefault(): void }): void;
    onClick?(): void;
  }
  interface ViewProps extends ElementProps {
    onKeyDown?(event: React.KeyboardEvent): void;
  }
  interface TouchableWithoutFeedbackProps extends ElementProps {}

  interface ViewStyle {
    backgroundImage?: string;
    animationKeyframes?: object | object[];
    animationDuration?: string;
    animationIterationCount?: number | "infinite";
    animationTimingFunction?: string;
    animationDirection?: string;
    animationDelay?: string;
    transitionProperty?: string;
    transitionDuration?: string;
    transitionDelay?: string;
    transitionTimingFunction?: string;
    scrollSnapType?: "x mandatory";
    scrollSnapAlign?: "start" | "center";
    scrollSnapStop?: "always";
    overflowX?: "auto";
    scrollbarWidth?: "none";
    clipPath?: string;
    visibility?: "visible" | "hidden";
    /** "hidden" keeps the content as it is, but spares the browser all work for it. */
    contentVisibility?: "visible" | "hidden";
    touchAction?: "none" | "pan-x" | "pan-y" | "manipulation";
    overscrollBehavior?: "none" | "contain";
    overscrollBehaviorX?: "none" | "contain";
    userSelect?: "none" | "text" | "auto" | "all" | "contain";
  }

  interface TextInputProps {
    "aria-invalid"?: boolean;
  }
}
