/** How screens load and change their data. */

export { formatError, getErrorMessage } from "~/authentication/errors/errorText";
export type { OwnWords } from "../errorViews/InsteadOfData";
export { answerOf } from "./answerOf";
export { changesNothing, noteForeignChange, savesMeanwhile } from "./freshness";
export { gql } from "./gql";
export { connectionAt, usePagedConnectionApollo } from "./pagedConnection";
export { usePagedList } from "./pagedList";
export { PAGE_INFO_FRAGMENT } from "./pageInfo";
export { useLatestRow, withPlainEdges } from "./plainRows";
export { usePullToRefreshApollo } from "./pullToRefresh";
export { RequestError } from "./RequestError";
export { useClient } from "./useClient";
export { useLazyQuery } from "./useLazyQuery";
export { useMutation } from "./useMutation";
export { useQuery } from "./useQuery";
export { useRecord } from "./useRecord";
export { type Seen, useStillSo } from "./useStillSo";
