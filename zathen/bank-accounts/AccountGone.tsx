import { ZeroState } from "~/lumbrel/src";

/** In the place of an account that a colleague has deleted, or that a link names wrongly. */
export const AccountGone = () => <ZeroState.Custom subText="This account isn't there any more." />;
