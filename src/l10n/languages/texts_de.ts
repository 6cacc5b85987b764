/**
 * Loads the German JSON files eagerly, keyed by their paths.
 */
export default import.meta.glob<Record<string, string>>('../messages/de/*.json', {
  eager: true,
  import: 'default',
});
