import "react-native";

// Style properties that exist in the browser alone and that the app uses there.
declare module "react-native" {
  interface ViewStyle {
    backgroundImage?: string;
    animationKeyframes?: object | object[];
    animationDuration?: string;
    animationIterationCount?: number | "infinite";
    animationTimingFunction?: string;
    animationDirection?: string;
    animationDelay?: string;
    touchAction?: "none" | "pan-x" | "pan-y" | "manipulation";
    overscrollBehavior?: "none" | "contain";
    userSelect?: "none" | "text" | "auto" | "all" | "contain";
  }
}
