/*
 * Lists what the backend is asked about a custom field: a fragment for each kind of field, and
 * larger ones that combine them for purchases, reimbursements and cards. The combined ones also
 * ask for the kind, by which the model is picked later. A fragment that spreads another has to
 * interpolate its document too, or the query would name a fragment that it doesn't define.
 */
import { gql } from "../graphql/gql";

export const TAG_NOTE_FIELD_FRAGMENT = gql<"TagNoteFieldFragment">`
  fragment TagNoteFieldFragment on Tag {
    id
    note
    isRequired
    isCompleted
    tagType {
      id
      description
      name
    }
  }
`;

/**
 * One person is fetched along with the total, enough for a text such as a name and how many more
 * there are.
 */
export const TAG_PEOPLE_FIELD_FRAGMENT = gql<"TagPeopleFieldFragment">`
  fragment TagPeopleFieldFragment on Tag {
    id
    isRequired
    isCompleted
    selectedUsers(first: 1) {
      totalCount
      edges {
        node {
          id
          displayName
        }
      }
    }
    tagType {
      id
      description
      name
    }
  }
`;

/** What a field with a list to choose from holds now. */
const SELECTED_TAG_VALUES_FRAGMENT = gql<"SelectedTagValuesFragment">`
  fragment SelectedTagValuesFragment on Tag {
    id
    selectedTagValues(first: 100) {
      totalCount
      edges {
        node {
          id
          value
        }
      }
    }
  }
`;

/**
 * What is selected comes from a fragment of its own, so that a card can ask for it without the
 * suggestions. No description is requested here, so a model made from this fragment alone has an
 * empty one.
 */
export const TAG_CUSTOM_VALUES_FIELD_FRAGMENT = gql<"TagCustomValuesFieldFragment">`
  fragment TagCustomValuesFieldFragment on Tag {
    id
    isRequired
    isCompleted
    ...SelectedTagValuesFragment
    suggestedTagValues {
      id
      value
    }
    tagType {
      id
      name
    }
    updateMethod
  }
  ${SELECTED_TAG_VALUES_FRAGMENT}
`;

/** A custom field of any kind, for `TagFieldFragmentToModel`. */
export const TAG_FIELD_FRAGMENT = gql<"TagFieldFragment">`
  fragment TagFieldFragment on Tag {
    id
    tagType {
      id
      kind
    }
    ...TagNoteFieldFragment
    ...TagPeopleFieldFragment
    ...TagCustomValuesFieldFragment
  }
  ${TAG_NOTE_FIELD_FRAGMENT}
  ${TAG_PEOPLE_FIELD_FRAGMENT}
  ${TAG_CUSTOM_VALUES_FIELD_FRAGMENT}
`;

export const REIMBURSEMENT_TAG_FIELD_FRAGMENT = gql<"ReimbursementTagFieldFragment">`
  fragment ReimbursementTagFieldFragment on Tag {
    id
    ...TagFieldFragment
  }
  ${TAG_FIELD_FRAGMENT}
`;

/** Nothing is suggested for a card. */
export const CARD_TAG_FIELD_FRAGMENT = gql<"CardTagFieldFragment">`
  fragment CardTagFieldFragment on Tag {
    id
    tagType {
      id
      kind
    }
    ...TagNoteFieldFragment
    ...TagPeopleFieldFragment
    ...SelectedTagValuesFragment
  }
  ${TAG_NOTE_FIELD_FRAGMENT}
  ${TAG_PEOPLE_FIELD_FRAGMENT}
  ${SELECTED_TAG_VALUES_FRAGMENT}
`;
