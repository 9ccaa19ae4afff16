interface NetworkState {
  /** Such as "wifi" or "cellular"; "unknown" where the browser doesn't tell. */
  type: string;
  /** False is certain; true only means that the device has some network. */
  isInternetReachable: boolean;
  isConnectionExpensive?: boolean;
  /** The generation whose speed a cellular connection has, such as "4g". */
  cellularGeneration?: string;
}

interface NetworkInformation {
  type?: string;
  effectiveType?: string;
  saveData?: boolean;
}

export function networkState(): NetworkState {
  const { connection } = navigator as Navigator & { connection?: NetworkInformation };
  const isCellular = connection?.type === "cellular";
  return {
    type: navigator.onLine ? (connection?.type ?? "unknown") : "none",
    isInternetReachable: navigator.onLine,
    isConnectionExpensive: connection && (isCellular || connection.saveData === true),
    cellularGeneration: isCellular ? connection.effectiveType : undefined,
  };
}
