import { Page } from "~/lumbrel/stories/Page";
import { ordinals, type SampleItem, sections } from "~/lumbrel/stories/sampleItems";
import { DividerVariant } from "../../divider/Divider";
import { StyledText } from "../../styled-text/StyledText";
import { ListSelector } from "../ListSelector";

export default { title: "Orvane/patterns/ListSelector" };

const renderRow = ({ title }: SampleItem, isSelected: boolean) => {
  const Title = isSelected ? StyledText.BodyMediumEmphasis : StyledText.BodyMedium;
  return <Title style={{ padding: 16 }}>{title}</Title>;
};

export const _Default = () => (
  <Page ground="surfaceBasePaper">
    <ListSelector items={ordinals} renderRow={renderRow} dividerVariant={DividerVariant.INSET} fetchingNextPage />
  </Page>
);
export const InSections = () => (
  <Page ground="background">
    <ListSelector sections={sections} renderRow={renderRow} multiSelect={false} allowUnselect />
  </Page>
);
