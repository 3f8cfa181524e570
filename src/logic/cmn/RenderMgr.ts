/**
 * The leader of all screens: connects them with the other leaders and the stage's layers, and
 * forwards notices to the event bus.
 */

import { classOf, type InstanceOf } from '#classes';
import type { Node } from '#engine';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import type { CmnModuleContext } from '#frame/CmnModuleContext';
import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import type { AnyNotice, Sent } from '#frame/Notice';
import { DrawHandler } from './DrawHandler';
import { EarlyMessages } from './EarlyMessages';
import { GlobalRef } from './GlobalRef';
import type { MgrStage } from './MgrStage';

/** Must have created the layers before the first manager. */
interface DisplayLeader extends CmnModuleLeader {
  getGameStage(): MgrStage;
}

export class RenderMgr extends CmnModuleLeader {
  static _this: RenderMgr;
  static s_Content: CmnModuleContext;
  static m_DrawProxy: DrawHandler | undefined;

  static MgrShows: DisplayLeader;
  static LeaderLogic: CmnModuleLeader | undefined;
  static HandlerLogon: InstanceOf<'LogonMsgHandler'>;
  /** Creates the figures of heroes, monsters and players. */
  static s_DollIns: InstanceOf<'AvatarHandler'>;
  static net: InstanceOf<'NetConnectHandler'>;

  static m_Float: Node;
  static m_TpLay: Node;
  static m_Map: Node;
  static m_MainS: Node;
  static m_Lowest: Node;
  static m_Warning: Node;
  static m_micro: Node;

  private readonly early = new EarlyMessages();

  static get ResGetter(): InstanceOf<'NGetter'> {
    return RenderMgr.s_Content.getLeaderByTotem('resource')!;
  }

  override InitLeader() {
    RenderMgr._this = this;
    RenderMgr.s_Content = this.context;
    GlobalRef.connect({ post: (name, body) => this.send(name, body) });
  }

  /** All notices are needed, as deferred managers receive them later. */
  override IsInLeaderNotice(): boolean {
    return true;
  }

  override Exec(notice: AnyNotice) {
    // After a restart the managers still exist.
    if (notice.name === 'Spe_MainLoaded' && !RenderMgr.m_DrawProxy) this.begin();
    for (const due of this.early.dueAfter(notice)) RenderMgr.m_DrawProxy?.execute(due);
  }

  override update() {
    RenderMgr.m_DrawProxy?.update();
  }

  /** Delivers a local event immediately; it is dropped if the event bus doesn't exist yet. */
  HandlerCmdLogic<Event extends keyof LocalEvents>(event: Event, ...[body]: Sent<Event>) {
    RenderMgr.m_DrawProxy?.CmdHandlers(event, body);
  }

  private begin() {
    const { context } = this;
    RenderMgr.MgrShows = context.getLeaderByTotem<DisplayLeader>('display')!;
    RenderMgr.LeaderLogic = context.getLeaderByTotem('logic');
    RenderMgr.HandlerLogon = context.getLeaderByTotem('login')!;
    RenderMgr.s_DollIns = context.getLeaderByTotem('avatar')!;
    RenderMgr.net = context.getLeaderByTotem('netconnection')!;
    this.bindLayers(RenderMgr.MgrShows.getGameStage());
    GlobalRef.connect({
      // All requests pass this question, so that no window has to ask it.
      request: (code, body, onAnswer) =>
        classOf('LossQuestion').askFirst(code, body, () =>
          RenderMgr.net.checkSendSes2Srv(code, body, onAnswer),
        ),
    });

    const bus = DrawHandler.getMe();
    bus.connect((name) => context.RegMsg(name, this.getTotem()));
    RenderMgr.m_DrawProxy = bus;
    bus.init();
  }

  private bindLayers(layers: MgrStage) {
    RenderMgr.m_Float = layers.getFloat();
    RenderMgr.m_TpLay = layers.getTips();
    RenderMgr.m_Map = layers.getMap();
    RenderMgr.m_MainS = layers.getStage();
    RenderMgr.m_Lowest = layers.getMain();
    RenderMgr.m_Warning = layers.getAlert();
    RenderMgr.m_micro = layers.getMicro();
  }
}
