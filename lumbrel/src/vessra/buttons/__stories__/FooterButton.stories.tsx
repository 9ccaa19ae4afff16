/*
 * Shows each footer button type in three forms: with an amount, without one, and disabled.
 */
import { View } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { ButtonType, FooterButton } from "../FooterButton";

export default { title: "Vessra/Footer Buttons" };

/**
 * The empty view takes up the free height, so the buttons come after it at the lower end. The
 * amount of 999 is in cents, that is 9.99.
 */
const Buttons = ({ name, type }: { name: string; type?: ButtonType }) => (
  <Page>
    <View style={{ flex: 1 }} />
    <FooterButton type={type} label={`${name} Button with amount`} amount={999} />
    <FooterButton type={type} label={`${name} Button w/o amount`} />
    <FooterButton type={type} label={`Disabled ${name} Button w/o amount`} disabled />
  </Page>
);

/**
 * Passes no type, so it also shows that FooterButton falls back to SUCCESS.
 */
export const Success = () => <Buttons name="Success" />;
export const Action = () => <Buttons name="Action" type={ButtonType.ACTION} />;
export const Neutral = () => <Buttons name="Neutral" type={ButtonType.NEUTRAL} />;
export const Danger = () => <Buttons name="Danger" type={ButtonType.DANGER} />;
export const DangerLite = () => <Buttons name="Danger Lite" type={ButtonType.DANGER_LITE} />;
