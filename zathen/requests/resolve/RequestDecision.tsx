import type { PropsWithChildren } from "react";
import { DecisionButton, DecisionNote, DecisionSheet } from "~/app/core/approvals";
import { FooterButtonType } from "~/lumbrel/src";

export type DecisionProps = {
  approve: boolean;
  /** What the asker reads beside the decision. */
  reply?: string;
  /** It is decided, and the sheet has gone. */
  onConfirm(): void;
};

type Asked = { amount: number | null; resolution: string | null };

type RequestDecisionProps = PropsWithChildren<
  DecisionProps & {
    request: Asked;
    refetch(): Promise<{ data?: Asked }>;
    /** "Funds request", as the toast names it. */
    subject: string;
    send(resolution: "APPROVED" | "DENIED"): Promise<unknown>;
  }
>;

/** Decides on what somebody asks for. `children` say what that changes. */
export const RequestDecision = ({
  approve,
  reply,
  request,
  refetch,
  subject,
  send,
  onConfirm,
  children,
}: RequestDecisionProps) => (
  <DecisionSheet
    button={
      <DecisionButton
        type={approve ? FooterButtonType.SUCCESS : FooterButtonType.DANGER}
        label={approve ? "Approve" : "Deny"}
        amount={request.amount ?? undefined}
        testID="fund reimbursement confirm"
        seen={{
          ask: refetch,
          // Another approver may have decided, and whoever asked may have taken it back.
          isSo: ({ resolution }) => resolution === "PENDING",
          title: "This request has changed",
        }}
        send={async () => {
          await send(approve ? "APPROVED" : "DENIED");
          return `${subject} ${approve ? "approved" : "denied"}.`;
        }}
        failure={() => ({
          title: "Error updating request",
          message: "Could not update request. Please try again later.",
        })}
        onDecided={onConfirm}
      />
    }
  >
    {children}
    <DecisionNote label="Reply" note={reply} />
  </DecisionSheet>
);
