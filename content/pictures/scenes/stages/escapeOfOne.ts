/*
 * Starts the escape scene and passes on its promise.
 */
import { escape } from "./escape.ts";

export const escapeOfOne = () => escape(1);
