/*
 * Shows the field without an expiry and with one two months ahead. They stand in a `CoreApp`
 * because a press opens the picker as a screen.
 */
import dayjs from "dayjs";
import { useState } from "react";
import { CoreApp } from "../../testing/CoreApp";
import { AutoRetireField } from "../auto-retire/AutoRetireField";

export default { title: "Pellion/AutoRetireField" };

function Field({ initial }: { initial?: number }) {
  const [expiresAt, setExpiresAt] = useState(initial);
  return <AutoRetireField expiresAt={expiresAt} onAutoRetireChange={setExpiresAt} />;
}

export const _Default = () => (
  <CoreApp>
    <Field />
    <Field initial={dayjs().add(2, "months").unix()} />
  </CoreApp>
);
