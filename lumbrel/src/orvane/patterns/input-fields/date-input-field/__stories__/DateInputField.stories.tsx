/*
 * Stories for the date field on its own: a plain one, a label that wraps, a limited range of years
 * and a help text.
 */
import { type ComponentProps, useState } from "react";
import { Page } from "~/lumbrel/stories/Page";
import { DateInputField } from "../DateInputField";

export default { title: "Orvane/patterns/Input Fields/Date Input Field" };

/**
 * The given value only sets the starting date; from then on the field edits its own state. The
 * label doubles as the id.
 */
function Field({ value, ...props }: Omit<ComponentProps<typeof DateInputField>, "id" | "onValueChange">) {
  const [date, setDate] = useState(value);
  return <DateInputField id={props.label ?? ""} value={date} onValueChange={setDate} {...props} />;
}

const tripDate = new Date(2024, 8, 6);

export const _Default = () => (
  <Page ground="surfaceBasePaper">
    <Field label="Trip date" value={tripDate} />
    <Field label="Really really super long label that wraps" value={tripDate} />
    <Field label="Trip date (custom year range)" value={tripDate} yearRange={[2020, 2025]} />
    <Field label="Birthday" value={new Date(2024, 0, 4)} helpText="Help text" />
  </Page>
);
