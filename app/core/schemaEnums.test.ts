/*
 * Compares the enums that code uses with the sandbox's GraphQL schema.
 */
import { readFileSync } from "node:fs";
import { buildSchema, type GraphQLEnumType } from "graphql";
import { expect, test } from "vitest";
import * as enums from "./schemaEnums";

test("every enum has the API contract's values, in its order", () => {
  const contract = buildSchema(readFileSync("sandbox/enums/enums.graphql", "utf8"));
  const valuesOf = (name: string) => (contract.getType(name) as GraphQLEnumType).getValues().map(({ name }) => name);
  for (const [name, members] of Object.entries(enums)) {
    // Arrays are compared in order, so a value that moved fails like a missing one, and the enum's
    // name labels the failure.
    expect(Object.entries(members), name).toEqual(valuesOf(name).map((value) => [value, value]));
  }
});
