/*
 * Shows `FancyListItem` as selectable, selected, disabled, with an amount, and without a subtitle
 * or image. Most stories spread one shared item and change a prop or two.
 */
import { logPress } from "~/lumbrel/stories/logPress";
import { picture } from "../../resources/images/pictures";
import { FancyListItem } from "../FancyListItem/FancyListItem";

export default { title: "Vessra/FancyListItem" };

const imageSrc = picture("spot_error");
const title = "Payment method";
const item = {
  imageSrc,
  title,
  subtitle: "You were charged on this card, but used another payment type for the transaction.",
  onPress: logPress,
};

export const Selectable = () => <FancyListItem {...item} />;
export const Selected = () => <FancyListItem {...item} isSelected />;
export const Disabled = () => <FancyListItem {...item} isSelected disabled />;
export const WithCurrency = () => (
  <FancyListItem
    imageSrc={picture("hoverboard")}
    title="Corvena travel"
    subtitle="Get reimbursed for flights, hotels, transportation, etc."
    amount={70550}
    onPress={logPress}
  />
);
/**
 * Spells out its props instead of spreading `item`, which would bring the subtitle along.
 */
export const NoSubtitleZeroNotSelected = () => (
  <FancyListItem imageSrc={imageSrc} title={title} zero onPress={logPress} />
);
export const NoSubtitleZeroSelected = () => (
  <FancyListItem imageSrc={imageSrc} title={title} zero isSelected onPress={logPress} />
);
/**
 * The explicit undefined after the spread removes the image that `item` carries.
 */
export const NoImage = () => <FancyListItem {...item} imageSrc={undefined} />;
