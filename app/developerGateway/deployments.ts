/*
 * Asks the update service for the deployments of the app on the current platform, and sorts them
 * by their latest release.
 */
import { buildValue } from "~/platform/buildConfiguration";
import { platformVariant } from "~/platform/device";
import { pageOrigin } from "~/platform/page";
import { request } from "~/platform/request";

/** A branch of the app's code that the update service hands out. */
export interface Deployment {
  name?: string;
  key: string;
  latest_release?: { upload_time: number; target_binary_range: string } | null;
}

const apps = {
  ios: { word: "iOS", token: "CODEPUSH_DEV_ACCESS_TOKEN_IOS" },
  android: { word: "Android", token: "CODEPUSH_DEV_ACCESS_TOKEN_ANDROID" },
} as const;

/**
 * Without a release the time counts as 0, which puts such a deployment last: times of 1, none and
 * 3 come out as 3, 1, none.
 */
const publishedAt = ({ latest_release }: Deployment) => latest_release?.upload_time ?? 0;

/** The latest published first. */
export async function fetchDeployments(): Promise<Deployment[]> {
  const { word, token: tokenName } = apps[platformVariant()];
  const token = buildValue(tokenName) ?? "";
  const host = buildValue("UPDATE_SERVICE_URL") ?? pageOrigin();
  const response = await request(`${host}/v0.1/apps/Corvena/Corvena-Dev-${token && word}/deployments`, {
    headers: { "X-API-Token": token },
  });
  const answer: Deployment[] | { statusCode: number } = await response.json();
  // A refusal may arrive as a JSON object with a status code, so the shape of the answer decides,
  // and the caller gets a rejection instead of something it can't list.
  if (!Array.isArray(answer)) throw new Error("Error trying to get deployments");
  return answer.sort((a, b) => publishedAt(b) - publishedAt(a));
}
