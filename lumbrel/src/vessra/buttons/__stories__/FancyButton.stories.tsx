/*
 * Lays out the title form of FancyButton with texts of growing length, followed by one action
 * button. The cases are plain data that is spread into the component, and each press goes to
 * logPress.
 */
import { ScrollView } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { picture } from "../../resources/images/pictures";
import { FancyButton } from "../FancyButton";

export default { title: "Vessra/Fancy Button" };

/**
 * The entries differ in what competes for room: subtitles from one line to more than four, an
 * amount, a disabled state, and titles allowed two lines through numberOfLines. Some texts
 * describe the limits that they are meant to exercise, so their length matters.
 */
const titles = [
  { imageSrc: picture("shopper_01"), title: "This is the title", subtitle: "one line subtitle" },
  { imageSrc: picture("document_02"), title: "This button has a $ amount", subtitle: "one line subtitle", amount: 100 },
  {
    imageSrc: picture("money_wallet_1"),
    title: "This button is disabled",
    subtitle: "two line subtitle. the content is longer",
    disabled: true,
  },
  {
    imageSrc: picture("virtual_card_1"),
    title: "This is the title",
    subtitle: "three line subtitle. the content is is a bit longer than two lines",
  },
  {
    imageSrc: picture("spot_error"),
    title: "1 lines max, otherwise it gets truncated. Don't make a title this long.",
    subtitle:
      "4 lines max. Otherwize it gets truncated. this is the subtitle it is multiple lines and really long, I'm wondering how many lines this will actually be... maybe 5? maybe six? who knows?",
  },
  {
    imageSrc: picture("vacation"),
    title: "this bad boy can handle 2 line titles now >:)",
    subtitle: "subtitle shouldn't be more than 3 lines if you use this or it will get super crunched up",
    numberOfLines: 2,
  },
  {
    imageSrc: picture("cheers"),
    title: "2 line title with amount and subtitle",
    subtitle: "if button has a $ amount subtitle should be 2 lines max",
    amount: 100,
    numberOfLines: 2,
  },
];

/**
 * The key joins both texts because neither is unique alone: "This is the title" and "one line
 * subtitle" each occur twice.
 */
export const Default = () => (
  <ScrollView contentContainerStyle={{ gap: 12, padding: 16 }}>
    {titles.map((button) => (
      <FancyButton.Title key={button.subtitle + button.title} {...button} onPress={logPress} />
    ))}
    <FancyButton.Action imageSrc={picture("spot_error")} actionText="Action text" onPress={logPress} />
  </ScrollView>
);
