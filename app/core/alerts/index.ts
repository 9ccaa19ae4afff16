export { ToastType } from "~/lumbrel/src/vessra/modals/Toast";
export { CorvenaAlert } from "../alertDialog/CorvenaAlert";
export { AlertsProvider } from "./AlertsProvider";
export { type Alerts, AlertsContext, type ToastRequest, useShowAlerts, useShowToast } from "./alertsContext";
export { type Question, useQuestion } from "./useQuestion";
