/**
 * Loads the Turkish JSON files eagerly, keyed by their paths.
 */
export default import.meta.glob<Record<string, string>>('../messages/tr/*.json', {
  eager: true,
  import: 'default',
});
