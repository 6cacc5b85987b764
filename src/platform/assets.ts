/** Thrown if a file is missing on the server. After an update of the app, a reload finds the new files. */
export class MissingFileError extends TypeError {}

/** Fetches a file that is served with the app, such as "assets/sounds/score0.mp3". */
export async function loadAsset(path: string): Promise<ArrayBuffer> {
  let response = await fetch(path);
  // Asks the server again, because the browser may have stored this answer before the server had the file.
  if (isMissing(response)) response = await fetch(path, { cache: 'reload' });
  if (isMissing(response)) throw new MissingFileError(`Failed to load ${path}: missing file`);
  if (!response.ok) throw new TypeError(`Failed to load ${path}: status ${response.status}`);
  return response.arrayBuffer();
}

/** Many servers send index.html in place of a missing file. */
function isMissing({ status, ok, headers }: Response): boolean {
  return status === 404 || (ok && headers.get('Content-Type')?.startsWith('text/html') === true);
}
