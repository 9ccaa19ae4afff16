/** Files that go to other apps or are kept on the phone. */

export { useDownloadFile, useShareFile } from "./fileSharing";
