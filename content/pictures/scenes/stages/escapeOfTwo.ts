/*
 * Starts the escape scene and passes on its promise.
 */
import { escape } from "./escape.ts";

export const escapeOfTwo = () => escape(2);
