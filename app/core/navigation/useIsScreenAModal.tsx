import { createContext, type ReactElement, use } from "react";

const Modality = createContext(false);

/** The `screenLayout` of what opens above the screens that fill the phone. */
export const asModal = ({ children }: { children: ReactElement }) => <Modality value>{children}</Modality>;

/** Whether the screen was opened as a modal or an overlay, or inside of one. */
export const useIsScreenAModal = (): boolean => use(Modality);
