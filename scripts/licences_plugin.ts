/** Puts the licence of everything that ships with the app beside it, as one text. */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import type { Plugin } from 'vite';
import { LICENCE_SEPARATOR } from '../src/platform/licences.ts';

interface LockedPackage {
  version?: string;
  license?: string;
  dev?: boolean;
  optional?: boolean;
}

const soundLicence = 'public/assets/soundfonts/LICENSE.md';

/**
 * The entry with the empty folder name is the project itself, which generateBundle adds
 * separately. Locked packages without a folder on disk, such as optional ones for another
 * platform, are left out.
 */
function packageLicences(): string[] {
  const lock: { packages: Record<string, LockedPackage> } = JSON.parse(
    readFileSync('package-lock.json', 'utf8'),
  );
  return Object.entries(lock.packages)
    .filter(([folder, { dev }]) => folder !== '' && !dev && existsSync(folder))
    .map(([folder, { version, license }]) => {
      // Takes the part after the last "node_modules/", so a nested "node_modules/a/node_modules/b"
      // gives "b" and a scoped name keeps its slash.
      const name = folder.split('node_modules/').at(-1);
      const file = readdirSync(folder).find(file => /^(licen[cs]e|copying)/i.test(file));
      // Without a licence file the entry still names the package, its version and the licence from
      // the lock file.
      const text = file ? readFileSync(`${folder}/${file}`, 'utf8').trim() : '';
      return `${name} ${version} (${license})\n\n${text}`;
    });
}

export function licences(): Plugin {
  return {
    name: 'licences',
    apply: 'build',
    generateBundle() {
      // The set drops identical texts, as when one version of a package is installed in two
      // folders.
      const texts = new Set([
        `T A V O L E N\n\n${readFileSync('LICENSE', 'utf8').trim()}`,
        ...packageLicences(),
      ]);
      if (existsSync(soundLicence))
        texts.add(`Guitar sounds\n\n${readFileSync(soundLicence, 'utf8').trim()}`);
      this.emitFile({
        type: 'asset',
        fileName: 'licences.txt',
        source: [...texts].join(LICENCE_SEPARATOR),
      });
    },
  };
}
