/** Values by their names; changing one raises no event. */

export class RecordBase<Values extends object> {
  constructor(private readonly values: Partial<Values> = {}) {}

  /** Stores a value. */
  sv<Key extends keyof Values>(key: Key, value: Values[Key]) {
    this.values[key] = value;
  }

  /** The stored value, or nothing. */
  v<Key extends keyof Values>(key: Key): Values[Key] | undefined {
    return this.values[key];
  }
}
