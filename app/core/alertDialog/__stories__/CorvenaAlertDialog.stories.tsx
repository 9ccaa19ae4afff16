/*
 * Shows the alert dialog inside the app's shell with three buttons, which appear as Delete, Reset
 * and Cancel from top to bottom.
 */
import { CoreApp } from "../../testing/CoreApp";
import { CorvenaAlertDialog } from "../CorvenaAlertDialog";

export default { title: "Pellion/CorvenaAlertDialog" };

export const ThreeButtons = () => (
  <CoreApp>
    <CorvenaAlertDialog
      title="Reset or rollover?"
      message="Unspent funds can go back to the company or stay in the budget."
      buttons={[{ text: "Cancel", style: "cancel" }, { text: "Reset" }, { text: "Delete", style: "destructive" }]}
    />
  </CoreApp>
);
