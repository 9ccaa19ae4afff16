import type { ComponentProps } from "react";
import { ScrollView } from "react-native";
import { CoreApp } from "~/app/core/testing/CoreApp";
import { logPress } from "~/lumbrel/stories/logPress";
import { Page } from "~/lumbrel/stories/Page";
import { ReceiptField } from "../ReceiptField";

export default { title: "Zathen/Receipts" };

const paper = (color: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="300" height="400"><rect width="300" height="400" fill="${color}"/></svg>`)}`;

const receipts = [
  { id: "1", url: paper("beige"), filename: "Lunch", filetype: "image/svg+xml" },
  { id: "2", url: paper("lavender"), filename: "Taxi", filetype: "image/svg+xml", validated: true },
];

const states: Omit<ComponentProps<typeof ReceiptField>, "receipts" | "upload">[] = [
  { required: true },
  {},
  { disabled: true, required: true },
  { explanation: "This receipt is marked as missing." },
];

/** Without a receipt: one is needed, or isn't, or can't be added any more, or is known to be missing. */
export const None = () => (
  <CoreApp>
    <ScrollView>
      {states.map((state) => (
        <ReceiptField key={JSON.stringify(state)} {...state} receipts={[]} upload={{}} onAdd={logPress} />
      ))}
    </ScrollView>
  </CoreApp>
);

/** One of them fits its purchase, and another one is on its way. */
export const Some = () => (
  <CoreApp>
    <Page>
      <ReceiptField receipts={receipts} upload={{}} isMatched onAdd={logPress} />
      <ReceiptField receipts={receipts} upload={{ uploadProgress: 42 }} onAdd={logPress} />
      <ReceiptField receipts={receipts} upload={{}} isMatched disabled />
    </Page>
  </CoreApp>
);
