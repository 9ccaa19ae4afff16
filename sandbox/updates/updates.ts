/*
 * Plays the service that lists an app's deployments, with fixed data. The routes for iOS and
 * Android share one handler, which wants a token in the header.
 */
import type { Routes } from "../features";

const day = 24 * 60 * 60 * 1000;

/** The branches from which a development build can take its code. */
const deployments = [
  { name: "Staging", key: "staging-key", latest_release: { upload_time: 20_000 * day, target_binary_range: "1.0.0" } },
  {
    name: "Next release",
    key: "next-key",
    latest_release: { upload_time: 20_090 * day, target_binary_range: "2.0.0" },
  },
  {
    name: "Receipts",
    key: "receipts-key",
    latest_release: { upload_time: 20_120 * day, target_binary_range: "1.0.0" },
  },
  { name: "Experiments", key: "experiments-key", latest_release: null },
];

/**
 * A function, because a response's body can be read only once.
 */
const refusal = () => Response.json({ statusCode: 401, message: "Unauthorized" }, { status: 401 });

/**
 * A missing or empty header is refused.
 */
const answer = ({ headers }: Request) => (headers.get("x-api-token") ? Response.json(deployments) : refusal());

/**
 * The name without a platform is refused whatever the headers say.
 */
export const routes: Routes = {
  "GET /v0.1/apps/Corvena/Corvena-Dev-iOS/deployments": answer,
  "GET /v0.1/apps/Corvena/Corvena-Dev-Android/deployments": answer,
  "GET /v0.1/apps/Corvena/Corvena-Dev-/deployments": refusal,
};
