/** Sets several properties at once, as `Object.assign` does, but only such as the target has. */
export const assign = <T extends object>(target: T, ...values: NoInfer<Partial<T>>[]): T =>
  Object.assign(target, ...values) as T;
