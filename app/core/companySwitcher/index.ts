/** The company that somebody acts for. */

export { CompanySwitcher } from "./CompanySwitcher";
