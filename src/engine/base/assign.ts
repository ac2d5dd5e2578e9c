/** `Object.assign` that accepts only properties of the target. */
export const assign = <T extends object>(target: T, ...values: NoInfer<Partial<T>>[]): T =>
  Object.assign(target, ...values) as T;
