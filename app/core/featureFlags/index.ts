/** What is switched on for somebody. */

export { useFeatureFlags } from "./useFeatureFlags";
