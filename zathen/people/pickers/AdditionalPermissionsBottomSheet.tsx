/*
 * Lets extra attributes for a bookkeeper be ticked in a bottom sheet. The ticks live in local
 * state, started from the attributes passed in, and leave it as ids through `onSelected`. Cancel
 * and Done dismiss the sheet through the same ref, but Done alone goes on to report the ticks.
 */
import { useRef, useState } from "react";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { usePermittedActions } from "~/app/core/permissions";
import type { UserRoleAttribute } from "~/app/core/schemaEnums";
import { BottomSheet, ListItem, ListSelector, NavigationButton, type OverlayHandle } from "~/lumbrel/src";

type Permission = { id: UserRoleAttribute; title: string; description: string };

const editSettings: Permission = {
  id: "BOOKKEEPER_TRANSACTION_SETTINGS",
  title: "Edit transaction settings",
  description: "Allow this person to create and edit custom fields, and manage accounting integrations.",
};

const makePayments: Permission = {
  id: "BOOKKEEPER_MAKE_PAYMENT",
  title: "Make credit payments",
  description: "Allow the person to make payments towards your credit line.",
};

const all = [editSettings, makePayments];

const renderPermission = ({ title, description }: Permission, isSelected: boolean) => (
  <ListItem.Normal title={title} subtitle={description} isSelected={isSelected} />
);

type AdditionalPermissionsBottomSheetProps = {
  preSelectedAttributes: readonly UserRoleAttribute[];
  onSelected(attributes: UserRoleAttribute[]): void;
};

/** What a bookkeeper may do beside the books. Only "Done" grants it. */
export function AdditionalPermissionsBottomSheet(props: AdditionalPermissionsBottomSheetProps) {
  const { goBack } = useCoreNavigation();
  const { permittedActions } = usePermittedActions();
  const sheet = useRef<OverlayHandle>(null);
  // Picks the objects out of `all`, so attributes this sheet doesn't know are dropped and won't be
  // among the ids handed back. The initializer runs on the first render; later changes of
  // `preSelectedAttributes` don't reach the state.
  const [granted, setGranted] = useState(() => all.filter(({ id }) => props.preSelectedAttributes.includes(id)));
  const close = async () => sheet.current?.dismiss();
  const finish = async () => {
    // Reports after the dismissal, and just when that resolves to something truthy; without a
    // mounted sheet the optional call gives undefined and nothing is reported.
    if (await close()) props.onSelected(granted.map(({ id }) => id));
  };
  // While `permittedActions` is still undefined, the list offers the settings permission alone.
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <SubPageHeader
        ignoreNotchPadding
        title="Permissions"
        LeftComponent={<NavigationButton.Cancel onPress={() => void close()} />}
        RightComponent={<NavigationButton.Done onPress={() => void finish()} />}
      />
      <ListSelector<Permission>
        items={permittedActions?.viewBillPay ? all : [editSettings]}
        selectedItems={granted}
        onChange={setGranted}
        renderRow={renderPermission}
      />
    </BottomSheet>
  );
}
