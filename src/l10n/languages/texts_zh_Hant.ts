/**
 * Loads the Traditional Chinese JSON files eagerly, keyed by their paths.
 */
export default import.meta.glob<Record<string, string>>('../messages/zh_Hant/*.json', {
  eager: true,
  import: 'default',
});
