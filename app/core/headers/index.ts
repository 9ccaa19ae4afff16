/** The headers of the main pages and of what lies below them. */

export {
  getMainPageProfileHeaderBoundaryDependencies,
  MainPageProfileHeader,
  setMainPageProfileHeaderBoundaryDependencies,
  useMainPageProfileHeaderBoundary,
} from "./MainPageProfileHeader";
export { SubPageHeader } from "./SubPageHeader";
