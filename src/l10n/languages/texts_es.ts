/**
 * Loads the Spanish JSON files eagerly, keyed by their paths.
 */
export default import.meta.glob<Record<string, string>>('../messages/es/*.json', {
  eager: true,
  import: 'default',
});
