import { Component, type ErrorInfo, type ReactNode } from "react";
import { hideSplash } from "~/platform/splash";
import { APM, ApmErrorSource } from "./core/APM";
import { ErrorBoundaryErrorView } from "./ErrorBoundaryErrorView";

/** Replaces the whole app when drawing it fails, since nothing below can be trusted any more. */
export class ErrorBoundary extends Component<{ children: ReactNode }, { hasError: boolean }> {
  override state = { hasError: false };

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    hideSplash(); // it may have failed before the first screen was there
    const message = error instanceof Error ? error.message : String(error);
    APM.recordErrorEvent(
      `React Error Boundary Crash: ${message}`,
      componentStack || "Error Boundary Crash Stacktrace",
      ApmErrorSource.SOURCE,
    );
  }

  override render() {
    return this.state.hasError ? <ErrorBoundaryErrorView /> : this.props.children;
  }
}
