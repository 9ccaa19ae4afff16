import { createContext, useContext, useMemo, useState } from "react";

export interface Loading {
  isLoading: boolean;
  setLoading(isLoading: boolean): void;
}

/** Lets the parts of a screen tell it that they are busy. Without a provider nobody hears them. */
export const LoadingContext = createContext<Loading>({ isLoading: false, setLoading: () => {} });

export function useLoading(initial: { isLoading?: boolean } = {}): Loading {
  const [isLoading, setLoading] = useState(initial.isLoading ?? false);
  return useMemo(() => ({ isLoading, setLoading }), [isLoading]);
}

export const useLoadingContext = () => useContext(LoadingContext);
