import type { LibraryPreset } from '../../../backend/model/library_preset';
import { MusicNote } from '../../../theory/notes/music_note';
import { ValueNotifier } from '../../../utils/value_notifier';
import type { LibraryKind } from './library_kind';
import { LibraryVisit } from './library_visit';

/** Remembers the last selection of each library page until the app is closed. */
export class LibraryMemory {
  /** Musical key that all library pages share. */
  readonly rootKey = new ValueNotifier(MusicNote.c);
  private readonly presets = new Map<unknown, unknown>();

  visit<P extends LibraryPreset<P>>(kind: LibraryKind<P>): LibraryVisit<P> {
    return new LibraryVisit(kind, this.presets.get(kind) as P | undefined);
  }

  remember<P extends LibraryPreset<P>>({ kind, preset }: LibraryVisit<P>): void {
    this.presets.set(kind, preset.value);
  }
}
