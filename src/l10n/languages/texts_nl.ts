/**
 * Loads the Dutch JSON files eagerly, keyed by their paths.
 */
export default import.meta.glob<Record<string, string>>('../messages/nl/*.json', {
  eager: true,
  import: 'default',
});
