/**
 * Whether the phone's store holds a newer build of the app with this store id. In a browser it never does: the service
 * worker brings every version, its shell included.
 */
export const checkStoreVersion = async (_storeId: string): Promise<{ needsUpdate: boolean } | undefined> => ({
  needsUpdate: false,
});
