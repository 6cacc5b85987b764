/** Types of the module that scripts/texts/texts_plugin.ts creates from the files in messages/. */
declare module 'virtual:texts' {
  export type Texts = Readonly<
    Record<string, string | { readonly small: string } | import('./message').Message>
  >;
  type Loaders = Readonly<Record<string, () => Promise<{ default: Texts }>>>;

  export const english: Texts;
  /** Functions that load the texts of other languages, by folder name. */
  export const languages: Loaders;
  /** Functions that load the texts of lessons and quizzes, by folder name. */
  export const lessons: Loaders;
}
