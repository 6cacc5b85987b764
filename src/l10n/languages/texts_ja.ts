/**
 * Loads the Japanese JSON files eagerly, keyed by their paths.
 */
export default import.meta.glob<Record<string, string>>('../messages/ja/*.json', {
  eager: true,
  import: 'default',
});
