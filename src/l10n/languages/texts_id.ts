/**
 * Loads the Indonesian JSON files eagerly, keyed by their paths.
 */
export default import.meta.glob<Record<string, string>>('../messages/id/*.json', {
  eager: true,
  import: 'default',
});
