import { partition } from "es-toolkit";
import { Fragment } from "react";
import type { ToDoWidgetQuery } from "~/generated/api";
import { OrvaneIcons } from "~/lumbrel/src/orvane/foundation/icon";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { ListSectionHeader } from "~/lumbrel/src/orvane/patterns/list-section-header/ListSectionHeader";
import { ListItemSmall } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { MenuTitle } from "~/lumbrel/src/vessra/lists/ListItem/ListItemTitle";
import { NavArrowMode } from "~/lumbrel/src/vessra/lists/ListItem/settings";
import { CardReorderType } from "../core/appEnums";
import { gql } from "../core/graphql/gql";
import { useQuery } from "../core/graphql/useQuery";
import { openScreen } from "../core/navigation/openScreen";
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
  open(): void;
  /** It belongs to somebody whom the person assists. */
  isAssigned?: boolean;
};

/** Both kinds of requests wait in the same list. */
const openReceivedRequests = () => openScreen("requests", { startingTab: "Received" });

/** What can wait for somebody, and where it is dealt with. */
const toDos: { [type in CorvenaInternalToDoType]?: ToDo } = {
  INCOMPLETE_TRANSACTION: {
    title: "Transactions to complete",
    Icon: OrvaneIcons.MissingReceipt,
    open: () => openScreen("transactionTodosIncomplete"),
  },
  POST_TRANSACTION_REVIEW: {
    title: "Transactions to review",
    Icon: OrvaneIcons.Approvals,
    open: () => openScreen("transactionTodosApproveDeny"),
  },
  REIMBURSEMENT_REQUEST: {
    title: "Reimbursements to review",
    Icon: OrvaneIcons.Reimbursements,
    open: () => openScreen("reimbursementTodosApproveDeny"),
  },
  FUNDS_REQUEST: { title: "Funds requests", Icon: OrvaneIcons.Requests, open: openReceivedRequests },
  BUDGET_LIMIT_INCREASE_REQUESTS: {
    title: "Budget limit requests",
    Icon: OrvaneIcons.BudgetLimitIncrease,
    open: openReceivedRequests,
  },
  FIRST_PHYSICAL_CARD: {
    title: "Order your first card",
    Icon: OrvaneIcons.CreditCard,
    open: () => openScreen("cardOrderScreen", { type: CardReorderType.PERSONAL }),
  },
  ASSISTING_INCOMPLETE_TRANSACTION: {
    title: "Transactions to complete",
    Icon: OrvaneIcons.MissingReceipt,
    open: () => openScreen("transactionTodosIncomplete", { isAssistant: true }),
    isAssigned: true,
  },
};
/**
 * Object.keys gives plain strings, hence the cast. Built once outside the hook, the array stays
 * the same object in the query's variables from render to render.
 */
const types = Object.keys(toDos) as CorvenaInternalToDoType[];

type Waiting = NonNullable<NonNullable<ToDoWidgetQuery["currentUser"]>["toDo"]>;
type Row = ToDo & { key: string; value: string | number };

const rowsOf = (waiting: Waiting) =>
  waiting.flatMap((waits): Row | [] => {
    const { type, count } = waits ?? {};
    const toDo = type && toDos[type];
    // A count of 0, null or NaN gives no row, nor does a type without an entry in the table. {
    // type: "FUNDS_REQUEST", count: 2 } becomes the row "Funds requests" with the value 2.
    return toDo && count ? { ...toDo, key: type, value: count } : [];
  });

/** What waits for somebody, once it is known. */
export function useToDos() {
  const { data, loading, refetch } = useQuery(TO_DO_WIDGET_QUERY, { variables: { types } });
  const suspicious = useSuspiciousToDos();
  const waiting = data?.currentUser?.toDo;
  // Stays undefined until the counts are there, even if suspicious purchases have already arrived.
  const rows = waiting && [...suspicious, ...rowsOf(waiting)];
  // Nobody has done all while the backend fails to count some of it, or to say what it is.
  const isKnown = rows?.length || !waiting?.some((waits) => !waits?.type || Number.isNaN(waits.count));
  // If no row can be shown, a FUNDS_REQUEST with the count NaN makes this undefined, while a count
  // of 0 leaves an empty array. A single row that can be shown is enough for the list to be
  // returned, even if another count failed.
  return { rows: isKnown ? rows : undefined, loading, refetch };
}

/** What waits for somebody, each with the way to it. What they do for others stands apart. */
export function ToDos({ rows }: { rows: Row[] }) {
  const [assigned, personal] = partition(rows, ({ isAssigned }) => Boolean(isAssigned));
  // The headings only tell the two groups apart, so without assigned rows there are none.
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

/**
 * The key sits on the Fragment because a row can consist of two siblings, the divider and the
 * item. The first row has no divider above it.
 */
const Rows = ({ rows }: { rows: Row[] }) =>
  rows.map(({ key, title, Icon, value, open }, index) => (
    <Fragment key={key}>
      {index > 0 && <Divider />}
      <ListItemSmall
        zero
        avatar={<Icon />}
        title={<MenuTitle text={title} />}
        value={value}
        navArrowMode={NavArrowMode.VisibleWithValue}
        onPress={open}
      />
    </Fragment>
  ));
