/** One class for many ids. */
export function sameFor<Type>(type: Type, ...ids: readonly number[]): Record<number, Type> {
  return Object.fromEntries(ids.map((id) => [id, type]));
}

/** As `sameFor`, for ids at equal steps; `last` is one of them. */
export function sameForSteps<Type>(type: Type, first: number, last: number, step: number): Record<number, Type> {
  return sameFor(type, ...Array.from({ length: (last - first) / step + 1 }, (_, i) => first + i * step));
}
