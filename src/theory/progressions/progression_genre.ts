/*
 * Names the musical styles that divide the library, each constant holding just the text key of its
 * heading. An entry carries one genre, and neither the reading of its chords nor its title depends
 * on it, so moving an entry to another genre leaves both unchanged.
 */
import { enumerate } from '../../utils/enumeration';
import { SortableEnumeration } from '../sortable_enum';

/** Genres of progressions. Each one is a section of the progression library. */
export class ProgressionGenre extends SortableEnumeration {
  static readonly generic = new ProgressionGenre('enumProgressionGenreGeneric');
  static readonly popRock = new ProgressionGenre('enumProgressionGenrePopRock');
  static readonly classical = new ProgressionGenre('enumProgressionGenreClassical');
  static readonly blues = new ProgressionGenre('enumProgressionGenreBlues');
  static readonly jazz = new ProgressionGenre('enumProgressionGenreJazz');
  static readonly funk = new ProgressionGenre('enumProgressionGenreFunk');
  static readonly bossa = new ProgressionGenre('enumProgressionGenreBossa');
  static readonly metal = new ProgressionGenre('enumProgressionGenreMetal');
  static readonly values = enumerate('ProgressionGenre', ProgressionGenre);
}
