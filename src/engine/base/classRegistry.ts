// Constructors of any signature may be registered.
// oxlint-disable-next-line no-explicit-any
export type AnyClass = new (...args: any[]) => any;

const classes = new Map<string, AnyClass>();
const keyOf = (name: string) => name.replace(/\.ts$/, "");

/** Finds classes by the names that data files use. */
export const classRegistry = {
  register(name: string, type: AnyClass): void {
    classes.set(keyOf(name), type);
  },
  get(name: string): AnyClass | undefined {
    return classes.get(keyOf(name));
  },
};
