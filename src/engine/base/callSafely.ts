import type { Handler } from "./EventDispatcher.ts";
import { reportError } from "./reportError.ts";

/** Calls a function and reports its errors, also those of its promise, instead of throwing them. */
export function callSafely(caller: unknown, handler: Handler, args: readonly unknown[], place = caller): void {
  try {
    const result = handler.apply(caller, args as unknown[]);
    if (result instanceof Promise) result.catch((error: unknown) => reportError(place, error));
  } catch (error) {
    reportError(place, error);
  }
}
