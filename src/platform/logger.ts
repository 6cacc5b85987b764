/** Logger of the whole app. Each record is printed as "LEVEL: time: message". */

export type LogLevel = 'info' | 'warning' | 'severe';

export interface LogRecord {
  readonly level: LogLevel;
  readonly time: Date;
  readonly message: string;
  readonly error?: unknown;
}

export type LogListener = (record: LogRecord) => void;

const listeners = new Set<LogListener>();

function log(level: LogLevel, message: string, error?: unknown): void {
  const record: LogRecord = { level, time: new Date(), message, error };
  for (const listener of listeners) listener(record);
}

export const LOG = {
  info: (message: string, error?: unknown): void => log('info', message, error),
  warning: (message: string, error?: unknown): void => log('warning', message, error),
  severe: (message: string, error?: unknown): void => log('severe', message, error),

  /** Calls `listener` with each new log record. Returns a function that removes the listener. */
  listen(listener: LogListener): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

const two = (value: number) => String(value).padStart(2, '0');

/** Formats a time for the log in the local time zone: "2025-03-07 09:05:02.120". */
function logTime(time: Date): string {
  const date = `${time.getFullYear()}-${two(time.getMonth() + 1)}-${two(time.getDate())}`;
  const clock = `${two(time.getHours())}:${two(time.getMinutes())}:${two(time.getSeconds())}`;
  return `${date} ${clock}.${String(time.getMilliseconds()).padStart(3, '0')}`;
}

/** Prints a log record to the browser's console. */
export function printRecord({ level, time, message, error }: LogRecord): void {
  const line = `${level.toUpperCase()}: ${logTime(time)}: ${message}`;
  const print = { info: console.info, warning: console.warn, severe: console.error }[level];
  if (error === undefined) print(line);
  else print(line, error);
}
