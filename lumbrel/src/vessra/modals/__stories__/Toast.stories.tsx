/*
 * Lays out the toast in its info and error types, each with and without an action, and the info
 * type with a long text as well. Every story renders through `Example`, which centres the toast on
 * a page.
 */
import type { ComponentProps } from "react";
import { logPress } from "~/lumbrel/stories/logPress";
import { Page } from "~/lumbrel/stories/Page";
import { Toast, ToastType } from "../Toast";

export default { title: "Vessra/Toast" };

const Example = (props: ComponentProps<typeof Toast>) => (
  <Page isCentred>
    <Toast {...props} />
  </Page>
);

/**
 * Spread into the stories with an action, so that the handler and its label come together.
 */
const retry = { action: logPress, actionText: "retry" };
const longText = "Why would anyone have a toaster with this much text?";

export const InfoToast = () => <Example type={ToastType.INFO} text="Info Toast" />;
export const InfoToastWithAction = () => <Example type={ToastType.INFO} text="Info Toast with Action" {...retry} />;
export const ErrorToast = () => <Example type={ToastType.ERROR} text="Error Toast" />;
export const ErrorToastWithAction = () => <Example type={ToastType.ERROR} text="Error Toast with Action" {...retry} />;
export const _LongText = () => <Example type={ToastType.INFO} text={longText} />;
export const LongTextWithAction = () => <Example type={ToastType.INFO} text={longText} {...retry} />;
