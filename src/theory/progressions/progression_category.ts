/*
 * Sorts library entries by the role of their chords, independently of genre: a generic and a jazz
 * entry can both be cadences. Each constant carries just the text key of its label.
 */
import { enumerate } from '../../utils/enumeration';
import { SortableEnumeration } from '../sortable_enum';

export class ProgressionCategory extends SortableEnumeration {
  static readonly progression = new ProgressionCategory('enumProgressionCategoryProgression');
  static readonly cadence = new ProgressionCategory('enumProgressionCategoryCadence');
  static readonly theory = new ProgressionCategory('enumProgressionCategoryTheory');
  static readonly tune = new ProgressionCategory('enumProgressionCategoryTune');
  static readonly values = enumerate('ProgressionCategory', ProgressionCategory);
}
