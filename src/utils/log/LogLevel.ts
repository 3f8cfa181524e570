/** Log levels in order of severity. */
export class LogLevel {
  static readonly _LogType = { DEBUG: 0, INFO: 1, WARN: 2, ERROR: 3, FATAL: 4, ALL: 5, OFF: 6 };
}

export type LevelName = keyof typeof LogLevel._LogType;
