/** The module framework: properties, modules, leaders, and the notices that pass between them. */

import { callSafely } from '#engine';
import { Logger } from '#utils/log/Logger';
import { type FrameConfig, FrameConfiger, type ModuleHeader } from './FrameConfiger';
import { ModuleManager } from './ModuleManager';
import { type AnyNotice, Notice } from './Notice';
import { TotemMgr } from './TotemMgr';

/** Properties that hold what a player logs in with; they are never printed. */
const SECRET = new Set(['system.urlVal']);

export class CmnFrame {
  private static me: CmnFrame | undefined;

  readonly logger = Logger.getMe();
  readonly m_Symb = new Map<string, ModuleHeader>();
  readonly m_Tot = new TotemMgr();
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
    return this.properties.get(FrameConfiger.KPATH_DEBUG) === true;
  }

  SysBoost(config: FrameConfig) {
    this.SetProByDic(config.properties);
    for (const header of config.modules) this.m_Symb.set(header.Symb, header);
    this.resume();
    this.GetModelMgr.RunAll();
  }

  resume() {
    this.isRunning = true;
    this.deliver();
  }
  suspend() {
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
    for (const key in dictionary) this.SetPro(prefix + key, dictionary[key]);
  }
  DebugPro() {
    for (const [key, value] of this.properties) {
      this.logger.debug(`${key} = ${SECRET.has(key) ? '***' : value}`);
    }
  }

  /** Raises a notice; one raised while another is being taken follows it. */
  post(name: string, body?: unknown, type = '') {
    this.notices.push(new Notice(name, body, type) as AnyNotice);
    this.deliver();
  }

  /** Called every frame. */
  update() {
    if (this.isRunning) this.m_Tot.ULeaders();
  }

  private deliver() {
    if (this.isDelivering || !this.isRunning) return;
    this.isDelivering = true;
    for (let notice = this.notices.shift(); notice; notice = this.notices.shift()) {
      for (const leader of this.m_Tot.takersOf(notice.name)) {
        callSafely(leader, leader.Exec, [notice]);
      }
    }
    this.isDelivering = false;
  }
}
