import { afterEach } from "vitest";
import { cleanUpRendered } from "./render";

afterEach(cleanUpRendered);
