/** What a link, a notification or a menu opens of the company's page. It names a kind of tab, not a place. */
export enum CompanyTabs {
  CREDIT_INFO = 0,
  PAYMENTS = 1,
  STATEMENTS = 2,
}
