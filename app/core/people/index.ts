/** People in lists and pickers, and what they tell of themselves. */

export { COMPANY_AVATAR_FRAGMENT, USER_AVATAR_FRAGMENT, type UserAvatarModel } from "./avatars";
export { HELP_MORE_MENU_ITEM_FRAGMENT } from "./guideState";
export { MultiSelectSection } from "./MultiSelectSection";
export { NamedAvatar } from "./NamedAvatar";
export { PeopleSelectionMode, PeopleSelector } from "./PeopleSelector";
export { PERSON_FRAGMENT, PersonFragmentToModel, type PersonModel } from "./person";
export { SelectPeopleField } from "./SelectPeopleField";
export { useDateOfBirthForm } from "./useDateOfBirthForm";
export { USER_INFORMATION_FRAGMENT } from "./userInformation";
export { UPDATE_USER, useUpdateUser } from "./useUpdateUser";
