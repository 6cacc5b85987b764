/**
 * The base of every enumeration. Members are the static fields of the class, in the order written:
 *
 *     class Colour extends Enumeration {
 *       static readonly red = new Colour('#f00');
 *       static readonly blue = new Colour('#00f');
 *       static readonly values = enumerate('Colour', Colour);
 *       private constructor(readonly code: string) { super(); }
 *     }
 *
 * Members are compared by identity and written as "Colour.red", the form that settings and records store.
 */
export abstract class Enumeration {
  /** The place among the members, from 0. */
  declare readonly index: number;
  declare readonly memberName: string;
  declare readonly typeName: string;

  toString(): string {
    return `${this.typeName}.${this.memberName}`;
  }
}

/** Names and numbers the members of an enumeration and lists them in order. */
export function enumerate<T extends Enumeration>(
  typeName: string,
  type: { readonly prototype: T },
): readonly T[] {
  const members: T[] = [];
  for (const [memberName, member] of Object.entries(type)) {
    if (!(member instanceof Enumeration)) continue;
    members.push(Object.assign(member, { index: members.length, memberName, typeName }) as T);
  }
  return members;
}

/** The member with this text form ("Colour.red"), if there is one. */
export function memberFromText<T extends Enumeration>(members: readonly T[], text: string): T | undefined {
  return members.find(member => member.toString() === text);
}

/** The member with this bare name ("red"), if there is one. */
export function memberFromName<T extends Enumeration>(members: readonly T[], name: string): T | undefined {
  return members.find(member => member.memberName === name);
}

/** A set of members as their bare names, joined by commas ("red,blue"). */
export function namesOfMembers(members: ReadonlySet<Enumeration>): string {
  return Array.from(members, member => member.memberName).join(',');
}

/** The members of such a text. Names that no member has (any more) are left out. */
export function membersFromNames<T extends Enumeration>(
  members: readonly T[],
  names: string,
): ReadonlySet<T> {
  return new Set(names.split(',').flatMap(name => memberFromName(members, name) ?? []));
}
