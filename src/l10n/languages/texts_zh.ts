/**
 * Loads the Simplified Chinese JSON files eagerly, keyed by their paths.
 */
export default import.meta.glob<Record<string, string>>('../messages/zh/*.json', {
  eager: true,
  import: 'default',
});
