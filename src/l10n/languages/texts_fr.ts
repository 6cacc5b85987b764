/**
 * Loads the French JSON files eagerly, keyed by their paths.
 */
export default import.meta.glob<Record<string, string>>('../messages/fr/*.json', {
  eager: true,
  import: 'default',
});
