export const updateDemand = "Please update before continuing";

/** Whether the backend refuses this version of the app, in whatever form and wording it says so. */
export function refusesVersion(error: unknown): boolean {
  const { bodyText, errors } = error as { bodyText?: string; errors?: unknown };
  return `${bodyText ?? JSON.stringify(errors)}`.toLowerCase().includes(updateDemand.toLowerCase());
}
