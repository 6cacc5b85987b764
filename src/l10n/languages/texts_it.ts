/**
 * Loads the Italian JSON files eagerly, keyed by their paths.
 */
export default import.meta.glob<Record<string, string>>('../messages/it/*.json', {
  eager: true,
  import: 'default',
});
