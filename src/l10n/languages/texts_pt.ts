/**
 * Loads the Portuguese JSON files eagerly, keyed by their paths.
 */
export default import.meta.glob<Record<string, string>>('../messages/pt/*.json', {
  eager: true,
  import: 'default',
});
