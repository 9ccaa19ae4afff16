/*
 * Shows the item separator by itself, without any props.
 */
import { ItemSeparator } from "../ItemSeparator";

export default { title: "Vessra/ItemSeparator" };

export const ListItemSeparator = () => <ItemSeparator />;
