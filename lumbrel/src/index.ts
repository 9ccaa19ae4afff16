/**
 * The design systems' public names in one place, for the features. Each name has one meaning here, also where both
 * systems have a thing of that name.
 */
export { useHardwareBackPress } from "./interaction/useHardwareBackPress";
export { useKeyboard } from "./interaction/useKeyboard";
export { centsToDollar, formatUsCurrency } from "./money/cents";
export { FittingText } from "./money/FittingText";
export { ArithmeticOpType, FormattedCurrency } from "./money/FormattedCurrency";
export { formatCurrency, useFormatting } from "./money/formatting";
export { PageAmount } from "./money/PageAmount";
export { OrvaneIconNames, OrvaneIcons } from "./orvane/foundation/icon";
// Orvane's components
export { ActionMenuItemType } from "./orvane/patterns/action-menu/ActionMenuItem";
export { AvatarSelectableListItem } from "./orvane/patterns/avatar-selectable-list-item/AvatarSelectableListItem";
export {
  BannerVariant as CompactBannerVariant,
  BannerVariant as ContextualBannerVariant,
} from "./orvane/patterns/banners/BannerIcon";
export { CompactBanner, CompactBannerGroup, CompactBannerTestIDs } from "./orvane/patterns/banners/CompactBanner";
export { ContextualBanner, ContextualBannerTestIDs } from "./orvane/patterns/banners/ContextualBanner";
export { CommonButton } from "./orvane/patterns/common-button/CommonButton";
export { ConfirmationDialog } from "./orvane/patterns/confirmation-dialog/ConfirmationDialog";
export { CriticalAlert, CriticalDecision } from "./orvane/patterns/critical-message/CriticalMessage";
export { CriticalMessageBase } from "./orvane/patterns/critical-message/CriticalMessageBase";
export { Divider, DividerVariant } from "./orvane/patterns/divider/Divider";
export {
  FooterActionBar,
  MoreActionButtonOrientation,
  MoreActionItemVariant,
  PrimaryActionButtonVariant,
  SecondaryActionButtonVariant,
  TestIDs,
} from "./orvane/patterns/footer-action-bar/FooterActionBar";
export { IconButton, IconButtonVariant } from "./orvane/patterns/icon-button/IconButton";
export { DateInputField } from "./orvane/patterns/input-fields/date-input-field/DateInputField";
export { InputField } from "./orvane/patterns/input-fields/InputField";
export { SearchBar } from "./orvane/patterns/input-fields/search-bar/SearchBar";
export { SwitchField } from "./orvane/patterns/input-fields/switch-input-field/SwitchField";
export { ListSectionHeader } from "./orvane/patterns/list-section-header/ListSectionHeader";
export { PageSectionHeader } from "./orvane/patterns/page-section-header/PageSectionHeader";
export { QuickActionButton } from "./orvane/patterns/quick-action-button/QuickActionButton";
export { SelectableListModalSheet } from "./orvane/patterns/selectable-list-modal-sheet/SelectableListModalSheet";
export { StyledText } from "./orvane/patterns/styled-text/StyledText";
export { NavBarActionType } from "./orvane/patterns/top-navigation/NavBarActionItem";
export { NavBarVariant, TopNavigation } from "./orvane/patterns/top-navigation/TopNavigation";
export { TopNavigationNavIcon } from "./orvane/patterns/top-navigation/TopNavigationNavIcon";
export { OrvaneImageNames, OrvaneImages } from "./orvane/resources/images/OrvaneImages";
export {
  testDarkTheme,
  testLightTheme,
  testTesmerDarkTheme,
  testTesmerLightTheme,
} from "./theme/defaultThemes/defaultThemes";
export { Provider, ThemeProvider, themeDark, themeLight, useTheme, useThemeImages } from "./theme/theme";
export { Avatar } from "./vessra/Avatar/Avatar";
export { AvatarSize, getAvatarSize } from "./vessra/Avatar/AvatarSize";
export { Button } from "./vessra/buttons/Button";
export { FancyButton } from "./vessra/buttons/FancyButton";
export { ButtonType as FooterButtonType, FooterButton } from "./vessra/buttons/FooterButton";
export { FooterButtonPair } from "./vessra/buttons/FooterButtonPair";
export { NavigationButton } from "./vessra/buttons/NavigationButton";
export { SentenceButton } from "./vessra/buttons/SentenceButton";
export { TextButton } from "./vessra/buttons/TextButton";
export { ChartAndLegend } from "./vessra/charts/ChartAndLegend";
export { Meter } from "./vessra/charts/Meter";
export { SubMeter } from "./vessra/charts/SubMeter";
export { CheckBox } from "./vessra/checkbox/CheckBox";
export { CheckBoxRound } from "./vessra/checkbox/CheckBoxRound";
export { CurrencyInputField } from "./vessra/fields/CurrencyInputField/CurrencyInputField";
export { Field } from "./vessra/fields/Field";
export { FieldSection } from "./vessra/fields/FieldSection";
export { FieldSeparator } from "./vessra/fields/FieldSeparator";
export { LongTextInputField } from "./vessra/fields/LongTextInputField";
export { NoteField } from "./vessra/fields/NoteField";
export { QuestionInputField } from "./vessra/fields/QuestionInputField";
export { SelectionField } from "./vessra/fields/SelectionField";
export { TextInputField } from "./vessra/fields/TextInputField";
export { ToggleAmountField } from "./vessra/fields/ToggleAmountField";
export { ToggleInputField } from "./vessra/fields/ToggleInputField";
export { MainPageHeader } from "./vessra/headers/MainPageHeader";
export { SubPageHeader } from "./vessra/headers/SubPageHeader";
export { HistoryBlock } from "./vessra/history-block/HistoryBlock";
export { CharInput } from "./vessra/inputs/CharInput";
export { CurrencyTextInput } from "./vessra/inputs/CurrencyTextInput";
export { CalendarDatePicker } from "./vessra/inputs/calendar/CalendarDatePicker";
export { LongTextInput } from "./vessra/inputs/LongTextInput";
export { PercentageTextInput } from "./vessra/inputs/PercentageTextInput";
export { PickerInputField } from "./vessra/inputs/PickerInputField";
export { Pin } from "./vessra/inputs/Pin";
export { SegmentedControl } from "./vessra/inputs/SegmentedControl";
export { Switch } from "./vessra/inputs/Switch";
export { TextInputMask } from "./vessra/inputs/TextInputMask";
export { LoadingIndicator } from "./vessra/LoadingIndicator/LoadingIndicator";
export { FancyCheckListItem } from "./vessra/lists/FancyListItem/FancyCheckListItem";
export { FancyListItem } from "./vessra/lists/FancyListItem/FancyListItem";
export { InfiniteFlatList } from "./vessra/lists/InfiniteFlatList";
export { InfiniteFlatListSelector } from "./vessra/lists/InfiniteFlatListSelector";
export { InfiniteSectionList } from "./vessra/lists/InfiniteSectionList";
export { InfiniteSectionListSelector } from "./vessra/lists/InfiniteSectionListSelector";
export { ItemSeparator } from "./vessra/lists/ItemSeparator";
export { ListItem } from "./vessra/lists/ListItem/ListItem";
export { ListItemAvatar } from "./vessra/lists/ListItem/ListItemAvatar";
export { ListItemBadge } from "./vessra/lists/ListItem/ListItemBadge";
export { ListItemSubtitle } from "./vessra/lists/ListItem/ListItemSubtitle";
export { ListItemTitle } from "./vessra/lists/ListItem/ListItemTitle";
export { ListItemValueOrNavArrow } from "./vessra/lists/ListItem/ListItemValueOrNavArrow";
export { AvatarAlignment, ListItemSize, NavArrowMode, ValueAlignment } from "./vessra/lists/ListItem/settings";
export { ListItemBlock } from "./vessra/lists/ListItemBlock";
export { ListSelector } from "./vessra/lists/ListSelector";
export { SectionHeader } from "./vessra/lists/SectionHeader";
export { SimpleSelectorCell } from "./vessra/lists/SimpleSelectorCell";
export { Chip } from "./vessra/misc/Chip";
export { Confetti } from "./vessra/misc/Confetti";
export { DashedLine } from "./vessra/misc/DashedLine";
export { JaggedSeparator } from "./vessra/misc/JaggedSeparator";
export { NavArrow } from "./vessra/misc/NavArrow";
export { BadgeSize, NotificationBadge } from "./vessra/misc/NotificationBadge";
export { Stepper } from "./vessra/misc/Stepper";
export { Tag } from "./vessra/misc/Tag";
export { TrackerStepper } from "./vessra/misc/TrackerStepper";
export { ActionList, type SheetAction } from "./vessra/modals/ActionList";
export { BottomSheet } from "./vessra/modals/BottomSheet";
export { BottomSheetSelectList } from "./vessra/modals/BottomSheetSelectList";
export { ButtonBottomSheet } from "./vessra/modals/ButtonBottomSheet";
export { InterruptDialog } from "./vessra/modals/InterruptDialog";
export { Toast, ToastType } from "./vessra/modals/Toast";
export type { OverlayHandle } from "./vessra/modals/useRouteOverlay";
export { ProgressBar } from "./vessra/progress-bar/ProgressBar";
export { TesmerCardPattern } from "./vessra/resources/card-patterns/TesmerCardPattern";
export { ExpandCollapseArrowIcon } from "./vessra/resources/icons/ExpandCollapseArrowIcon";
export { ExpandCollapseIcon } from "./vessra/resources/icons/ExpandCollapseIcon";
export { JaggedSeparatorIcon } from "./vessra/resources/icons/JaggedSeparatorIcon";
export { NotchIcon } from "./vessra/resources/icons/NotchIcon";
export { RavadurLogoWordmark } from "./vessra/resources/icons/RavadurLogoWordmark";
export { TesmerLogoWordmark } from "./vessra/resources/icons/TesmerLogoWordmark";
export { ZuruzudarurLogoWordmark } from "./vessra/resources/icons/ZuruzudarurLogoWordmark";
export { NextPart, partsLine } from "./vessra/text/NextPart";
export { nameAndValue } from "./vessra/text/nameAndValue";
export { Text } from "./vessra/text/Text";
export {
  createVessraThemedStyles,
  defaultImagesThemeDark,
  defaultImagesThemeLight,
  defaultSpacingTheme,
  defaultTypographyTheme,
  useVessraTheme,
  useVessraThemeImages,
  VessraThemeProvider,
  vessraThemeDark,
  vessraThemeLight,
} from "./vessra/theme/vessraTheme";
export { ViewPagerWithControls } from "./vessra/view-pager/ViewPagerWithControls";
export { ZeroState } from "./vessra/zeroStates/ZeroState";
