/** Fetches a file that is served with the app, such as "assets/sounds/score0.mp3". */
export async function loadAsset(path: string): Promise<ArrayBuffer> {
  const response = await fetch(path);
  if (!response.ok) throw new Error(`Couldn't load ${path}: ${response.status}`);
  return response.arrayBuffer();
}
