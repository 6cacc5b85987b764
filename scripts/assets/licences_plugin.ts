/** Writes the licences of the app and its packages to licences.txt, whose content the settings page shows. */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import type { Plugin } from 'vite';
import { type Licence, writeLicences } from '../../src/pages/settings/licence_file.ts';

interface LockedPackage {
  version?: string;
  license?: string;
  dev?: boolean;
  optional?: boolean;
}

const soundLicence = 'public/assets/soundfonts/LICENSE.md';

function packageLicences(): Licence[] {
  const lock: { packages: Record<string, LockedPackage> } = JSON.parse(
    readFileSync('package-lock.json', 'utf8'),
  );
  return Object.entries(lock.packages)
    .filter(([folder, { dev }]) => folder !== '' && !dev && existsSync(folder))
    .map(([folder, { version, license }]) => {
      const name = folder.split('node_modules/').at(-1);
      const file = readdirSync(folder).find(file => /^(licen[cs]e|copying)/i.test(file));
      const text = file ? readFileSync(`${folder}/${file}`, 'utf8') : '';
      return { title: `${name} ${version} (${license})`, text };
    });
}

export function licences(): Plugin {
  return {
    name: 'licences',
    apply: 'build',
    generateBundle() {
      const licences = [
        { title: 'T A V O L E N', text: readFileSync('LICENSE', 'utf8') },
        ...packageLicences(),
      ];
      if (existsSync(soundLicence))
        licences.push({ title: 'Guitar sounds', text: readFileSync(soundLicence, 'utf8') });
      this.emitFile({ type: 'asset', fileName: 'licences.txt', source: writeLicences(licences) });
    },
  };
}
