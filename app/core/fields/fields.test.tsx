/*
 * Types into the two fields on a browser page and checks what they display and what they report
 * through `onChange`, which gets the text and whether it is valid. `renderPhone` mounts the phone
 * field with a spy and returns a way to hand it new props. The country list and `writeDate` are
 * checked without rendering anything.
 */
import dayjs from "dayjs";
import type { ComponentProps } from "react";
import { expect, onTestFinished, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { countriesList } from "./countriesList";
import { DateOfBirthField } from "./DateOfBirthField";
import { writeDate } from "./dateOfBirth";
import { PhoneNumberField } from "./PhoneNumberField";

const phone = page.getByLabelText("Phone number");
const birthDate = page.getByLabelText("Date of birth");

/**
 * `change` passes just the props it is given and the same spy: a prop left out of `next` is gone,
 * and reports from before and after the change land in one `onChange`.
 */
function renderPhone(props: ComponentProps<typeof PhoneNumberField> = {}) {
  const onChange = vi.fn();
  const { rerender } = renderThemed(<PhoneNumberField onChange={onChange} {...props} />);
  return { onChange, change: (next: typeof props) => rerender(<PhoneNumberField onChange={onChange} {...next} />) };
}

test("a number is written as people read it, and told in its international form", async () => {
  const { onChange } = renderPhone();
  await phone.click();
  await userEvent.keyboard("4155550142");
  await expect.element(phone).toHaveValue("(415) 555-0142");
  expect(onChange).toHaveBeenLastCalledWith("+1 415 555 0142", true);
});

test("a number can be erased digit by digit, through the brackets of its area code", async () => {
  const { onChange } = renderPhone();
  await phone.click();
  await userEvent.keyboard("4155{Backspace}{Backspace}");
  await expect.element(phone).toHaveValue("41");
  expect(onChange).toHaveBeenLastCalledWith("+1 41", false);
  await userEvent.keyboard("{Backspace}{Backspace}");
  // An empty field counts as valid, though "+1 41" didn't. The prefix goes with the last digit, so
  // "" is reported and not "+1".
  expect(onChange).toHaveBeenLastCalledWith("", true);
});

test("a number that isn't complete is found fault with once nobody types any more", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  renderPhone({ enforceLength: 10 });
  const fault = page.getByText("Please enter a 10 digit phone number");
  await phone.click();
  await userEvent.keyboard("41555");
  vi.advanceTimersByTime(1000);
  await userEvent.keyboard("5");
  // 2000 ms have gone by since "41555", but the "5" in between started the pause of 1500 ms again,
  // so 500 ms are still to come.
  vi.advanceTimersByTime(1000);
  await expect.element(fault).not.toBeInTheDocument();
  vi.advanceTimersByTime(500);
  await expect.element(fault).toBeVisible();
  // The clock isn't moved after this, so the visible message has to go through the typing alone
  // and not through another pause.
  await userEvent.keyboard("0142{Backspace}23");
  await expect.element(fault).not.toBeInTheDocument();
});

test("another country keeps the digits and changes their prefix", async () => {
  const { onChange, change } = renderPhone({ countryCode: "US", hideCountryCode: true });
  await phone.click();
  await userEvent.keyboard("2079460958");
  change({ countryCode: "GB", hideCountryCode: true });
  // The ten digits stay as typed; their grouping follows the new country, and the reported prefix
  // turns from +1 to +44.
  await expect.element(phone).toHaveValue("20 7946 0958");
  expect(onChange).toHaveBeenLastCalledWith("+44 20 7946 0958", true);
});

test("what the backend found wrong shows at once, and no number is valid until it is taken back", async () => {
  const { onChange, change } = renderPhone({ value: "+14155550142" });
  await expect.element(phone).toHaveValue("(415) 555-0142");
  change({ value: "+14155550142", externalValidationError: "This number is taken" });
  await expect.element(page.getByText("This number is taken")).toBeVisible();
  // These ten digits are a complete number, but `externalValidationError` is still among the props
  // and keeps the report at false.
  await phone.fill("4155550143");
  expect(onChange).toHaveBeenLastCalledWith("+1 415 555 0143", false);
});

test("text messages reach these countries", () => {
  expect(countriesList).toHaveLength(182);
  expect(countriesList.toSorted((a, b) => a.name.localeCompare(b.name))).toEqual(countriesList);
  // Keyed by `isoCode` because prefixes repeat: US and BB share +1, and one would overwrite the
  // other.
  const prefixes = Object.fromEntries(countriesList.map(({ isoCode, countryCode }) => [isoCode, countryCode]));
  expect(prefixes).toMatchObject({ US: "+1", GB: "+44", BB: "+1", KZ: "+7", AN: "+599" });
});

// In "01/5/" the second group starts at 3 and meets its slash after one digit, so 5 - 3 - 1 = 1
// zero is put in. "01" is shorter than "01/" and ends where a slash stood, so the 1 goes too;
// "01/" after "01/1" has length 3, where no slash stands, and is left alone.
test.each([
  ["", "1/", "01/"],
  ["01/", "01/5/", "01/05/"],
  ["", "04121990", "04/12/1990"],
  ["", "/", "00/"],
  ["01/", "01", "0"],
  ["01/15/", "01/15", "01/1"],
  ["01/1", "01/", "01/"],
  ["12/3", "12/3a", "12/3"],
])("a date of birth %o that becomes %o is written as %o", (before, typed, written) => {
  expect(writeDate(typed, before)).toBe(written);
});

test("nothing is said of a date of birth that was taken out again", async () => {
  renderThemed(<DateOfBirthField />);
  await birthDate.fill("02301990");
  await expect.element(birthDate).toHaveAttribute("aria-invalid", "true");
  // `dateOfBirthError` would find fault with an empty text, so the field has to treat it apart.
  await birthDate.fill("");
  await expect.element(birthDate).toHaveAttribute("aria-invalid", "false");
});

const yearsAgo = (years: number) => dayjs().subtract(years, "year");

// The limits move with today. Whoever turns 18 today passes, because midnight of that birthday
// isn't after the present moment 18 years ago; for the same reason the day exactly 120 years ago
// is already too early.
test.each([
  ["02301990", "Must enter a valid date (MM/DD/YYYY)"],
  [yearsAgo(18).add(1, "day").format("MMDDYYYY"), "You must be at least 18 years old."],
  [yearsAgo(120).format("MMDDYYYY"), "You are the oldest person alive?!"],
  [yearsAgo(18).format("MMDDYYYY"), undefined],
])("the date of birth %s is answered by %o", async (digits, message) => {
  const onChange = vi.fn();
  renderThemed(<DateOfBirthField onChange={onChange} />);
  await birthDate.click();
  await userEvent.keyboard(digits);
  // Eight keys give eight reports: false for the seven unfinished texts, then the verdict on the
  // whole date.
  expect(onChange.mock.calls.map(([, isValid]) => isValid)).toEqual([...Array(7).fill(false), !message]);
  if (message) await expect.element(page.getByText(message)).toBeVisible();
  else await expect.element(birthDate).toHaveAttribute("aria-invalid", "false");
});
