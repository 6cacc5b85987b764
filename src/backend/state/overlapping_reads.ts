/** Detects outdated results if several reads of the same data overlap. */
export class OverlappingReads {
  private count = 0;
  private newest = 0;

  begin(): number {
    this.count++;
    return this.count;
  }

  /** Returns false if a later read has finished already. Otherwise this read becomes the latest one. */
  isLatest(read: number): boolean {
    if (read < this.newest) return false;
    this.newest = read;
    return true;
  }

  /** Makes the results of all running reads outdated. */
  invalidate(): void {
    this.newest = this.begin();
  }
}
