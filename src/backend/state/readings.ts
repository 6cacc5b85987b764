/** Tells which answers are still news when several readings of the same data overlap. */
export class Readings {
  private count = 0;
  private newest = 0;

  begin(): number {
    this.count++;
    return this.count;
  }

  /** Whether nothing newer is known than this reading's answer, which is the newest from then on. */
  isNews(reading: number): boolean {
    if (reading < this.newest) return false;
    this.newest = reading;
    return true;
  }

  /** Makes the answer to every reading that has begun old. */
  forget(): void {
    this.newest = this.begin();
  }
}
