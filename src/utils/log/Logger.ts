/** The client's one logger: console lines with the time of day and a level. */

import { type LevelName, LogLevel } from './LogLevel';

export class Logger {
  private static me: Logger | undefined;

  /** Anything but a level's number writes errors and fatal errors only. */
  private _logLevel: number | undefined = LogLevel._LogType.ALL;
  /** Lines of the module framework. */
  _LogSys = false;
  /** Lines about resources. */
  _LogRes = false;

  static getMe(): Logger {
    Logger.me ??= new Logger();
    return Logger.me;
  }

  set level(name: LevelName) {
    this._logLevel = LogLevel._LogType[name];
  }

  // The source names the caller in the code; it is not written.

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
