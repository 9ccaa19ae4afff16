/*
 * Shows the error view on its own, without a failure.
 */
import { ErrorBoundaryErrorView } from "../ErrorBoundaryErrorView";

export default { title: "Pellion/Technical difficulties" };

export const Default = ErrorBoundaryErrorView;
