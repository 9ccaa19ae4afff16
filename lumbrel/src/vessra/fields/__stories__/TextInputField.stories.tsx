import { useState } from "react";
import { ScrollView } from "react-native";
import { TextInputField } from "../TextInputField";

export default { title: "Vessra/fields/TextInputField" };

export function Standard() {
  const [name, setName] = useState("Ada Lovelace");
  const [note, setNote] = useState("Dinner with the team after the yearly planning, paid for everybody at the table.");
  return (
    <ScrollView>
      <TextInputField.Standard label="Name" required value={name} onChangeText={setName} checkMarkEnabled />
      <TextInputField.Standard label="Nickname" placeholder="What people call you" helpMessage="Only you see this" />
      <TextInputField.Standard label="Note" value={note} onChangeText={setNote} charLimit={60} helpMessage="Be brief" />
      <TextInputField.Standard label="E-mail" value="ada@" validationMessage="Enter a full address" />
      <TextInputField.Standard label="Routing number" inline placeholder="9 digits" helpMessage="On your checks" />
      <TextInputField.Standard label="Company" inline value="Analytical Engines" />
      <TextInputField.Standard label="Role" value="Manager" locked helpMessage="Ask an admin to change it" />
      <TextInputField.Standard label="Amount" mask="$[999999999].[00]" value="1234.5" />
      <TextInputField.Standard label="Password" secureTextEntry value="secret" hideSeparator />
    </ScrollView>
  );
}

export function Hero() {
  const [email, setEmail] = useState("");
  return (
    <ScrollView>
      <TextInputField.Hero
        label="E-mail"
        placeholder="you@company.com"
        value={email}
        onChangeText={setEmail}
        autoFocus
      />
      <TextInputField.HeroNoLabel placeholder="A longer question that takes two lines" />
    </ScrollView>
  );
}
