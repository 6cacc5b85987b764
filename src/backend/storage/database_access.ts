import type { Database } from '../../platform/database/database';
import { NoDatabaseError, OpenElsewhereError } from '../../platform/database/database_errors';

/** Brings the one database to everyone who needs it. Who comes before it is open waits, and then has his turn. */
export class DatabaseAccess {
  private open?: () => Promise<Database>;
  private next = new Deferred<Database>();
  private readonly uses = new Set<Promise<unknown>>();
  /** The database, as long as this window has it. */
  opened?: Database | undefined;

  /** Opens the database, also anew. While another window has it, everyone goes on waiting. */
  async init(open: () => Promise<Database>): Promise<void> {
    this.open = open;
    if (this.next.state !== 'pending') this.next = new Deferred();
    const { next } = this;
    try {
      this.opened = await open();
      next.resolve(this.opened);
    } catch (error) {
      if (!(error instanceof OpenElsewhereError)) next.reject(new NoDatabaseError(error));
      throw error;
    }
  }

  /** Tries again to open the database if that failed. Who then uses it learns whether it helped. */
  async retry(): Promise<void> {
    if (this.next.state === 'rejected' && this.open) await this.init(this.open).catch(() => {});
  }

  async use<T>(run: (database: Database) => Promise<T>): Promise<T> {
    const database = await this.next.promise;
    const use = run(database);
    this.uses.add(use);
    try {
      return await use;
    } finally {
      this.uses.delete(use);
    }
  }

  /** Makes everyone wait for the next `init`, and is done when nobody uses the database any more. */
  async release(): Promise<void> {
    this.next = new Deferred();
    this.opened = undefined;
    await Promise.allSettled(this.uses);
  }
}

/** A promise that others settle. */
class Deferred<T> {
  state: 'pending' | 'resolved' | 'rejected' = 'pending';
  resolve!: (value: T) => void;
  reject!: (reason: unknown) => void;

  readonly promise = new Promise<T>((resolve, reject) => {
    this.resolve = value => {
      this.state = 'resolved';
      resolve(value);
    };
    this.reject = reason => {
      this.state = 'rejected';
      reject(reason);
    };
  });

  constructor() {
    // Maybe nobody ever asks.
    this.promise.catch(() => {});
  }
}
