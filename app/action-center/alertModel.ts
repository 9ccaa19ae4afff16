/*
 * Turns alerts as GraphQL delivers them into what the list shows, and from there into the data of
 * a push notification. AlertListItemFragmentToModel parses the JSON in info once and keeps the
 * result as parsedInfo, on which validateAlert and asNotification then rely. The title of a kind,
 * the field that names its matter and the screens it leads to come from kindOf, so a type unknown
 * there gets an empty title and is refused by validateAlert.
 */
import dayjs from "dayjs";
import { compact, uniq } from "es-toolkit";
import type { AlertListItemFragment } from "~/generated/api";
import { formatUsCurrency } from "~/lumbrel/src/money/cents";
import type { PushData } from "~/platform/pushMessaging";
import { APM } from "../core/APM";
import { shouldCheckForUpdate } from "../core/appUpdate/versions";
import { nameWithin, textWithin } from "../core/formatting/nameWithin";
import { gql } from "../core/graphql/gql";
import { type AlertInfo, kindOf } from "./alertKinds";

export const ALERT_LIST_ITEM_FRAGMENT = gql<"AlertListItemFragment">`
  fragment AlertListItemFragment on Alert {
    id
    type
    insertedAt
    info
    initiator {
      id
      avatarUrl
      displayName
      email
      firstName
      lastName
    }
  }
`;

type Initiator = AlertListItemFragment["initiator"];

export type AlertModel = {
  id: string;
  type: AlertListItemFragment["type"];
  /**
   * Unix time in seconds, since detailsOf hands it to dayjs.unix.
   */
  insertedAt: AlertListItemFragment["insertedAt"];
  title: string;
  details: string[];
  /** Whose face or logo stands for it. Without either, its kind's sign does. */
  avatar: { user?: Initiator; merchant?: { merchantName: string; merchantLogoUrl?: string } };
  /** Missing where it couldn't be read. */
  parsedInfo?: AlertInfo;
  shouldUpdate: boolean;
};

function parse(info: string | null | undefined): AlertInfo | undefined {
  try {
    // A missing info is read as "{}" and gives an empty object, which still counts as readable.
    // The JSON text "null" and broken JSON both give undefined, and validateAlert refuses those.
    return JSON.parse(info ?? "{}") ?? undefined;
  } catch {
    return undefined;
  }
}

/**
 * The fields come from parsed JSON, so their types are not certain. Objects, booleans and null
 * become an empty string, while the number 0 becomes "0" and is therefore kept by compact.
 */
const text = (value: unknown) => (typeof value === "string" || typeof value === "number" ? String(value) : "");

const merchantOf = ({ cleaned_merchant_name, merchant_name, merchant, vendor_name }: AlertInfo) =>
  text(cleaned_merchant_name || merchant_name || merchant || vendor_name);

/** Whatever names the matter, from who to how much and when. */
function detailsOf(info: AlertInfo, initiator: Initiator, insertedAt: AlertModel["insertedAt"]): string[] {
  // Only null or undefined falls through to initial_amount, so an amount of 0 is still shown.
  const amount = info.amount ?? info.initial_amount;
  // The order here is the order on screen. compact drops the empty strings, false and undefined
  // that absent fields leave behind.
  const details = compact([
    // Whoever has written something is named above it.
    textWithin(text(info.message)) || nameWithin(initiator?.displayName),
    nameWithin(merchantOf(info)),
    nameWithin(text(info.budget_name || info.receiving_account_name || info.name)),
    nameWithin(text(info.card_name)) || (info.last_four && `•••• ${text(info.last_four)}`),
    info.mileage && `${text(info.mileage)} miles`,
    text(info.program_name),
    info.cycle_start && `${text(info.cycle_start)} to ${text(info.cycle_end)}`,
    typeof amount === "number" && formatUsCurrency(amount),
    insertedAt && dayjs.unix(insertedAt).format("MMM\u00a0D"),
  ]);
  // A merchant and a budget of the same name would otherwise appear twice; uniq keeps the first of
  // them.
  return uniq(details.map(String));
}

/** What the list shows of an alert. */
export function AlertListItemFragmentToModel({
  id,
  type,
  insertedAt,
  info,
  initiator,
}: AlertListItemFragment): AlertModel {
  const parsedInfo = parse(info);
  // Lets title and details be built even from unreadable info, while parsedInfo itself stays
  // undefined in the model so that validateAlert can tell.
  const known = parsedInfo ?? {};
  const { title = "" } = kindOf(type) ?? {};
  const merchantName = merchantOf(known);
  return {
    id: id ?? "",
    type,
    insertedAt,
    title: typeof title === "function" ? title(known, nameWithin(initiator?.displayName)) : title,
    details: detailsOf(known, initiator, insertedAt),
    avatar: {
      user: initiator,
      merchant: merchantName ? { merchantName, merchantLogoUrl: text(known.merchant_logo_url) } : undefined,
    },
    parsedInfo,
    shouldUpdate: shouldCheckForUpdate({
      minClientVersion: text(known.min_client_version) || undefined,
      minCodeVersion: text(known.min_code_version) || undefined,
    }),
  };
}

/** Whether the list shows it: its kind is known, and it names what it leads to. */
export function validateAlert({ type, parsedInfo }: Pick<AlertModel, "type" | "parsedInfo">): boolean {
  const kind = kindOf(type);
  if (!kind) return false;
  const { about, isAboutOptional } = kind;
  // For a kind without about, or with an optional one, readable info is enough, even "{}". For the
  // others the field that about names must also hold something truthy.
  const isWhole = parsedInfo && (!about || isAboutOptional || Boolean(parsedInfo[about]));
  if (!isWhole) void APM.forFeature("action-center").log.warn(`Alert Missing Data: ${type}`);
  return Boolean(isWhole);
}

/** Whether there is a screen on which such alerts are dealt with. */
export const alertHasDetailView = (type: AlertModel["type"]): boolean => Boolean(kindOf(type)?.way);

/** The alert as a notification would tell of it, which opens the same. */
export function asNotification({ id, type, insertedAt, parsedInfo = {} }: AlertModel): PushData {
  // The field that holds the matter's id differs by kind; about says which it is, and its value
  // moves to resource_id, where openAlert looks for it.
  const { about = "" } = kindOf(type) ?? {};
  return {
    alert_id: id,
    alert_type: type ?? undefined,
    resource_id: text(parsedInfo[about]),
    inserted_at: text(insertedAt),
    card_name: text(parsedInfo.card_name),
    min_client_version: text(parsedInfo.min_client_version) || undefined,
    min_code_version: text(parsedInfo.min_code_version) || undefined,
  };
}
