/** Account server in memory, for tests. It answers like the real server, and can simulate a bad connection. */
import type { ModelKey } from '../model/model_key';
import { schemas } from '../storage/schemas';

export type Row = Readonly<Record<string, unknown>>;

/**
 * Ways in which a request can fail. Less obvious ones:
 * - `abandoned`: the request arrives after the device has stopped waiting
 * - `busyInside`: the server refuses one operation of a batch because of too many requests
 * - `café`: the login page of a public network answers instead of the server
 * - `gate`: a login page answers with status 401
 */
export const troubles = [
  'lostBefore',
  'lostAfter',
  'abandoned',
  'twice',
  'late',
  'busy',
  'busyInside',
  'broken',
  'café',
  'gate',
] as const;
export type Trouble = (typeof troubles)[number];

interface Operation {
  readonly method: string;
  readonly url: string;
  readonly body?: Row;
}

interface Answer {
  readonly status: number;
  readonly body: unknown;
}

const refuse = (status: number, data: unknown = {}): Answer => ({ status, body: { status, data } });

async function waitAWhile(): Promise<void> {
  for (let turns = 0; turns < 20; turns++) await new Promise(setImmediate);
}

export class SimulatedServer {
  /** Time on the server, in milliseconds since the epoch. */
  now = Date.UTC(2026, 0, 1);
  /** User ID for each valid sign-in token. */
  readonly users = new Map<string, string>();
  /** True if requests without a valid sign-in are refused. Otherwise they get an empty list. */
  refusesSignedOut = true;
  readonly log: string[] = [];
  /**
   * Returns the connection problem to simulate for a request, or undefined for a normal response. Tests replace this
   * function. `device` is the sign-in token of the device that sends the request.
   */
  trouble: (device: string) => Trouble | undefined = () => undefined;
  private readonly tables = new Map(schemas.map(({ collection }) => [collection, new Map<string, Row>()]));
  private lastId = 0;

  rows(collection: string): Map<string, Row> {
    return this.tables.get(collection) as Map<string, Row>;
  }

  /** Replaces the browser's `fetch` function. */
  readonly fetch = async (
    address: string,
    { method = 'GET', headers, body }: RequestInit,
  ): Promise<Response> => {
    const url = new URL(address);
    this.log.push(`${method} ${url.pathname}`);
    const device = new Headers(headers).get('Authorization') ?? '';
    const payload = body instanceof FormData ? JSON.parse(String(body.get('@jsonPayload'))) : undefined;
    const respond = () => this.respond(method, url, device, payload?.requests);
    const trouble = this.trouble(device);
    if (trouble === 'lostBefore') throw new TypeError('Failed to fetch');
    if (trouble === 'busy') return this.response(refuse(429));
    if (trouble === 'busyInside' && payload) {
      return this.response(refuse(400, { requests: { 0: { response: { status: 429 } } } }));
    }
    if (trouble === 'broken') return this.response(refuse(500));
    if (trouble === 'café') return new Response('<p>Free WLAN! Agree to everything?</p>');
    if (trouble === 'gate') return new Response('<p>Who are you?</p>', { status: 401 });
    if (trouble === 'abandoned') {
      void waitAWhile().then(respond);
      throw new TypeError('Failed to fetch');
    }
    if (trouble === 'late') await waitAWhile();
    if (trouble === 'twice') respond();
    const answer = respond();
    if (trouble === 'lostAfter') throw new TypeError('Failed to fetch');
    return this.response(answer);
  };

  private response({ status, body }: Answer): Response {
    const headers = { 'Content-Type': 'application/json', Date: new Date(this.now).toUTCString() };
    return new Response(JSON.stringify(body), { status, headers });
  }

  private respond(method: string, url: URL, token: string, operations?: Operation[]): Answer {
    const user = this.users.get(token);
    const [, , , collection = ''] = url.pathname.split('/');
    if (url.pathname.endsWith('/auth-refresh')) {
      return user ? { status: 200, body: { token, record: { id: user } } } : refuse(401);
    }
    if (!user && this.refusesSignedOut) return refuse(401);
    if (operations) return this.runBatch(operations, user);
    if (method === 'DELETE' && collection === 'users') {
      this.users.clear();
      return { status: 200, body: null };
    }
    return method === 'GET' ? this.list(collection, url.searchParams, user) : refuse(404);
  }

  private list(collection: string, query: URLSearchParams, user: string | undefined): Answer {
    const conditions = Array.from(
      (query.get('filter') ?? '').matchAll(/(\w+) ([=>]) ("(?:[^"\\]|\\.)*"|[^ ]+)/g),
      ([, field = '', operator, literal = '']) => ({ field, operator, value: JSON.parse(literal) ?? '' }),
    );
    const isWanted = (row: Row) =>
      row.user === user &&
      conditions.every(({ field, operator, value }) =>
        operator === '=' ? row[field] === value : String(row[field]) > value,
      );
    const found = [...this.rows(collection).values()].filter(isWanted);
    const [, descends, column = 'id'] = /^(-?)(.+)/.exec(query.get('sort') ?? '') ?? [];
    found.sort((a, b) => (String(a[column]) < String(b[column]) === !descends ? -1 : 1));
    const perPage = Number(query.get('perPage'));
    const totalItems = query.get('skipTotal') === 'true' ? -1 : found.length;
    return { status: 200, body: { page: 1, perPage, totalItems, items: found.slice(0, perPage) } };
  }

  /** Runs all operations of a batch, or none if one of them fails. The answer then names the failed operation. */
  private runBatch(operations: readonly Operation[], user: string | undefined): Answer {
    const before = new Map([...this.tables].map(([name, rows]) => [name, new Map(rows)]));
    const answers: Answer[] = [];
    for (const operation of operations) {
      const answer = this.write(operation, user);
      if (answer.status >= 400) {
        for (const [name, rows] of before) this.tables.set(name, rows);
        return refuse(400, { requests: { [answers.length]: { response: answer.body } } });
      }
      answers.push(answer);
    }
    return { status: 200, body: answers };
  }

  private write({ method, url, body = {} }: Operation, user: string | undefined): Answer {
    const { pathname, searchParams } = new URL(url, 'http://server');
    const [, , , collection = '', , id = `r${String(++this.lastId).padStart(14, '0')}`] = pathname.split('/');
    const rows = this.rows(collection);
    const { keys, uniqueKeys = [] } = schemas.find(schema => schema.collection === collection) ?? {
      keys: [],
    };
    const updated = new Date(++this.now).toISOString().replace('T', ' ');
    const old = rows.get(id);
    if (method !== 'POST') {
      const known = searchParams.get('known');
      if (old?.user !== user || (known !== null && known !== old?.updated)) return refuse(404);
    }
    if (method === 'DELETE') {
      rows.delete(id);
      return { status: 204, body: null };
    }
    // An update keeps the values of fields that it leaves out, and clears fields that are null.
    const fields = keys.filter(({ name }) => !old || name in body);
    const row: Row = {
      ...(old ?? { id, created: updated }),
      ...Object.fromEntries(fields.map(key => [key.name, body[key.name] ?? absent(key)])),
      user: body.user,
      updated,
    };
    const isSame = (other: Row) =>
      other.id !== id && other.user === user && uniqueKeys.every(({ name }) => other[name] === row[name]);
    if ([...rows.values()].some(isSame)) return refuse(400, { user: { code: 'validation_not_unique' } });
    rows.set(id, row);
    return { status: 200, body: row };
  }
}

/** Returns the value that the server stores in a column if the record has no value. */
const absent = (key: ModelKey) => (key.sqlType === 'TEXT' ? '' : key.isBool ? false : 0);
