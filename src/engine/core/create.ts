/** Makes an object and only then sets it up, so that no field's initial value wipes what the set-up stored. */

interface Created {
  /** Called once, when the whole object stands: every field of every subclass has its initial value. */
  created?(): void;
}

/** `create(HeroCard, 12)`: constructors only take arguments, all work is done in `created`. */
export function create<T extends object, Args extends unknown[]>(
  type: new (...args: Args) => T,
  ...args: Args
): T {
  const made = new type(...args);
  (made as Created).created?.();
  return made;
}
