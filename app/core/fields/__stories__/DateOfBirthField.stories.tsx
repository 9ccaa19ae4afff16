/*
 * Shows the date field empty, filled, disabled and locked, one below the other in a scrolling
 * column.
 */
import { ScrollView } from "react-native";
import { DateOfBirthField } from "../DateOfBirthField";

export default { title: "Pellion/DateOfBirthField" };

export const Examples = () => (
  <ScrollView>
    <DateOfBirthField />
    <DateOfBirthField value="04/12/1990" />
    <DateOfBirthField value="04/12/1990" disabled />
    <DateOfBirthField placeholder="••/••/••••" locked />
  </ScrollView>
);
