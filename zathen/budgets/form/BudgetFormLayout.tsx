import type { PropsWithChildren } from "react";
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { NavigationButton, useTheme } from "~/lumbrel/src";

type BudgetFormLayoutProps = PropsWithChildren<{
  title: string;
  subtitle?: string;
  /** Undefined as long as there is nothing to save. */
  onSave?(): void;
}>;

/** The frame of the forms for a new budget and for an old one's settings. */
export function BudgetFormLayout({ title, subtitle, onSave, children }: BudgetFormLayoutProps) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  return (
    <FormScreen
      header={
        <SubPageHeader
          title={title}
          subtitle={subtitle}
          LeftComponent={<NavigationButton.Cancel onPress={goBack} />}
          RightComponent={<NavigationButton.Save disabled={!onSave} onPress={onSave} />}
        />
      }
      backgroundColor={colors.alternateBackground}
    >
      {children}
    </FormScreen>
  );
}
