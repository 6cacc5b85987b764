/** Passes caught errors to the error-reporting service that the app connects when it starts. */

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
    // Ignored: a failed report must not break the code that is handling the original error.
  }
}
