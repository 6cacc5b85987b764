/** The texts in messages/, as scripts/texts_plugin.ts hands them over. */
declare module 'virtual:texts' {
  type Messages = Readonly<Record<string, string>>;
  type Loaders = Readonly<Record<string, () => Promise<{ default: Messages }>>>;

  export const english: Messages;
  /** The other languages' texts by folder. */
  export const languages: Loaders;
  /** The texts of lessons and quizzes by folder. */
  export const lessons: Loaders;
}
