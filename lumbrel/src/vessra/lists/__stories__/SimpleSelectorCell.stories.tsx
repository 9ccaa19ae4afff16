/*
 * Stories that show SimpleSelectorCell with the same two texts throughout, plain and then with one
 * flag set at a time.
 */
import { SimpleSelectorCell } from "../SimpleSelectorCell";

export default { title: "Vessra/SimpleSelectorCell" };

const words = { text: "Text", subtitleText: "Subtitle Text" };

export const Default = () => <SimpleSelectorCell {...words} />;
export const Selected = () => <SimpleSelectorCell {...words} isSelected />;
export const WithAvatar = () => <SimpleSelectorCell {...words} showAvatar />;
export const Disabled = () => <SimpleSelectorCell {...words} disabled />;
