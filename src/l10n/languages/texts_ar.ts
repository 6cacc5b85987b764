/**
 * Loads the Arabic JSON files eagerly, keyed by their paths.
 */
export default import.meta.glob<Record<string, string>>('../messages/ar/*.json', {
  eager: true,
  import: 'default',
});
