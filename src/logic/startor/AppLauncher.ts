/**
 * Entry point of the client: starts the stage, loads the launch arguments, and starts the modules.
 */

import { classOf } from '#classes';
import { browser, classes, create, handler, http, mainTimer, sound, stage } from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { CmnFrame } from '#frame/CmnFrame';
import { gameArgs } from '#utils/gameArgs';
import { Logger } from '#utils/log/Logger';
import { NGetter } from '../loader/NGetter';
import { ResHolder } from '../loader/ResHolder';
import { TaskLoader } from '../loader/TaskLoader';
import { putAccountInAddress } from '../plat/accountInAddress';
import { PlatformInterface } from '../plat/PlatformInterface';
import { page } from '../plat/page';
import { game as tables } from '../tables/game';
import { watchErrors } from './errors';
import { LoadingView } from './LoadingView';
import { modules } from './modules';
import { StatPanel } from './StatPanel';

/** Time for pages that provide arguments but no game id to set the rest, in ms. */
const PAGE_DELAY = 200;

/** Delay before the launch arguments are requested again, in ms. */
const RETRY_MS = 3000;

export class AppLauncher {
  /** Shows why the game hasn't started. */
  private refusal: LoadingView | undefined;

  created() {
    this.startStage();
    this.RegComp();
    if (page.gameArgsUrl) this.checkParamToCfg();
    else this.StartGame();
  }

  /** The game starts loading while the canvas is being created. */
  private startStage() {
    const frame = document.getElementById('game')!;
    const size = { designWidth: 750, designHeight: 1334 };
    stage.start({ frame, ...size, background: '#15131a' }).catch(this.noPicture);
    sound.musicVolume = 0.28;
    sound.soundVolume = 1;
    NGetter.ShowBGImg(page.bsBg);
    ResHolder.updateHoldTime();
    mainTimer.loop(1000, ResHolder, ResHolder.updateRef);
    mainTimer.loop(1000, TaskLoader, TaskLoader.RunCleanNoneRef);
  }

  private noPicture(error: unknown) {
    Logger.getMe().fatal(error);
    browser.alert('无法显示游戏画面，请更新浏览器或换一个浏览器');
  }

  /** Replaces controls of the engine with the game's own. */
  private RegComp() {
    classes.set('Image', classOf('LazyImage'));
  }

  // ---- launch arguments -------------------------------------------------------------------------

  private checkParamToCfg() {
    if (!page.gameArgs || page.chGameId) return this.Cfg();
    BootStartorDefine.s_ClientVerStr = gameArgs.get('cver') ?? '';
    try {
      PlatformInterface.getMe().setPackageName();
    } catch (error) {
      return this.refuse(error, (error as Error).message);
    }
    mainTimer.once(PAGE_DELAY, this, this.Cfg);
  }

  private Cfg() {
    http.get(page.gameArgsUrl!, {
      query: {
        ver: BootStartorDefine.s_CVer,
        apk: page.apkName,
        apkver: page.apkVer,
        gameId: page.chGameId,
        packetCode: page.chPacketCode,
        wxScene: page.wx?.getLaunchOptionsSync?.().scene ?? 0,
      },
      answer: 'json',
      done: handler(this, this.gotArgs),
      failed: handler(this, this.argsMissing),
    });
  }

  private gotArgs(args: Record<string, unknown> | null) {
    if (typeof args !== 'object' || !args) return this.argsMissing(args);
    this.refusal?.destroy();
    page.gameArgs = args;
    // Publishers who know the player themselves send no account.
    if (args.account) putAccountInAddress(String(args.account));
    this.StartGame();
  }

  /** May be a temporary network error, so retry. */
  private argsMissing(error: unknown) {
    this.refuse(error, '启动参数加载失败');
    mainTimer.once(RETRY_MS, this, this.Cfg);
  }

  // ---- the game ---------------------------------------------------------------------------------

  private StartGame() {
    try {
      PlatformInterface.InitPlatCfg();
    } catch (error) {
      return this.refuse(error, (error as Error).message);
    }
    watchErrors();
    if (gameArgs.isDebug) create(StatPanel);
    const frameRate = Number(gameArgs.get('frameRate'));
    if (frameRate) stage.frameRate = frameRate;
    this.RunDetail();
  }

  /** Shows why the game can't start, with a link to try again. */
  private refuse(error: unknown, desc: string) {
    Logger.getMe().fatal(error);
    this.refusal?.destroy();
    const view = stage.addChild(create(LoadingView));
    this.refusal = view;
    view.showStep({ desc, progress: 0, curDoor: 1, maxDoor: 1, failed: true });
    view.labDesc.on('link', location, location.reload);
  }

  private RunDetail() {
    const frame = CmnFrame.GetIns;
    tables.log = Logger.getMe();
    tables.isDebug = () => frame.IsDebug;
    stage.on('frame', frame, frame.update);
    frame.SysBoost({
      modules,
      properties: {
        'system.debug': gameArgs.isDebug,
        'system.res': '',
        'system.resCfgVer': gameArgs.get('resCfgVer'),
        'system.urlVal': gameArgs.get('urlVal'),
        'system.skipIS': 'true',
      },
    });
    frame.post('LoadingStep0', { showStory: false });
  }
}
