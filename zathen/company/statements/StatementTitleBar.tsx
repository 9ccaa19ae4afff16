import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { formatDays, type StatementDays } from "./statementDays";

/** The header of a statement, and of each of its lists. */
export const StatementTitleBar = ({ title, ...days }: StatementDays & { title: string }) => (
  <SubPageHeader title={title} subtitle={formatDays(days)} navigationDismiss={useCoreNavigation().goBack} />
);
