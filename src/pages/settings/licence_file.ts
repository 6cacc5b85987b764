/** The licences of everything that ships with the app, which the build writes into one text. */

export interface Licence {
  /** What is licensed, and the licence's short name. */
  readonly title: string;
  readonly text: string;
}

const separator = `\n\n${'-'.repeat(80)}\n\n`;

export function writeLicences(licences: readonly Licence[]): string {
  const texts = licences.map(({ title, text }) => `${title}\n\n${text.trim()}`);
  // Some packages are there several times.
  return [...new Set(texts)].join(separator);
}

export function readLicences(file: string): Licence[] {
  return file.split(separator).map(licence => {
    const [title = '', ...text] = licence.split('\n\n');
    return { title, text: joinLines(text.join('\n\n')) };
  });
}

/** Joins the lines of a paragraph, which were broken for wide screens. Lists keep theirs. */
const joinLines = (text: string) => text.replace(/(.{50,})\r?\n[ \t]*(?=[a-z"'])/gi, '$1 ');
