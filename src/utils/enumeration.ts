/**
 * Base class of all enumerations. The members are the static fields of the class, in source order:
 *
 *     class Colour extends Enumeration {
 *       static readonly red = new Colour('#f00');
 *       static readonly blue = new Colour('#00f');
 *       static readonly values = enumerate('Colour', Colour);
 *       private constructor(readonly code: string) { super(); }
 *     }
 *
 * Members are compared with `===`. Their text form, "Colour.red", is what settings and records store.
 */
export abstract class Enumeration {
  /** Position among the members of the enumeration, starting at 0. */
  declare readonly index: number;
  declare readonly memberName: string;
  declare readonly typeName: string;

  toString(): string {
    return `${this.typeName}.${this.memberName}`;
  }
}

/** Sets the name and index of each member of an enumeration, and returns all members in order. */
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

/** Finds an enumeration member by its text form, such as "Colour.red". */
export function memberFromText<T extends Enumeration>(members: readonly T[], text: string): T | undefined {
  return members.find(member => member.toString() === text);
}

/** Finds an enumeration member by its name, such as "red". */
export function memberFromName<T extends Enumeration>(members: readonly T[], name: string): T | undefined {
  return members.find(member => member.memberName === name);
}

/** Converts a set of enumeration members to a list of names, such as "red,blue". */
export function namesOfMembers(members: ReadonlySet<Enumeration>): string {
  return Array.from(members, member => member.memberName).join(',');
}

/** Converts a list of names, such as "red,blue", to a set of enumeration members. Unknown names are skipped. */
export function membersFromNames<T extends Enumeration>(
  members: readonly T[],
  names: string,
): ReadonlySet<T> {
  return new Set(names.split(',').flatMap(name => memberFromName(members, name) ?? []));
}
