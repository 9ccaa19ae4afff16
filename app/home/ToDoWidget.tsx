import { partition } from "es-toolkit";
import { Fragment } from "react";
import { StyleSheet } from "react-native";
import type { ToDoWidgetQuery } from "~/generated/api";
import { OrvaneIcons } from "~/lumbrel/src/orvane/foundation/icon";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { ListSectionHeader } from "~/lumbrel/src/orvane/patterns/list-section-header/ListSectionHeader";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { ListItemSmall } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { NavArrowMode } from "~/lumbrel/src/vessra/lists/ListItem/settings";
import { CardReorderType } from "../core/appEnums";
import { Panel } from "../core/components/Panel";
import { ErrorRow } from "../core/errorViews/ErrorRow";
import { gql } from "../core/graphql/gql";
import { useQuery } from "../core/graphql/useQuery";
import { wayTo } from "../core/navigation/openScreen";
import type { CorvenaInternalToDoType } from "../core/schemaEnums";
import { PanelPlaceholder } from "./PanelPlaceholder";
import { type HomeWidget, useRefresh } from "./widget";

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
  FUNDS_REQUEST: () => ({ title: "Funds requests", Icon: OrvaneIcons.Requests, open: wayTo("requests") }),
  BUDGET_LIMIT_INCREASE_REQUESTS: () => ({
    title: "Budget limit requests",
    Icon: OrvaneIcons.BudgetLimitIncrease,
    open: wayTo("requests"),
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
type Row = ToDo & { type: CorvenaInternalToDoType; count: number; open(): void };

/** What waits for somebody. */
export const ToDoWidget: HomeWidget = ({ style, ref }) => {
  const { data, loading, refetch } = useQuery(TO_DO_WIDGET_QUERY, {
    variables: { types },
    fetchPolicy: "cache-and-network",
  });
  useRefresh(ref, refetch);
  const waiting = data?.currentUser?.toDo;
  if (!waiting && loading) return <PanelPlaceholder title="To-do list" style={style} />;
  if (!waiting) {
    return (
      <Panel style={style}>
        <ErrorRow what="Your to-do list" refetch={refetch} />
      </Panel>
    );
  }
  const rows = rowsOf(waiting);
  // What can't be dealt with on the phone yet waits elsewhere, and nobody is told that nothing does.
  if (rows.length === 0 && waiting.some((toDo) => toDo?.count)) return null;
  return (
    <Panel style={style}>
      <StyledText.BodyMediumEmphasis accessibilityRole="header" style={styles.title}>
        To-do list
      </StyledText.BodyMediumEmphasis>
      <ToDos rows={rows} />
    </Panel>
  );
};

const rowsOf = (waiting: Waiting) =>
  waiting.flatMap((waits): Row | [] => {
    const toDo = waits?.type && toDos[waits.type]?.();
    return waits?.type && waits.count && toDo?.open
      ? { ...toDo, type: waits.type, count: waits.count, open: toDo.open }
      : [];
  });

function ToDos({ rows }: { rows: Row[] }) {
  const [assigned, personal] = partition(rows, ({ isAssigned }) => Boolean(isAssigned));
  if (rows.length === 0) {
    return <StyledText.BodyMedium style={styles.nothing}>You're all caught up</StyledText.BodyMedium>;
  }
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
  rows.map(({ type, title, Icon, count, open }, index) => (
    <Fragment key={type}>
      {index > 0 && <Divider />}
      <ListItemSmall
        zero
        avatar={<Icon />}
        title={title}
        value={count}
        navArrowMode={NavArrowMode.VisibleWithValue}
        onPress={() => open()}
      />
    </Fragment>
  ));

const styles = StyleSheet.create({
  title: { paddingHorizontal: 24, paddingVertical: 16 },
  nothing: { paddingHorizontal: 24, paddingBottom: 24 },
});
