/** The installed app's version, such as "1.8.0". */
export async function installedVersion(): Promise<string> {
  return import.meta.env.VITE_APP_VERSION ?? '';
}
