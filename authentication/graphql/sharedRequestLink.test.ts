/*
 * Runs the link against a network made of subjects, so that a test decides when and in which order
 * requests are answered. `requests` holds them in the order they were sent, and its length tells
 * how many questions got through. An `ask` subscribes at once, so its request is there to be
 * answered on the next line.
 */
import { type ApolloClient, ApolloLink } from "@apollo/client";
import { parse } from "graphql";
import { firstValueFrom, Subject } from "rxjs";
import { expect, test } from "vitest";
import AuthStore from "../session/AuthStore";
import { createSharedRequestLink } from "./sharedRequestLink";

const query = parse("query Balance { balance }");
const mutation = parse("mutation Pay { pay }");

function openNetwork() {
  const requests: Subject<ApolloLink.Result>[] = [];
  const link = createSharedRequestLink().concat(
    new ApolloLink(() => {
      const answer = new Subject<ApolloLink.Result>();
      requests.push(answer);
      return answer;
    }),
  );
  return {
    requests,
    ask: (context = {}, document = query) =>
      firstValueFrom(ApolloLink.execute(link, { query: document, context }, { client: {} as ApolloClient })),
  };
}

const answered = (balance: number) => ({ data: { balance } });

test("a question that waits for its answer isn't sent again", async () => {
  const { requests, ask } = openNetwork();
  const answers = [ask(), ask()];
  requests[0]!.next(answered(1));
  expect(await Promise.all(answers)).toEqual([answered(1), answered(1)]);
  // The answer has come and the entry is gone, so this same question goes out as a second request.
  ask();
  expect(requests).toHaveLength(2);
});

test("a refresh asks anew, and what becomes of the older request concerns nobody then", async () => {
  const { requests, ask } = openNetwork();
  // The refresh becomes request 1 and takes the place of request 0, so the third question joins
  // the refresh.
  const answers = [ask(), ask({ isRefresh: true }), ask()];
  expect(requests).toHaveLength(2);
  requests[0]!.error(new Error("It took too long"));
  requests[1]!.next(answered(2));
  expect(await Promise.all(answers)).toEqual(Array(3).fill(answered(2)));
});

test("whoever asks after a change never gets an answer from before it", async () => {
  const { requests, ask } = openNetwork();
  const before = ask();
  const paid = ask({}, mutation);
  // Request 1 is the payment. Its answer counts as a change, so the next question is sent as
  // request 2 although request 0 is still open.
  requests[1]!.next({ data: {} });
  await paid;
  const after = ask();
  requests[0]!.next(answered(100));
  requests[2]!.next(answered(60));
  expect(await Promise.all([before, after])).toEqual([answered(100), answered(60)]);
});

test("the next person's question isn't answered by the former one's", async () => {
  const { requests, ask } = openNetwork();
  const former = ask();
  // Request 0 stays open but belongs to the former session, so it isn't shared.
  AuthStore.reset();
  const next = ask();
  requests[1]!.next(answered(2));
  requests[0]!.next(answered(1));
  expect(await Promise.all([former, next])).toEqual([answered(1), answered(2)]);
});
