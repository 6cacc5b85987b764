/** Detects outdated results if several reads of the same data overlap. */
export class OverlappingReads {
  private count = 0;
  private newest = 0;

  begin(): number {
    this.count++;
    return this.count;
  }

  /** Returns false if the result of a read is outdated, because a later read has already finished. */
  isLatest(read: number): boolean {
    if (read < this.newest) return false;
    this.newest = read;
    return true;
  }

  /** Marks the results of all unfinished read operations as outdated. */
  invalidate(): void {
    this.newest = this.begin();
  }
}
