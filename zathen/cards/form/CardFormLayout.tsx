import type { PropsWithChildren } from "react";
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { NavigationButton, useTheme } from "~/lumbrel/src";

type CardFormLayoutProps = PropsWithChildren<{
  isEdited: boolean;
  /** The form is a step of a dispute, which has a header of its own. */
  isDispute?: boolean;
  /** Undefined as long as there is nothing to save. */
  onSave?(): void;
}>;

export function CardFormLayout({ isEdited, isDispute, onSave, children }: CardFormLayoutProps) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const header = (
    <SubPageHeader
      title={isEdited ? "Edit virtual card" : "New virtual card"}
      LeftComponent={<NavigationButton.Cancel onPress={goBack} />}
      RightComponent={<NavigationButton.Save disabled={!onSave} onPress={onSave} />}
    />
  );
  return (
    <FormScreen header={!isDispute && header} backgroundColor={colors.alternateBackground}>
      {children}
    </FormScreen>
  );
}
