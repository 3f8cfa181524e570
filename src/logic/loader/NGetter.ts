/**
 * Loads everything that the game needs to start. All files are requested immediately. The steps
 * then process them in order, report the progress to the loading view, and announce what is ready.
 */

import { classOf, rest } from '#classes';
import { type Handler, handler, IDLE, loader, mainTimer, type Scene, scenes } from '#engine';
import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import type { AnyNotice } from '#frame/Notice';
import { gameArgs } from '#utils/gameArgs';
import { pause } from '#utils/pause';
import { StrUtils } from '#utils/StrUtils';
import { BootStore } from '../net/BootStore';
import { readSchemasSlowly, schemaFiles } from '../net/schemas';
import { PlatformInterface } from '../plat/PlatformInterface';
import { TableParser } from '../tables/TableParser';
import { BootImage } from './BootImage';
import { loadDeferredScenes } from './deferredAssets';
import { LoaderTaskFactory } from './LoaderTaskFactory';
import { formatPath, readResConfig } from './resConfig';
import {
  ALL_TABLES,
  FIRST_TABLES,
  type ResKind,
  resPath,
  resTypes,
  START_BUNDLE,
} from './resTypes';

/** Resolves to undefined if the file is missing or malformed. */
type File = Promise<any>;

const FONT = 'veltrin.woff2';
/** Hosts that load the font themselves don't support the compressed format. */
const HOST_FONT = 'veltrin.ttf';
/** Font of titles. */
const BRUSH = 'brush.woff2';
/** Characters of that font that only tables and sources need. */
const MORE_BRUSH = 'more/brush.woff2';
/** Pictures of most pages and questions. */
const COMMON = ['paper.webp', 'asker.webp', 'asker_cat.webp'];
/** Interval for checking whether the connection is idle, in ms. */
const IDLE_CHECK_MS = 500;
/** Backgrounds that are needed as soon as the game starts, all in one folder. */
const AHEAD = ['dl_di3.jpg', 'img_tankuang.png', 'img_houjiebg.jpg'];

/** Priority of files that the player is waiting for. */
const FIRST = 0;

const STEPS = 10;
const MISSING = 'file missing';
/** Delay before loading is retried after an error, in ms. */
const RETRY_MS = 3000;

/** Minimum time between updates of the file list, in ms. */
const LIST_PAUSE_MS = 10_000;

/** The last step only fills the progress bar: its duration and interval in ms. */
const FILL_MS = 500;
const TICK_MS = 50;

interface Step {
  door: number;
  /** Messages to the player during the step, and if it fails. */
  desc: string;
  failed: string;
  /** Fraction of the stage that is complete before and after the step; by default the whole. */
  from?: number;
  to?: number;
}

const config = { door: 1, desc: '(版本号加载中...)', failed: '加载资源版本号错误' };
const font = { door: 2, desc: '(字体文件加载中...)', failed: '字体文件加载失败 请重试' };
const names = { door: 3, desc: '(名字库加载中...)', failed: '名字库加载失败 请重试' };
const schemas = { door: 4, desc: '(通信协议加载中...)', failed: '通信协议加载失败 请重试' };
const program = { door: 5, desc: '(正在加载程序文件...)', failed: '程序文件加载失败 请重试' };
const banned = { door: 6, desc: '(正在加载屏蔽字库文件...)', failed: '屏蔽字库加载失败 请重试' };
const views = {
  door: 7,
  desc: '(正在加载UI配置信息...)',
  failed: 'UI配置信息加载失败 请重试',
  to: 0.5,
};
const atlas = { ...views, failed: 'UI资源加载失败 请重试', from: 0.5, to: 1 };
const ahead = { door: 8, desc: '(预加载资源加载中...)', failed: '预加载处理失败 请重试' };
const counted = { ...ahead, desc: '正在进行预加载' };
const tables = { door: 9, desc: '(数据表格信息加载中...)', failed: '数据表格信息加载失败 请重试' };
const end = { door: STEPS, desc: '正在加载程序', failed: '程序启动失败 请重试' };

