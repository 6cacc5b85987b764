import react from '@vitejs/plugin-react';
import type { PluginOption } from 'vite';
import { theme } from '../assets/theme_plugin.ts';
import { texts } from '../texts/texts_plugin.ts';

/** Returns the Vite plugins that every build of code from src/ needs. The app and the benchmark use them. */
export const sourcePlugins = (): PluginOption[] => [react(), texts(), theme()];
