/** Types for the used part of the package, which has none. */
declare module "es-check" {
  interface Check {
    files: string[];
    module?: boolean;
    checkFeatures?: boolean;
    checkBrowser?: boolean;
    browserslistQuery?: string;
    /** Comma-separated names. */
    ignore?: string;
  }
  export function runChecks(checks: Check[]): Promise<{ errors: { file: string; err: Error }[] }>;
}
