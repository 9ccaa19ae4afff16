import { ErrorBoundaryErrorView } from "../ErrorBoundaryErrorView";

export default { title: "Core/Technical difficulties" };

export const Default = ErrorBoundaryErrorView;