type Command =
  | ['Spe_GenName', { szName?: string }]
  | ['BUiLoad' | 'Spe_LoadIcons', { id: string; backFunction: Handler }];

export class NGetter extends CmnModuleLeader {
  static readonly m_LBParse = new TableParser();
  /** Undefined for an unknown type. */
  static GResPath(kind: string, name: string | number, clip?: string): string | undefined {
    return kind in resTypes ? resPath(kind as ResKind, name, clip) : undefined;
  }
  static readonly ShowBGImg = BootImage.show;

  /** Incremented by each start. Callbacks of earlier ones are ignored. */
  private start = 0;
  /** The current step. */
  private step: Step = end;
  private files: ReturnType<NGetter['fetchAll']> | undefined;
  private totalTime = 0;
  /** When the file list was last updated. */
  private listedAt = Number.NEGATIVE_INFINITY;
  /** Resolves when a new device has the pictures of character creation. */
  private creation: Promise<void> | undefined;

  override GetLNoticeList() {
    return ['RestartGame', 'Spe_LoadingStep2'];
  }

  override Exec(notice: AnyNotice) {
    if (notice.name === 'RestartGame') this.StartUp();
    if (notice.name === 'Spe_LoadingStep2') this.run(this.LoadingStep2);
  }

  /** Starts or restarts loading. */
  StartUp() {
    this.start++;
    this.step = end;
    mainTimer.clearAll(this);
    this.run(this.RunPreLoad);
  }

  /** Requests of other modules to the loader. */
  handleLogicCommand(...[command, body]: Command) {
    if (command === 'Spe_GenName') NGetter.m_LBParse.GetRandRoleName2(body);
    if (command === 'BUiLoad') body.backFunction.run(loader.get(resPath('uiBaseImg', body.id)));
    if (command === 'Spe_LoadIcons') loaderOf('icon').run(body.id, body.backFunction);
  }

  /** Whether there may be a compressed texture for a picture. */
  inKtxDic(path: string): boolean {
    if (!path) this.logger.error('inKtxDic path为空', this);
    return /\.png/.test(path) && /avatar\/|effect\/|res\/atlas\/ui/.test(path);
  }

  // ---- steps ------------------------------------------------------------------------------------

  /** The first steps, after which messages can be decoded. */
  private async RunPreLoad() {
    loader.rewrite = undefined;
    const version = this.getProperty('system.resCfgVer');
    const name = version ? `resCfg?v=${version}` : 'resCfg';
    this.ResConfigLoaded(await this.take(config, this.load(config, 'resCfg', name)));

    // The pictures of the loading view were requested in this tick, and must load first.
    await null;
    this.files = this.fetchAll();
    await this.take(font, this.files.font);
    NGetter.m_LBParse.parse(await this.take(names, this.files.names));
    BootStore.pbRoot = await this.take(schemas, afterPause(this.files.schemas));
    this.send('Spe_LoadingStep2');
  }

  private ResConfigLoaded(file: Uint8Array) {
    readResConfig(file);
    loader.rewrite = handler(null, formatPath);
    loader.fileMissing = () => this.updateList();
    this.send('ChkResDone');
    BootImage.show();
  }

  /**
   * After an update, files may have other names than when the page was opened. Whoever misses one
   * requests it again, and then finds it.
   */
  private async updateList() {
    if (mainTimer.now < this.listedAt + LIST_PAUSE_MS) return;
    this.listedAt = mainTimer.now;
    const file = await this.load(null, 'resCfg', 'resCfg');
    if (!file) return;
    const known = formatPath(START_BUNDLE);
    readResConfig(file);
    // A file can also be missing without an update.
    if (formatPath(START_BUNDLE) !== known) loader.forgetUnpacked();
  }

