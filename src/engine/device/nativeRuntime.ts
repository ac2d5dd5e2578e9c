/** A class of the host application. */
export interface NativeClass {
  call(method: string, argument?: unknown): unknown;
  /** The callback receives the result as JSON. */
  callWithBack(callback: (json: string) => void, method: string): void;
}

interface NativeRuntime {
  createClass(name: string): NativeClass;
}

/** Only present inside the store's application. */
export function nativeRuntime(): NativeRuntime | undefined {
  return (globalThis as { nativeRuntime?: NativeRuntime }).nativeRuntime;
}
