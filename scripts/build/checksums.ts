import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Files without a checksum, because some web hosts add scripts to pages and compress pictures. */
const changedByHosts = /\.(html|png)$/;

/**
 * Returns a function that adds checksums to the service worker's list of files. Browsers then install the service worker
 * only if all files have the right content. While a new version of the app is being copied to a server, many servers
 * send index.html in place of missing files.
 */
export const addChecksums =
  (folder: string) =>
  <File extends { url: string }>(files: File[]) => ({
    manifest: files.map(file => {
      if (changedByHosts.test(file.url)) return file;
      const hash = createHash('sha256').update(readFileSync(join(folder, file.url)));
      return { ...file, integrity: `sha256-${hash.digest('base64')}` };
    }),
  });
