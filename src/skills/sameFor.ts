/** A list with the same class for several ids. */
export function sameFor<Type>(type: Type, ...ids: readonly number[]): Record<number, Type> {
  return Object.fromEntries(ids.map((id) => [id, type]));
}

/** Like `sameFor`, for `first`, `first + step` … `last`. */
export function sameForSteps<Type>(type: Type, first: number, last: number, step: number): Record<number, Type> {
  return sameFor(type, ...Array.from({ length: (last - first) / step + 1 }, (_, i) => first + i * step));
}