  private async LoadingStep2() {
    this.send('SpeAnalyze', { event: 13 });
    if (gameArgs.get('subProgram')) this.report(program, 0);
    await this.LogicLoaded(this.files!);
  }

  /** Creates all managers, then loads the scenes, pictures and tables that they need. */
  private async LogicLoaded(files: ReturnType<NGetter['fetchAll']>) {
    this.send('Spe_MainLoaded');
    StrUtils.setBanned(textOf(await this.take(banned, files.banned)));
    this.UiConfigLoaded(await this.take(views, files.views));
    // If all classes are loaded from the start, all scenes are needed, too.
    if (!rest.load) await loadDeferredScenes();
    await this.take(atlas, files.atlas);
    for (const [i, picture] of files.ahead.entries()) {
      await this.take(ahead, picture);
      this.report(counted, (i + 1) / AHEAD.length);
    }
    this.ReadLoaderBase(await this.take(tables, afterPause(files.tables)));
  }

  private UiConfigLoaded(file: Record<string, Scene>) {
    for (const [name, scene] of Object.entries(file)) scenes.set(name, scene);
  }

  private ReadLoaderBase(file: Uint8Array) {
    this.creation = classOf('LayCreatePlayer').fetchForNewcomer();
    NGetter.m_LBParse.parse(file);
    this.files = undefined;
    loader.bypassCache = false;
    // Titles may briefly appear without their font.
    if (!PlatformInterface.getMe().m_loadFont) this.load(null, 'font', BRUSH);
    // Used by most screens.
    for (const name of ['baseImg.json', 'heroList.json']) {
      loaderOf('uiAtlas').AddTaskRef_Once(this, name);
    }
    this.report(end, 0);
    this.send('LogonCmd_ShowEnd');
    this.totalTime = FILL_MS;
    mainTimer.loop(TICK_MS, this, this.updateLastLoad);
    mainTimer.once(FILL_MS, this, this.initLoadEnd);
  }

  private updateLastLoad() {
    this.totalTime -= TICK_MS;
    this.report(end, (FILL_MS - this.totalTime) / FILL_MS);
    if (this.totalTime <= 0) mainTimer.clear(this, this.updateLastLoad);
  }

  private initLoadEnd() {
    this.send('goStart');
    this.send('LoadingStage1Comp');
    this.openCity();
    mainTimer.loop(IDLE_CHECK_MS, this, this.loadDeferred);
  }

  /** Newcomers load the city while they choose a name. */
  private async openCity() {
    await this.creation;
    this.send('OpenCity');
  }

  /** Loads what many pages and the hunt need, as soon as the connection is idle. */
  private loadDeferred() {
    if (loader.isBusy || rest.load) return;
    mainTimer.clear(this, this.loadDeferred);
    const loadLater = (kind: ResKind, path: string) =>
      loaderOf(kind).RunWithUrl(path, undefined, undefined, IDLE);
    // Dozens of pages wait for this one.
    loadLater('uiAtlas', resPath('uiAtlas', 'heroList.json'));
    for (const name of COMMON) loadLater('uiAtlasClip', resPath('uiAtlasClip', 'bgs', name));
    if (!PlatformInterface.getMe().m_loadFont) loadLater('font', resPath('font', MORE_BRUSH));
    for (const name of ['zhandou.json', 'cityLights.json'])
      loadLater('uiAtlas', resPath('uiAtlas', name));
  }

  // ---- files ------------------------------------------------------------------------------------

  /** Requests all files in the order in which the steps need them. */
  private fetchAll() {
    const bundle = this.loadBundle();
    const bundled = (load: () => File) => bundle.then(load);
    return {
      font: this.loadFont(),
      names: bundled(() => this.load(names, 'template', 'nameTable')),
      schemas: bundled(() => this.loadSchemas()),
      banned: bundled(() => this.load(banned, 'template', 'bannedWords')),
      views: this.load(views, 'uiCfg', 'first.json'),
      atlas: bundled(() => this.load(atlas, 'uiAtlas', 'baseImg.json')),
      ahead: AHEAD.map((file) => bundled(() => this.load(null, 'uiAtlasClip', 'bgs', file))),
      // If all classes are loaded from the start, all rows are needed, too.
      tables: this.loadPath(tables, 'template', rest.load ? FIRST_TABLES : ALL_TABLES),
    };
  }

