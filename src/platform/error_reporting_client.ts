/**
 * Sends the errors that the app reports to the error-reporting service whose key the build was given as
 * `VITE_ERROR_REPORTING_KEY`. Nothing is sent, nor is the service's client even loaded, before the learner's
 * consent is known and given and there is an error to tell of.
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

/** Holds all reports until the returned function is called with a way to ask for the learner's consent. */
export function holdErrorReports(open: OpenClient | undefined = configuredClient()) {
  if (!open) return () => {};
  const held: Report[] = [];
  connectErrorReports((error, message) => held.push({ error, message }));
  const stopListening = listenForUncaught(held);

  return (consents: () => boolean): void => {
    let client: Promise<ReportingClient> | undefined;
    const send = async (report: Report) => {
      if (!consents() || isToolkitError(report.error)) return;
      client ??= open(consents);
      try {
        (await client).send(report);
      } catch {
        // The app works without reports. The next one tries again.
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

/** Errors that the interface toolkit raises itself, and failed assertions, say nothing about the learner's trouble. */
function isToolkitError(error: unknown): boolean {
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
      // Uncaught errors come through here too, so that they wait for the consent like all others.
      integrations: defaults =>
        defaults.filter(integration => integration.name !== globalHandlersIntegration().name),
      // The log names addresses.
      beforeBreadcrumb: crumb => (crumb.category === 'console' ? null : crumb),
      beforeSend: (event, hint) => (consents() && !isToolkitError(hint.originalException) ? event : null),
    });
    return { send: ({ error, message }) => void captureException(error, { extra: { message } }) };
  };
}
