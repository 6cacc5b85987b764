/** The theme's variables, as scripts/assets/theme_plugin.ts hands them over. */
declare module 'virtual:theme_variables' {
  const vars: ReturnType<typeof import('./theme_variables').themeVariables>;
  export default vars;
}

declare module 'virtual:theme_variables.css';
