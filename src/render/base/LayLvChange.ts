/**
 * Level-up screen: the leader jumps, the new level drops in, and the rewards of all new levels are
 * listed below.
 */

import { brightness, mainTimer } from '#engine';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import { ESoundNames } from '#enmu/ESoundNames';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { makeItem } from '#logic/entity/ItemTool';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { pairsOf, summed } from '#utils/pairs';
import { type Views, view } from '#views';
import { EffUtils } from '../eff/EffUtils';
import { onceLoaded } from '../eff/onceLoaded';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

const LIGHT = '11126';
const RING = '11007';
const HERO = 380;
/** Font sizes for two and for three digits. */
const NUMBER = 400;
const LONG_NUMBER = 290;
/** Delay that lets the sound's last tone match the landing of the number. */
const SOUND_MS = 170;
const LANDS_MS = 500;
/** Time until the new level can be read: a tap meant for what was there before would close it. */
const READABLE_MS = 1000;
const WHITE_MS = 50;
const WHITE = [brightness(255)];
const RING_SIZE = 5;
/** The first level-up is shown right after the victory that brought it. */
const FIRST_RISE = 2;

export class LayLvChange extends MgrCmn<Views['shengji']> {
  override readonly goesFirst = true;
  override leavesOthers = true;

  private levels = { old: 0, now: 0 };
  private waitsForPlayer = false;

  constructor() {
    super(view('shengji'));
  }

  protected override takes(): Takes {
    return {
      UIE_PLevChanged: this.levelChanged,
      UIE_MapChanged: this.fightBegins,
      GoResetLogin: () => {
        this.waitsForPlayer = false;
      },
    };
  }

  /** Preload the screen, so that it appears immediately after the first victory. */
  private fightBegins() {
    if (GlobalData.MyLev() >= FIRST_RISE) return;
    this.prepare();
    EffUtils.preload(LIGHT);
    if (this.leader) EffUtils.preload(this.leader.ModelUI, 'avatar');
  }
  private get leader() {
    return CardUtils.getCard(GlobalData.data.LeaderID);
  }

  private levelChanged({ oldLv: old, curLv: now }: LocalEvents['UIE_PLevChanged']) {
    const isFighting = !!GlobalRef.s_HandleFight.CurFightLay;
    if (now <= old || !rowOf(now)?.needopen) return;
    if (!isFighting) return this.celebrate(old, now);
    this.waitsForPlayer = now === FIRST_RISE;
  }
  victoryIsLeft() {
    if (this.waitsForPlayer) this.celebrate(FIRST_RISE - 1, FIRST_RISE);
  }

  celebrate(old: number, now: number) {
    this.waitsForPlayer = false;
    this.levels = { old, now };
    if (this.isOpen) this.draw();
    else this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, {
      hidesChat: true,
      uiStage: RenderMgr.m_Float,
      maxZOrder: true,
      isMoment: true,
    });
    StageMgr.GetMe().addSpeCmder(this);
  }
  override Opened() {
    const { ani1, labLevel } = this.uiView!;
    this.draw();
    this.uiView!.ignoreEarlyClicks(READABLE_MS);
    // Hides the number until it drops.
    ani1.play(0, false);
    ani1.stop();
    EffUtils.preload(LIGHT);
    const files = [resPath('effect', LIGHT, `${LIGHT}.sk`), resPath('bitmapFont', labLevel.font)];
    const leader = this.leader?.ModelUI;
    if (leader) files.push(resPath('avatar', leader, `${leader}.sk`));
    onceLoaded(this, files, this.begin);
  }
  private begin() {
    // Again, as loading may have taken most of that time.
    this.uiView!.ignoreEarlyClicks(READABLE_MS);
    this.uiView!.ani1.play(0, false);
    mainTimer.once(SOUND_MS, this, this.sound);
    mainTimer.once(LANDS_MS, this, this.landed);
  }
  private sound() {
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_LevUp);
  }
  private landed() {
    const { boxEff, boxModel } = this.uiView!;
    const light = EffUtils.playSkEffect(boxEff, LIGHT, 'show');
    light.once('stopped', light, light.play, ['loop', true]);
    EffUtils.playSkEffect(boxEff, RING).scale(RING_SIZE, RING_SIZE);
    boxModel.filters = WHITE;
    mainTimer.once(WHITE_MS, this, this.endFlash);
  }
  private endFlash() {
    this.uiView!.boxModel.filters = [];
  }
  override Closed() {
    const { boxEff, boxModel } = this.uiView!;
    mainTimer.clearAll(this);
    this.endFlash();
    for (const part of [...boxEff.children, ...boxModel.children]) part.destroy();
  }

  /** Closes on any click, wherever the finger is. */
  override MClick() {
    this.TurnOff();
  }

  private draw() {
    const { labOldLev, labCurLev, labLevel, listRwd, boxRwd, boxModel } = this.uiView!;
    const { old, now } = this.levels;
    labOldLev.text = `${old}`;
    labCurLev.text = labLevel.text = `${now}`;
    labLevel.fontSize = now < 100 ? NUMBER : LONG_NUMBER;
    const goods = rewards(old, now);
    boxRwd.visible = goods.length > 0;
    listRwd.array = goods;
    boxModel.destroyChildren();
    if (this.leader) boxModel.addChild(FeatureUtils.getFigure(this.leader, HERO));
  }
}

const rowOf = (level: number): Row<'jingyan_cp'> | undefined =>
  CmnTable.GetLBList('jingyan_cp').find((row) => row.level === level);

/** The total rewards of all levels above `old`. */
function rewards(old: number, now: number) {
  const levels = Array.from({ length: Math.max(0, now - old) }, (_, at) => old + 1 + at);
  const goods = levels.flatMap((level) => pairsOf(rowOf(level)?.upLevRwd ?? ''));
  return summed(goods).map(([id, count]) => makeItem(id, count));
}