  /** Reports the progress of the step if it depends only on this file. */
  private load(step: Step | null, kind: ResKind, name: string, clip?: string): File {
    return this.loadPath(step, kind, resPath(kind, name, clip));
  }

  private loadPath(step: Step | null, kind: ResKind, path: string): File {
    return new Promise((resolve) => {
      const progress = step ? handler(this, this.progress, [step]) : undefined;
      loaderOf(kind).RunWithUrl(path, handler(null, resolve), progress, FIRST);
    });
  }

  /**
   * Loads many small files as one archive. If it is missing or damaged twice, they are loaded
   * individually.
   */
  private async loadBundle() {
    for (let tries = 0; tries < 2; tries++) {
      const file = await this.loadPath(null, 'template', START_BUNDLE);
      try {
        if (file) loader.unpack(file);
        return;
      } catch {
        loader.bypassCache = true;
      }
    }
  }

  /** Parses the schemas as soon as they arrive, while larger files are still loading. */
  private async loadSchemas(): File {
    const files = schemaFiles.map((file) => this.loadPath(null, 'template', `protobuf/${file}`));
    const texts = await Promise.all(files);
    // If one were missing, some messages would be decoded as empty.
    if (!texts.every(Boolean)) return undefined;
    try {
      return await readSchemasSlowly(texts.map(textOf));
    } catch (error) {
      this.logger.error((error as Error).message, this);
      return undefined;
    }
  }

  /** Falls back to a font of the device. */
  private async loadFont(): File {
    const channel = PlatformInterface.getMe();
    if (!channel.m_loadFont) return (await this.load(font, 'font', FONT)) ?? 'sans-serif';
    return new Promise((resolve) => {
      channel.loadFont(resPath('font', HOST_FONT), handler(null, resolve, [HOST_FONT]));
    });
  }

  /** Waits for a file of a step; throws if it is missing. */
  private async take(step: Step, file: File) {
    const { start } = this;
    if (step.door === this.step.door) this.step = step;
    else this.report(step, 0);
    const resource = await file;
    if (start !== this.start) await NEVER;
    if (!resource) throw new Error(MISSING);
    return resource;
  }

  // ---- progress ---------------------------------------------------------------------------------

  private progress(step: Step, share: number) {
    if (step === this.step) this.report(step, share);
  }

  private report(step: Step, share: number, failed = false) {
    this.step = step;
    const { from = 0, to = 1 } = step;
    const progress = from + share * (to - from);
    const desc = failed ? step.failed : step.desc;
    this.send('BCShowProGress', { desc, progress, curDoor: step.door, maxDoor: STEPS, failed });
  }

  /**
   * Handles any error while loading: shows the player what failed, next to a link to restart, and
   * retries automatically, as the connection may recover. Damaged files are loaded past the cache.
   */
  private async run(part: () => Promise<void>) {
    const { start } = this;
    try {
      await part.call(this);
    } catch (error) {
      if (start !== this.start) return;
      this.logger.error(`${this.step.failed} ${(error as Error).stack}`, this);
      BootImage.show();
      this.report(this.step, 0, true);
      loader.bypassCache = (error as Error).message !== MISSING;
      mainTimer.once(RETRY_MS, this, this.StartUp);
    }
  }
}

const NEVER = new Promise(() => {});

/** For files whose processing takes long. */
async function afterPause(file: File): File {
  const resource = await file;
  await pause();
  return resource;
}

const loaderOf = (kind: ResKind) => LoaderTaskFactory.me.GetLoader(kind);

const textOf = (bytes: Uint8Array) => new TextDecoder().decode(bytes);
