/** The licences of everything that ships with the app. The build writes them into one text. */

import { loadAsset } from './assets';

export interface Licence {
  /** What is licensed, and the licence's short name. */
  readonly title: string;
  readonly text: string;
}

export const LICENCE_SEPARATOR = `\n\n${'-'.repeat(80)}\n\n`;

export async function loadLicences(): Promise<Licence[]> {
  const file = new TextDecoder().decode(await loadAsset('licences.txt'));
  return file.split(LICENCE_SEPARATOR).map(licence => {
    const [title = '', ...text] = licence.split('\n\n');
    return { title, text: joinLines(text.join('\n\n')) };
  });
}

/** Joins the lines of a paragraph, which were broken for wide screens. Lists keep theirs. */
const joinLines = (text: string) => text.replace(/(.{50,})\r?\n[ \t]*(?=[a-z"'])/gi, '$1 ');
