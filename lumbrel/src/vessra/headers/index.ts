export { MainPageHeader } from "./MainPageHeader";
export { SubPageHeader } from "./SubPageHeader";
