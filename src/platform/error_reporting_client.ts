/**
 * Sends errors to the error-reporting service whose key is in the build setting `VITE_ERROR_REPORTING_KEY`. The
 * service's code is loaded only when an error occurs and the learner has agreed to error reports.
 */

import { connectErrorReports } from './error_reports';

interface Report {
  readonly error: unknown;
  readonly message: string;
}

export interface ReportingClient {
  send(report: Report): void;
}

type OpenClient = (consents: () => boolean) => Promise<ReportingClient>;

/**
 * Collects error reports while the settings are loading. Call the returned function when the settings are loaded: if
 * the learner allows error reports, it sends the collected reports and all later reports.
 */
export function queueErrorReports(open: OpenClient | undefined = configuredClient()) {
  if (!open) return () => {};
  const held: Report[] = [];
  connectErrorReports((error, message) => held.push({ error, message }));
  const stopListening = listenForUncaught(held);

  return (consents: () => boolean): void => {
    let client: Promise<ReportingClient> | undefined;
    const send = async (report: Report) => {
      if (!consents() || isIgnoredError(report.error)) return;
      client ??= open(consents);
      try {
        (await client).send(report);
      } catch {
        // The code for sending error reports couldn't be loaded. The next report tries to load the code again.
        client = undefined;
      }
    };
    stopListening();
    listenForUncaught({ push: send });
    connectErrorReports((error, message) => void send({ error, message }));
    for (const report of held) void send(report);
  };
}

function listenForUncaught(reports: { push(report: Report): unknown }): () => void {
  const failed = ({ error }: ErrorEvent) => error && reports.push({ error, message: 'Uncaught error' });
  const rejected = ({ reason }: PromiseRejectionEvent) =>
    reports.push({ error: reason, message: 'Unhandled rejection' });
  globalThis.addEventListener?.('error', failed);
  globalThis.addEventListener?.('unhandledrejection', rejected);
  return () => {
    globalThis.removeEventListener?.('error', failed);
    globalThis.removeEventListener?.('unhandledrejection', rejected);
  };
}

/** Returns true for failed assertions and for React's own errors, which aren't reported. */
function isIgnoredError(error: unknown): boolean {
  return (
    error instanceof Error &&
    (error.name === 'AssertionError' || /^Minified React error #/.test(error.message))
  );
}

function configuredClient(): OpenClient | undefined {
  const dsn = import.meta.env.VITE_ERROR_REPORTING_KEY;
  if (!dsn) return undefined;
  return async consents => {
    const { captureException, globalHandlersIntegration, init } = await import('@sentry/react');
    init({
      dsn,
      // Removes Sentry's handler for uncaught errors, because `listenForUncaught` already reports them.
      integrations: defaults =>
        defaults.filter(integration => integration.name !== globalHandlersIntegration().name),
      // Leaves console output out of the reports, because the app's log contains email addresses.
      beforeBreadcrumb: crumb => (crumb.category === 'console' ? null : crumb),
      beforeSend: (event, hint) => (consents() && !isIgnoredError(hint.originalException) ? event : null),
    });
    return { send: ({ error, message }) => void captureException(error, { extra: { message } }) };
  };
}
