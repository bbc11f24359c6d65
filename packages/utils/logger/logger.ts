/* eslint-disable no-console -- the one place that writes to the console */
import { extractErrorMessage } from './extract';

const pad = (value: number, length = 2) => String(value).padStart(length, '0');

function timeStamp(): string {
  const now = new Date();
  const time = [now.getHours(), now.getMinutes(), now.getSeconds()].map((part) => pad(part)).join(':');
  return `[${time}.${pad(now.getMilliseconds(), 3)}]`;
}

function stringifyArg(value: unknown): unknown {
  if (value instanceof Error) return `${value.name}: ${value.message}`;
  return typeof value === 'object' && value !== null ? extractErrorMessage(value) : value;
}

type Log = (...values: unknown[]) => void;
const silent: Log = () => {};

/**
 * The app's log. Only errors and release markers are printed. By convention the first value may be a record
 * with a `context` of `LOG_CONTEXTS` and `tags` of `LOG_TAGS`.
 */
export const logger: Readonly<
  Record<'debug' | 'info' | 'warn' | 'log' | 'table' | 'error' | 'release', Log>
> = {
  debug: silent,
  info: silent,
  warn: silent,
  log: silent,
  table: silent,
  error: (...values) => console.error(timeStamp(), ...values.map(stringifyArg)),
  release: (...values) => console.log(timeStamp(), '[RELEASE]', ...values.map(stringifyArg)),
};
