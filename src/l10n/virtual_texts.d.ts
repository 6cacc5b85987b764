/** The texts in messages/, as scripts/texts/texts_plugin.ts hands them over. */
declare module 'virtual:texts' {
  export type Texts = Readonly<
    Record<string, string | { readonly small: string } | import('./message').Message>
  >;
  type Loaders = Readonly<Record<string, () => Promise<{ default: Texts }>>>;

  export const english: Texts;
  /** The other languages by folder. */
  export const languages: Loaders;
  /** The texts of lessons and quizzes by folder. */
  export const lessons: Loaders;
}
