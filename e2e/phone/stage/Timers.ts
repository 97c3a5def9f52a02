/** What a running script waits for. Nothing of it comes once the phone has ended the script. */
export class Timers {
  private readonly running = new Map<number, () => void>();
  private ended = false;

  later = (work: (...given: unknown[]) => void, ms = 0, ...given: unknown[]) => {
    if (this.ended) return 0;
    const timer = setTimeout(() => {
      this.running.delete(id);
      work(...given);
    }, ms);
    const id = timer[Symbol.toPrimitive]();
    this.running.set(id, () => clearTimeout(timer));
    return id;
  };

  repeat = (work: (...given: unknown[]) => void, ms = 0, ...given: unknown[]) => {
    if (this.ended) return 0;
    const timer = setInterval(work, ms, ...given);
    const id = timer[Symbol.toPrimitive]();
    this.running.set(id, () => clearInterval(timer));
    return id;
  };

  stop = (id: number) => {
    this.running.get(id)?.();
    this.running.delete(id);
  };

  end() {
    this.ended = true;
    this.running.forEach((stop) => stop());
    this.running.clear();
  }
}
