import react from '@vitejs/plugin-react';
import type { PluginOption } from 'vite';
import { theme } from '../assets/theme_plugin.ts';
import { texts } from '../texts/texts_plugin.ts';

/** Returns the plugins that anything built from src/ needs: the app, a part of it, or a page of the benchmark. */
export const sourcePlugins = (): PluginOption[] => [react(), texts(), theme()];
