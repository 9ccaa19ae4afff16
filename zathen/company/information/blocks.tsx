/*
 * Supplies the section heading and the company name block that the reading page and the edit form
 * share, so that both look alike.
 */
import { View } from "react-native";
import { StyledText, Text, useTheme } from "~/lumbrel/src";

export const CompanyInfoBlockSectionHeader = ({ sectionName }: { sectionName: string }) => (
  <Text.SectionHeader accessibilityRole="header" style={{ paddingHorizontal: 24, paddingTop: 32, paddingBottom: 8 }}>
    {sectionName}
  </Text.SectionHeader>
);

/**
 * The name may be null, in which case the label stands above an empty line.
 */
export function CompanyBlock({ companyName }: { companyName: string | null }) {
  const { colors } = useTheme();
  return (
    <View style={{ backgroundColor: colors.background, paddingHorizontal: 24, paddingVertical: 20, gap: 12 }}>
      <StyledText.LabelSmall>Company name</StyledText.LabelSmall>
      <StyledText.BrandTitleMedium>{companyName}</StyledText.BrandTitleMedium>
    </View>
  );
}
