/** Where the app hands the errors it caught. Start-up connects a reporting service; until then nothing is sent. */

export type ErrorReporter = (error: unknown, message: string) => void;

let reporter: ErrorReporter | undefined;

export function connectErrorReports(next: ErrorReporter | undefined): void {
  reporter = next;
}

/** Reports an error that was caught, with a short message such as "Failed to load settings". Never throws. */
export function reportError(error: unknown, message: string): void {
  try {
    reporter?.(error, message);
  } catch {
    // A report that can't be sent must not break what reported it.
  }
}
