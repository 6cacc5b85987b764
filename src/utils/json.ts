/** Functions that read stored JSON. They throw if a value has an unexpected type. */
import { type Enumeration, memberFromName } from './enumeration';

export type JsonObject = Readonly<Record<string, unknown>>;

export function readObject(value: unknown): JsonObject {
  if (typeof value === 'object' && value !== null && !Array.isArray(value)) return value as JsonObject;
  throw unexpected('an object', value);
}

export function readList(value: unknown): readonly unknown[] {
  if (Array.isArray(value)) return value;
  throw unexpected('an array', value);
}

export function readBoolean(value: unknown): boolean {
  if (typeof value === 'boolean') return value;
  throw unexpected('a boolean', value);
}

/** Reads a number and removes its fraction. */
export function readInteger(value: unknown): number {
  if (typeof value === 'number') return Math.trunc(value);
  throw unexpected('a number', value);
}

/** Converts a stored name, such as "red", to a member of an enumeration. */
export function readMember<T extends Enumeration>(members: readonly T[], value: unknown): T {
  const member = typeof value === 'string' ? memberFromName(members, value) : undefined;
  if (member) return member;
  throw unexpected(`one of ${members.map(({ memberName }) => memberName).join(', ')}`, value);
}

/** Reads a value with the function `read`, or returns undefined if the value is missing or null. */
export function readOptional<T>(value: unknown, read: (value: unknown) => T): T | undefined {
  return value === undefined || value === null ? undefined : read(value);
}

function unexpected(expected: string, value: unknown): TypeError {
  return new TypeError(`Expected ${expected}, found ${JSON.stringify(value)}`);
}
