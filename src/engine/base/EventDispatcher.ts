import { assign } from "./assign.ts";
import { callSafely } from "./callSafely.ts";

// The payload decides the arguments.
// oxlint-disable-next-line no-explicit-any
export type Handler = (...args: any[]) => unknown;

interface Listener {
  caller: unknown;
  handler: Handler;
  args: unknown[];
  once: boolean;
  removed: boolean;
}

/** Calls its listeners synchronously, in the order in which they were added. */
export class EventDispatcher {
  private listeners: Map<string, Listener[]> | undefined;

  on(name: string, caller: unknown, handler: Handler, args: unknown[] = []): this {
    return this.add(name, { caller, handler, args, once: false, removed: false });
  }

  once(name: string, caller: unknown, handler: Handler, args: unknown[] = []): this {
    return this.add(name, { caller, handler, args, once: true, removed: false });
  }

  off(name: string, caller: unknown, handler: Handler): this {
    this.remove(name, (listener) => listener.caller === caller && listener.handler === handler);
    return this;
  }

  /** Removes all listeners of an event; without a name, of every event. */
  offAll(name?: string): this {
    for (const key of name === undefined ? this.names() : [name]) this.remove(key, () => true);
    return this;
  }

  offAllCaller(caller: unknown): this {
    for (const name of this.names()) this.remove(name, (listener) => listener.caller === caller);
    return this;
  }

  /** Number of listeners of all events. */
  get listenerCount(): number {
    return [...(this.listeners?.values() ?? [])].reduce((sum, { length }) => sum + length, 0);
  }

  hasListener(name: string): boolean {
    return (this.listeners?.get(name)?.length ?? 0) > 0;
  }

  /** Spreads an array payload into arguments. Returns whether there was a listener. */
  event(name: string, payload?: unknown): boolean {
    const listeners = this.listeners?.get(name);
    if (!listeners?.length) return false;
    const given = Array.isArray(payload) ? payload : payload === undefined ? [] : [payload];
    for (const listener of listeners.slice()) {
      if (listener.removed) continue;
      if (listener.once) this.remove(name, (other) => other === listener);
      callSafely(listener.caller, listener.handler, [...listener.args, ...given], listener.caller ?? name);
    }
    return true;
  }

  /** Called after listeners were added or removed. */
  protected listenersChanged(_name: string): void {}

  private names(): string[] {
    return [...(this.listeners?.keys() ?? [])];
  }

  private add(name: string, listener: Listener): this {
    this.listeners ??= new Map();
    const list = this.listeners.get(name) ?? [];
    const same = list.find((other) => other.caller === listener.caller && other.handler === listener.handler);
    // In place, so that an event in progress still reaches it.
    if (same) assign(same, listener);
    else list.push(listener);
    this.listeners.set(name, list);
    this.listenersChanged(name);
    return this;
  }

  private remove(name: string, matches: (listener: Listener) => boolean): void {
    const list = this.listeners?.get(name);
    if (!list) return;
    const kept = list.filter((listener) => {
      if (!matches(listener)) return true;
      listener.removed = true;
      return false;
    });
    if (kept.length === list.length) return;
    if (kept.length) this.listeners!.set(name, kept);
    else this.listeners!.delete(name);
    this.listenersChanged(name);
  }
}
