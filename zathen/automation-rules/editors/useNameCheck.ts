import { useEffect, useState } from "react";
import { gql, useLazyQuery } from "~/app/core/graphql";

export const VALIDATE_MERCHANT_NAME_QUERY = gql<"GetMerchantRuleByName">`
  query GetMerchantRuleByName($companyId: ID!, $merchantName: String!) {
    company: node(id: $companyId) {
      id
      ... on Company {
        automatedRules {
          merchantRuleByName(merchantName: $merchantName) {
            valid
            merchantRule {
              id
            }
          }
        }
      }
    }
  }
`;

/** How long somebody rests before the name is looked up, in milliseconds. */
const rest = 300;

/** Whether a merchant has no rule yet. Nothing is known until the answer for this very name is there. */
export function useNameCheck(companyId: string, merchantName: string) {
  const name = merchantName.trim();
  const [check] = useLazyQuery(VALIDATE_MERCHANT_NAME_QUERY);
  const [answer, setAnswer] = useState<{ name: string; isFree: boolean; ruleId?: string }>();

  useEffect(() => {
    if (!name) return;
    let isCurrent = true;
    const timer = setTimeout(async () => {
      const { data } = await check({ variables: { companyId, merchantName: name } });
      const company = data?.company?.__typename === "Company" ? data.company : undefined;
      const { valid, merchantRule } = company?.automatedRules?.merchantRuleByName ?? {};
      // Without an answer the backend still refuses a second rule.
      if (isCurrent) setAnswer({ name, isFree: valid !== false, ruleId: merchantRule?.id });
    }, rest);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [name, companyId, check]);

  const current = answer?.name === name ? answer : undefined;
  return { isFree: current?.isFree === true, isTaken: current?.isFree === false, ruleId: current?.ruleId };
}
