/** For whom the requests act; set when the signed-in user's company is known. */
export const actingFor: { company?: string; exOrg?: string } = {};

export function setCompanyIdApolloHeader(id?: string) {
  actingFor.company = id;
}

export function setExOrgIdApolloHeader(id?: string) {
  actingFor.exOrg = id;
}
