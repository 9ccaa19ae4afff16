import { partition } from "es-toolkit";
import { Fragment } from "react";
import type { ToDoWidgetQuery } from "~/generated/api";
import { OrvaneIcons } from "~/lumbrel/src/orvane/foundation/icon";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { ListSectionHeader } from "~/lumbrel/src/orvane/patterns/list-section-header/ListSectionHeader";
import { ListItemSmall } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { NavArrowMode } from "~/lumbrel/src/vessra/lists/ListItem/settings";
import { CardReorderType } from "../core/appEnums";
import { gql } from "../core/graphql/gql";
import { useQuery } from "../core/graphql/useQuery";
import { wayTo } from "../core/navigation/openScreen";
import type { CorvenaInternalToDoType } from "../core/schemaEnums";
import { useSuspiciousToDos } from "./suspiciousToDos";

const TO_DO_WIDGET_QUERY = gql<"ToDoWidgetQuery">`
  query ToDoWidgetQuery($types: [CorvenaInternalToDoType]) {
    currentUser {
      id
      toDo(types: $types) {
        type
        count
      }
    }
  }
`;

type ToDo = {
  title: string;
  Icon: (typeof OrvaneIcons)["Todo"];
  open: (() => void) | undefined;
  /** It belongs to somebody whom the person assists. */
  isAssigned?: boolean;
};

/** Both kinds of requests wait in the same list. */
function wayToReceivedRequests() {
  const openRequests = wayTo("requests");
  return openRequests && (() => openRequests({ startingTab: "Received" }));
}

/** What can wait for somebody, and where it is dealt with. */
const toDos: { [type in CorvenaInternalToDoType]?: () => ToDo } = {
  INCOMPLETE_TRANSACTION: () => ({
    title: "Transactions to complete",
    Icon: OrvaneIcons.MissingReceipt,
    open: wayTo("transactionTodosIncomplete"),
  }),
  POST_TRANSACTION_REVIEW: () => ({
    title: "Transactions to review",
    Icon: OrvaneIcons.Approvals,
    open: wayTo("transactionTodosApproveDeny"),
  }),
  REIMBURSEMENT_REQUEST: () => ({
    title: "Reimbursements to review",
    Icon: OrvaneIcons.Reimbursements,
    open: wayTo("reimbursementTodosApproveDeny"),
  }),
  FUNDS_REQUEST: () => ({ title: "Funds requests", Icon: OrvaneIcons.Requests, open: wayToReceivedRequests() }),
  BUDGET_LIMIT_INCREASE_REQUESTS: () => ({
    title: "Budget limit requests",
    Icon: OrvaneIcons.BudgetLimitIncrease,
    open: wayToReceivedRequests(),
  }),
  FIRST_PHYSICAL_CARD: () => {
    const orderCard = wayTo("cardOrderScreen");
    return {
      title: "Order your first card",
      Icon: OrvaneIcons.CreditCard,
      open: orderCard && (() => orderCard({ type: CardReorderType.PERSONAL })),
    };
  },
  ASSISTING_INCOMPLETE_TRANSACTION: () => {
    const openIncomplete = wayTo("transactionTodosIncomplete");
    return {
      title: "Transactions to complete",
      Icon: OrvaneIcons.MissingReceipt,
      open: openIncomplete && (() => openIncomplete({ isAssistant: true })),
      isAssigned: true,
    };
  },
};
const types = Object.keys(toDos) as CorvenaInternalToDoType[];

type Waiting = NonNullable<NonNullable<ToDoWidgetQuery["currentUser"]>["toDo"]>;
type Row = ToDo & { key: string; value: string | number; open(): void };

const rowsOf = (waiting: Waiting) =>
  waiting.flatMap((waits): Row | [] => {
    const toDo = waits?.type && toDos[waits.type]?.();
    return waits?.type && waits.count && toDo?.open
      ? { ...toDo, key: waits.type, value: waits.count, open: toDo.open }
      : [];
  });

/** What waits for somebody, once it is known. */
export function useToDos() {
  const { data, loading, refetch } = useQuery(TO_DO_WIDGET_QUERY, {
    variables: { types },
    fetchPolicy: "cache-and-network",
  });
  const suspicious = useSuspiciousToDos();
  const waiting = data?.currentUser?.toDo;
  return {
    rows: waiting && [...suspicious, ...rowsOf(waiting)],
    /** Also what can't be dealt with on the phone yet. */
    isAnythingWaiting: Boolean(waiting?.some((toDo) => toDo?.count)),
    loading,
    refetch,
  };
}

/** What waits for somebody, each with the way to it. What they do for others stands apart. */
export function ToDos({ rows }: { rows: Row[] }) {
  const [assigned, personal] = partition(rows, ({ isAssigned }) => Boolean(isAssigned));
  if (assigned.length === 0) return <Rows rows={personal} />;
  return (
    <>
      {personal.length > 0 && <ListSectionHeader label="Personal" />}
      <Rows rows={personal} />
      <ListSectionHeader label="Assigned to me" />
      <Rows rows={assigned} />
    </>
  );
}

const Rows = ({ rows }: { rows: Row[] }) =>
  rows.map(({ key, title, Icon, value, open }, index) => (
    <Fragment key={key}>
      {index > 0 && <Divider />}
      <ListItemSmall
        zero
        avatar={<Icon />}
        title={title}
        value={value}
        navArrowMode={NavArrowMode.VisibleWithValue}
        onPress={() => open()}
      />
    </Fragment>
  ));
