/**
 * Victory screen of all fights outside the campaign. Modes can register a follow-up, such as the
 * next floor:
 *
 *   LayJieSuan2.follow(InsMapType.IMT_Ta, { hasNext: () => !this.isTop, next: () => this.fight() });
 */

import { GOLD, JADE } from '#customUI/buttonLooks';
import { ESoundNames } from '#enmu/ESoundNames';
import { InsMapType } from '#enmu/InsMapType';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { makeEach } from '#logic/entity/makeEach';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { openCrossedHero } from './crossedHero';
import { FightResult } from './FightResult';
import { dealtToFoes } from './fightStatistics';
import { layRewards } from './layRewards';

export interface Rewards {
  rwds: readonly { dwBaseId?: number; itemid?: number; baseInfo?: unknown }[];
}

interface Sequel {
  /** Whether another fight can follow. */
  hasNext?: () => boolean;
  /** Requests the next fight. */
  next?: () => void;
  /** Called when the screen has closed. */
  closed?: () => void;
}

const GAP = 10;
const CLOSES = 101287;
const GOES_ON = 101288;
const DONE = 100287;

/** Map types in which the damage dealt counts. */
const BY_DAMAGE: readonly number[] = [26, 46, 48, 49, 51, 53, 54];

const sequels = new Map<number, Sequel>();

export class LayJieSuan2 extends FightResult<Views['jiesuan3'], Rewards> {
  static follow(mapType: number, sequel: Sequel) {
    sequels.set(mapType, sequel);
  }

  protected readonly effect = '11013';
  protected readonly sound = ESoundNames.ESoundNames_Succ;
  /** Label of the second button. Subclasses override it. */
  protected get next(): string {
    return '下一层';
  }
  /** The player has requested the next fight on this screen. */
  m_FightNext = false;

  constructor() {
    super(view('jiesuan3'));
  }

  protected get timeLabel() {
    return this.uiView!.labTime;
  }
  private get sequel(): Sequel {
    return sequels.get(this.m_MapAcType) ?? {};
  }

  OpenLay(rewards: Rewards, mapType: number, insId: number) {
    this.m_Data = rewards;
    this.openFor(mapType, insId);
  }

  override Opened() {
    this.m_FightNext = false;
    const { btnDone, btnNext } = this.uiView!;
    btnDone.label = LT(DONE);
    btnNext.label = this.next;
    this.setNextVisible();
    Object.assign(btnDone, btnNext.visible ? JADE : GOLD);
    super.Opened();
  }

  override Draw() {
    const { boxGoods, listRwd, labName, labTotalDmg } = this.uiView!;
    const rewards = makeEach(this.m_Data!.rwds, (one) =>
      one.baseInfo ? one : ItemUtils.GetItemData(one as never),
    );
    layRewards(listRwd, rewards, GAP);
    boxGoods.visible = rewards.length > 0;
    const showsDamage = this.showDamage();
    this.uiView!.imgTotalDmg.visible = showsDamage;
    this.uiView!.BoxWhere.visible = !showsDamage;
    // The field only counts damage it has played, and resets it after the fight.
    const record = showsDamage && this.field?.m_LastFight;
    labTotalDmg.text = StrUtils.ShowCoinStr(record ? dealtToFoes(record) : 0);
    labName.text = this.instance?.typeName ?? '';
  }

  showDamage(): boolean {
    return BY_DAMAGE.includes(this.m_MapAcType);
  }

  // ---- next fight -------------------------------------------------------------------------------

  setNextVisible() {
    this.uiView!.btnNext.visible = !!this.sequel.hasNext?.();
  }
  StageHandleNext() {
    this.m_FightNext = true;
    this.sequel.next?.();
  }

  /**
   * Only players on the battlefield continue automatically. For those who have left, the fights
   * would go on unseen, and block all others.
   */
  private get goesOn(): boolean {
    return !!this.field?.isOpen && !!this.sequel.hasNext?.();
  }
  protected override startCountdown() {
    super.startCountdown(this.goesOn ? GOES_ON : CLOSES);
  }
  protected override timeIsUp() {
    if (this.goesOn) this.StageHandleNext();
    this.TurnOff();
  }

  protected override taps(): Taps<'jiesuan3'> {
    return {
      btnStatistics: this.OpenStatistics,
      btnDone: this.TurnOff,
      btnNext: () => {
        this.StageHandleNext();
        this.TurnOff();
      },
    };
  }

  override Closed() {
    super.Closed();
    const { field, m_MapAcType: type, sequel } = this;
    if (this.m_FightNext && field) {
      field.OpenWhenGetMsg = field.isOpen;
      field.CloseRelativeLay(false);
    } else field?.CloseRelativeLay(field.isOpen || this.m_BackHome);
    this.m_MapAcType = 0;
    // What follows would cover the next fight.
    if (StageMgr.GetMe().isFightOpening) return;
    if (type === InsMapType.IMT_JieShu) openCrossedHero();
    sequel.closed?.();
  }
}
