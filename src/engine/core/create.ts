/**
 * Creates an object and then initializes it, so that field initializers can't overwrite what the
 * initialization has set.
 */

interface Created {
  /** Called once, after the field initializers of all subclasses. */
  created?(): void;
}

/** `create(HeroCard, 12)`: constructors only store arguments, `created` does the work. */
export function create<T extends object, Args extends unknown[]>(
  type: new (...args: Args) => T,
  ...args: Args
): T {
  const made = new type(...args);
  (made as Created).created?.();
  return made;
}
