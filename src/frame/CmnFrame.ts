/** The module framework: properties, modules, and notices between module leaders. */

import { callSafely } from '#engine';
import { Logger } from '#utils/log/Logger';
import { type FrameConfig, FrameConfiger, type ModuleHeader } from './FrameConfiger';
import { ModuleManager } from './ModuleManager';
import { type AnyNotice, Notice } from './Notice';
import { TotemMgr } from './TotemMgr';

/** Properties with credentials, which are never logged. */
const SECRET = new Set(['system.urlVal']);

export class CmnFrame {
  private static me: CmnFrame | undefined;

  readonly logger = Logger.getMe();
  readonly m_Symb = new Map<string, ModuleHeader>();
  readonly m_Tot = new TotemMgr();
  /**
   * The manager receives the frame while its fields are still being initialised: `logger`,
   * `m_Symb` and `m_Tot` exist by then, but the properties and the notice queue below don't, so
   * its constructor can't use them.
   */
  readonly GetModelMgr = new ModuleManager(this);

  private readonly properties = new Map<string, unknown>();
  private isRunning = false;
  private notices: AnyNotice[] = [];
  private isDelivering = false;

  static get GetIns(): CmnFrame {
    CmnFrame.me ??= new CmnFrame();
    return CmnFrame.me;
  }

  get IsDebug(): boolean {
    // Only the boolean `true` counts; a text such as "true" or the number 1 leaves debugging off.
    return this.properties.get(FrameConfiger.KPATH_DEBUG) === true;
  }

  SysBoost(config: FrameConfig) {
    this.SetProByDic(config.properties);
    for (const header of config.modules) this.m_Symb.set(header.Symb, header);
    // Notices posted before the start have waited in the queue and are delivered here, before
    // `RunAll`.
    this.resume();
    this.GetModelMgr.RunAll();
  }

  resume() {
    this.isRunning = true;
    this.deliverNotices();
  }
  suspend() {
    // From now on `update` does nothing, and newly posted notices stay queued in order until
    // `resume`.
    this.isRunning = false;
  }
  sleep(reason: string) {
    this.suspend();
    this.logger.system(`sys called sleep : (${reason}) ->`);
  }

  GetProByKey(key: string): unknown {
    return this.properties.get(key);
  }
  SetPro(key: string, value: unknown) {
    this.properties.set(key, value);
  }
  SetProByDic(dictionary: Record<string, unknown> | undefined, prefix = '') {
    // An undefined dictionary sets nothing. The prefix is joined without a separator, so "system."
    // and "urlVal" give "system.urlVal".
    for (const key in dictionary) this.SetPro(prefix + key, dictionary[key]);
  }
  DebugPro() {
    for (const [key, value] of this.properties) {
      this.logger.debug(`${key} = ${SECRET.has(key) ? '***' : value}`);
    }
  }

  /** Publishes a notice. If another one is being delivered, it is queued. */
  post(name: string, body?: unknown, type = '') {
    this.notices.push(new Notice(name, body, type) as AnyNotice);
    this.deliverNotices();
  }

  update() {
    if (this.isRunning) this.m_Tot.ULeaders();
  }

  private deliverNotices() {
    // A leader that posts during delivery returns here at once; the outer loop picks its notice up
    // later. If a leader of A posts B, the remaining leaders of A still get A before anyone gets
    // B.
    if (this.isDelivering || !this.isRunning) return;
    this.isDelivering = true;
    for (let notice = this.notices.shift(); notice; notice = this.notices.shift()) {
      for (const leader of this.m_Tot.subscribersOf(notice.name)) {
        callSafely(leader, leader.Exec, [notice]);
      }
    }
    this.isDelivering = false;
  }
}
