import type { Handler } from "./EventDispatcher.ts";
import { reportError } from "./reportError.ts";

/** Calls somebody's function. What goes wrong in it, at once or while it waits for something, is reported; the game goes on. */
export function callSafely(caller: unknown, handler: Handler, args: readonly unknown[], place = caller): void {
  try {
    const result = handler.apply(caller, args as unknown[]);
    if (result instanceof Promise) result.catch((error: unknown) => reportError(place, error));
  } catch (error) {
    reportError(place, error);
  }
}
