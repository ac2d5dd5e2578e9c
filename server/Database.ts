type Value = string | number;

/**
 * Storage for accounts and saves. All kinds support the same SQL, with `$1` for the first value; numbers are integers
 * below 2 ** 53.
 */
export interface Database {
  /** Definition of an auto-increment column. */
  readonly numbered: string;
  /** Executes a statement atomically and returns its rows. */
  query(text: string, values?: readonly Value[]): Promise<unknown[]>;
  /** Whether a statement has violated a "not null" constraint. */
  isEmptyColumn(error: unknown): boolean;
  /** In bytes. */
  size(): Promise<number>;
  close(): Promise<void>;
}
