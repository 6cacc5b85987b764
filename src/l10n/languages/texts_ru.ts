/**
 * Loads the Russian JSON files eagerly, keyed by their paths.
 */
export default import.meta.glob<Record<string, string>>('../messages/ru/*.json', {
  eager: true,
  import: 'default',
});
