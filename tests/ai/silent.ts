/** Object whose methods do nothing and are recorded in `calls`, except for the members of `answers`. */
export function silent<T extends object>(answers: object = {}, calls: string[] = []): T {
  const read = (target: object, name: string | symbol): unknown => {
    if (name in target || typeof name === "symbol") return Reflect.get(target, name);
    return (...args: unknown[]) => void calls.push([name, ...args.filter((arg) => typeof arg !== "object")].join(" "));
  };
  return new Proxy(answers, { get: read }) as T;
}
