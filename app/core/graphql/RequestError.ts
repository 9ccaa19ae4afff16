import { CombinedGraphQLErrors, ServerError } from "@apollo/client/errors";
import { codeOf, demandsOf, isRefusal } from "~/authentication/graphql/graphQLErrors";
import { explanations, type Refusal, refusalIn } from "./refusals";

interface GraphQLErrorAnswer {
  message: string;
  extensions?: Record<string, unknown>;
}

/** Why no usable answer came. `result` is what the server sent with a failing status. */
interface NetworkError extends Error {
  statusCode?: number;
  result?: { message?: string };
}

function bodyOf(error: unknown): { message?: string } | undefined {
  if (!ServerError.is(error)) return undefined;
  try {
    return JSON.parse(error.bodyText) ?? undefined;
  } catch {
    return undefined; // a page of some proxy
  }
}

const prefix = "GraphQL error: ";

/** A failed query or mutation as every screen sees it, whichever GraphQL client runs it. */
export class RequestError extends Error {
  override readonly name = "RequestError";

  private constructor(
    message: string,
    readonly graphQLErrors: readonly GraphQLErrorAnswer[],
    readonly networkError?: NetworkError,
    private readonly wasSent = true,
  ) {
    super(message, { cause: networkError });
  }

  /** The identity check is shown already. Whoever comes back from it begins anew. */
  needsIdentityCheck = false;

  /** Nobody knows whether the backend has done what it was asked to: a server may also fail after the work was done. */
  get isUnanswered(): boolean {
    return this.wasSent && this.networkError !== undefined && (this.networkError.statusCode ?? 500) >= 500;
  }

  /** The backend has answered that there is no such record, or not for this person. */
  get isRefusal(): boolean {
    return (
      this.graphQLErrors.length > 0 &&
      this.graphQLErrors.every(({ message }) => isRefusal(message.slice(prefix.length)))
    );
  }

  private get refusal(): string | undefined {
    return this.graphQLErrors[0]?.message.slice(prefix.length);
  }

  /** Why the backend has refused, where a screen does something of its own about it. */
  get reason(): Refusal | undefined {
    return refusalIn(this.refusal ?? this.networkError?.result?.message ?? "");
  }

  /** Takes the place of a screen's advice to try again, where that would help nobody (`telling`). */
  get explanation(): string | undefined {
    return this.reason && explanations[this.reason];
  }

  /** The words of a refusal, for people to read. */
  get said(): string | undefined {
    return this.refusal?.replace(/^validation error:/i, "").trim();
  }

  static from(error: Error, { wasSent = true } = {}): RequestError {
    if (error instanceof RequestError) return error;
    if (CombinedGraphQLErrors.is(error)) {
      const errors = error.errors.map(({ message, extensions }) => ({
        message: prefix + message,
        extensions,
      }));
      const refusal = new RequestError(errors.map(({ message }) => message).join("\n"), errors);
      refusal.needsIdentityCheck = !!demandsOf(error).ofacStatus;
      return refusal;
    }
    const { message } = error;
    const statusCode = ServerError.is(error) ? error.statusCode : undefined;
    return new RequestError(
      `Network error: ${message}`,
      [],
      Object.assign(new Error(message), { statusCode, result: bodyOf(error) }),
      wasSent,
    );
  }

  /** What monitoring may know of it. */
  toJSON() {
    const { name, message, networkError, graphQLErrors } = this;
    const codes = graphQLErrors.map((error) => codeOf(error.message.slice(prefix.length)));
    return { name, message: networkError ? message : prefix + codes.join(), statusCode: networkError?.statusCode };
  }
}
