import { type ReactNode, type Ref, useEffect, useRef } from "react";
import { Page } from "~/lumbrel/stories/Page";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { OrvaneIcons } from "../../../foundation/icon";
import { CommonButton } from "../../common-button/CommonButton";
import { SelectableListModalSheet } from "../SelectableListModalSheet";
import type { SelectableListModalSheetHandle } from "../SelectableListModalSheetBase";

export default { title: "Orvane/patterns/SelectableListModalSheet" };

const accounts = [
  { id: "checking", label: "Checking", description: "Ends in 4242", Icon: OrvaneIcons.Bank },
  { id: "savings", label: "Savings", Icon: OrvaneIcons.Bank },
];
const cards = Array.from({ length: 30 }, (_, index) => ({ id: `card-${index}`, label: `Card ${index + 1}` }));

const sections = [
  { key: "Accounts", data: accounts },
  { key: "Cards", data: cards },
];

type Sheet = (props: { ref: Ref<SelectableListModalSheetHandle> }) => ReactNode;

function Opened({ variant, Sheet }: { variant: PlatformVariant; Sheet: Sheet }) {
  setPlatformVariant(variant);
  const sheet = useRef<SelectableListModalSheetHandle>(null);
  useEffect(() => sheet.current?.show(), []);
  return (
    <Page ground="surfaceBasePaper" isCentred>
      <CommonButton.Action onPress={() => sheet.current?.show()}>Choose</CommonButton.Action>
      <Sheet ref={sheet} />
    </Page>
  );
}

const Single: Sheet = ({ ref }) => (
  <SelectableListModalSheet.SingleSelect ref={ref} title="Pay from" data={accounts} selectedValue="checking" />
);
const Multiple: Sheet = ({ ref }) => (
  <SelectableListModalSheet.MultiSelectSectioned
    ref={ref}
    title="Accounts and cards"
    sections={sections}
    selectedValues={["checking", "card-1"]}
  />
);

export const SingleOnIOS = () => <Opened variant="ios" Sheet={Single} />;
export const MultipleOnIOS = () => <Opened variant="ios" Sheet={Multiple} />;
export const SingleOnAndroid = () => <Opened variant="android" Sheet={Single} />;
export const MultipleOnAndroid = () => <Opened variant="android" Sheet={Multiple} />;
