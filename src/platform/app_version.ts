/** Version of the app, such as "1.8.0". */
export const appVersion: string = import.meta.env.VITE_APP_VERSION;
