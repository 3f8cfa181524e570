/** The client's logger: console output with time and level. */

import { type LevelName, LogLevel } from './LogLevel';

export class Logger {
  private static me: Logger | undefined;

  /** Undefined for unknown levels, which log only errors and fatal errors. */
  private _logLevel: number | undefined = LogLevel._LogType.ALL;
  /** Whether to log messages of the module framework. */
  _LogSys = false;
  /** Whether to log messages about resources. */
  _LogRes = false;

  static getMe(): Logger {
    Logger.me ??= new Logger();
    return Logger.me;
  }

  set level(name: LevelName) {
    this._logLevel = LogLevel._LogType[name];
  }

  // The source documents the caller in the code and isn't logged.

  debug(message: unknown, _source?: unknown) {
    this.log(message, LogLevel._LogType.DEBUG);
  }
  info(message: unknown, _source?: unknown) {
    this.log(message, LogLevel._LogType.INFO);
  }
  warn(message: unknown, _source?: unknown) {
    this.log(message, LogLevel._LogType.WARN);
  }
  error(message: unknown, _source?: unknown) {
    this.log(message, LogLevel._LogType.ERROR);
  }
  fatal(message: unknown, _source?: unknown) {
    this.log(message, LogLevel._LogType.FATAL);
  }

  system(message: unknown) {
    if (this._LogSys) this.write('', message);
  }
  reslog(message: unknown) {
    if (this._LogRes) this.write('', message);
  }

  log(message: unknown, level: number) {
    const { ERROR, ALL, OFF } = LogLevel._LogType;
    const current = this._logLevel;
    if (current === OFF) return;
    const isWanted = current === ALL || (current !== undefined && current <= level);
    if (level >= ERROR || isWanted) this.write(level, message);
  }

  private write(level: number | '', message: unknown) {
    console.log('[', new Date().toLocaleTimeString(), ']', level, '>>', '\n', message);
  }
}
