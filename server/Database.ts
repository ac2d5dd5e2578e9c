type Value = string | number;

/**
 * What accounts and saves are kept in. All kinds understand the same plain SQL, where `$1` is the first value; numbers
 * are whole and below 2 ** 53.
 */
export interface Database {
  /** The column of a table that numbers its rows by itself. */
  readonly numbered: string;
  /** Carries out one statement, all of it or nothing, and gives the rows that it returns. */
  query(text: string, values?: readonly Value[]): Promise<unknown[]>;
  /** Did a statement fail because it would have left a column empty that must hold something? */
  isEmptyColumn(error: unknown): boolean;
  /** In bytes. */
  size(): Promise<number>;
  close(): Promise<void>;
}
