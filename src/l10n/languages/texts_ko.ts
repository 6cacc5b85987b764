/**
 * Loads the Korean JSON files eagerly, keyed by their paths.
 */
export default import.meta.glob<Record<string, string>>('../messages/ko/*.json', {
  eager: true,
  import: 'default',
});
