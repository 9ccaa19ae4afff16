import { gql } from "../graphql/gql";

/** How far somebody has come with what there is to set up. */
export const HELP_MORE_MENU_ITEM_FRAGMENT = gql<"HelpMoreMenuItemFragment">`
  fragment HelpMoreMenuItemFragment on User {
    id
    onboardingGuideState {
      guideType
      completedSteps {
        step
      }
    }
  }
`;
