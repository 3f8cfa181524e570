/** A store of named values without change events. */

export class RecordBase<Values extends object> {
  constructor(private readonly values: Partial<Values> = {}) {}

  /** Sets a value. */
  sv<Key extends keyof Values>(key: Key, value: Values[Key]) {
    this.values[key] = value;
  }

  /** Returns a value, or undefined. */
  v<Key extends keyof Values>(key: Key): Values[Key] | undefined {
    return this.values[key];
  }
}
