import { type ReactNode, useState } from "react";
import { TextButton } from "../src/vessra/buttons/TextButton";
import { Page } from "./Page";

type OpenedByProps = { label: string; children(close: () => void): ReactNode };

/** A button that opens what lies above the screen, as often as it is closed. */
export function OpenedBy({ label, children }: OpenedByProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <Page isCentred>
      <TextButton.Outlined onPress={() => setOpen(true)}>{label}</TextButton.Outlined>
      {isOpen && children(() => setOpen(false))}
    </Page>
  );
}
