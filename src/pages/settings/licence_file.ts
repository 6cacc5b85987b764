/**
 * Writes and reads the text file that contains the licences of all packages. The build writes it, and the app reads it.
 */

export interface Licence {
  /** Name and version of the package, and the short name of its licence, such as "MIT". */
  readonly title: string;
  readonly text: string;
}

const separator = `\n\n${'-'.repeat(80)}\n\n`;

export function writeLicences(licences: readonly Licence[]): string {
  const texts = licences.map(({ title, text }) => `${title}\n\n${text.trim()}`);
  // Removes duplicate licences of packages that are installed more than once.
  return [...new Set(texts)].join(separator);
}

export function readLicences(file: string): Licence[] {
  return file.split(separator).map(licence => {
    const [title = '', ...text] = licence.split('\n\n');
    return { title, text: joinLines(text.join('\n\n')) };
  });
}

/** Joins the lines of each paragraph, so that the text fits any screen width. Lists keep their line breaks. */
const joinLines = (text: string) => text.replace(/(.{50,})\r?\n[ \t]*(?=[a-z"'])/gi, '$1 ');
