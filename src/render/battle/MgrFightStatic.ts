/**
 * Fight statistics: compares the heroes of both sides. For several fights there are numbered tabs.
 */

import { handler } from '#engine';
import { CardUtils } from '#logic/entity/CardUtils';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbFightResult } from '#netData';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { attackerName, drawHeads, targetName } from './field/names';
import { type FightRecord, playable } from './fightRecord';
import { type Deeds, deedsIn } from './fightStatistics';
import { type Fighter, isIdle } from './runtime/RTFStatic';

/**
 * Both entry points convert the raw records, put the fight to show into m_Info and turn the panel
 * on. BeforeTurnOn then fills the tabs and draws; choosing a tab replaces m_Info and draws again.
 * Each drawing derives its numbers anew from the record, and measures both sides against the same
 * maxima, so that their values stay comparable.
 */
const RESULTS = { won: '胜利', lost: '落败' };
const WON = '#ffe59e';
const LOST = '#b8c4dc';

export class MgrFightStatic extends MgrCmn<Views['PK10']> {
  override leavesOthers = true;

  m_Info: FightRecord | undefined;
  m_Arr: readonly FightRecord[] = [];
  m_MaxDmg = 0;
  m_MaxHeal = 0;

  constructor() {
    super(view('PK10'));
  }

  /** Shows one fight. */
  OpenStatic(record: pbFightResult) {
    this.m_Info = playable(record);
    this.TurnOn();
  }
  /** Shows several fights. */
  showStatisticses(records: readonly pbFightResult[]) {
    this.m_Arr = records.map((record) => playable(record));
    this.m_Info = this.m_Arr[0];
    this.TurnOn();
  }

  /**
   * False after showStatisticses got an empty list, as m_Info is then undefined, which draw
   * couldn't handle.
   */
  override CanOpen() {
    return !!this.m_Info;
  }

  override InitLay() {
    const view = this.uiView!;
    StageMgr.GetMe().SetLayCfg(view, { noShield: true });
    view.listFights.selectHandler = handler(this, this.choose);
  }

  override BeforeTurnOn() {
    const { listFights } = this.uiView!;
    listFights.array = this.m_Arr.map((_, at) => ({ labFight: at + 1 }));
    listFights.visible = this.m_Arr.length > 0;
    this.draw();
  }
  override Closed() {
    // OpenStatic leaves m_Arr alone, so without this the tabs of an earlier list would appear
    // beside a single fight.
    this.m_Arr = [];
    this.uiView!.listFights.selectedIndex = -1;
  }

  protected override taps(): Taps<'PK10'> {
    return { btnClose1: this.TurnOff };
  }

  private choose(index: number) {
    // An index without a record, such as the -1 set on closing, keeps the current fight.
    if (!this.m_Arr[index]) return;
    this.m_Info = this.m_Arr[index];
    this.draw();
  }

  private draw() {
    const view = this.uiView!;
    const record = this.m_Info!;
    const { win } = record;
    view.labMyName.text = attackerName(record);
    view.labTargetName.text = targetName(record, GetLB('fightfuben_cp').find(record.insid));
    drawHeads(view, record);
    for (const [label, hasWon] of [
      [view.resultSelf, win],
      [view.resultTar, !win],
    ] as const) {
      label.text = hasWon ? RESULTS.won : RESULTS.lost;
      label.color = hasWon ? WON : LOST;
    }
    this.drawRows(record);
  }

  private drawRows(record: FightRecord) {
    const deeds = deedsIn(record);
    const all = [...deeds.values()];
    // The 0 keeps the maximum from becoming -Infinity when there are no deeds.
    const highest = (kind: keyof Deeds) => Math.max(0, ...all.map((one) => one[kind]));
    this.m_MaxDmg = highest('dealt');
    this.m_MaxHeal = highest('healed');
    const taken = highest('taken');
    const rowsOf = (isOwn: boolean): Fighter[] => {
      // Fighters with a negative cardpos get no row, but any deeds of theirs still count towards
      // the maxima above.
      const side = record.carobjs.filter((one) => one.isplayerteam === isOwn && one.cardpos >= 0);
      // Unlike m_MaxDmg, this covers one side only. If the best own hero dealt 300 and the best
      // foe 600, own rows get a maxDmg of 300, but a maxValue of 600.
      const maxDmg = Math.max(0, ...side.map(({ tmpid }) => deeds.get(tmpid)!.dealt));
      const rows = side.map(({ cardid, cardlev, tmpid }) => {
        const { dealt, healed, taken: took } = deeds.get(tmpid)!;
        const values = [
          { type: 1, value: dealt, maxValue: this.m_MaxDmg },
          { type: 2, value: healed, maxValue: this.m_MaxHeal },
          { type: 3, value: took, maxValue: taken },
        ];
        // Foes win exactly when the player's team loses: with record.win false, isOwn false gives
        // true.
        const win = record.win === isOwn;
        return { card: CardUtils.genCard(cardid, cardlev), values, dmg: dealt, maxDmg, win };
      });
      // Hide assists that never joined. They are sorted last, so that they leave no gap.
      return rows.sort((a, b) => b.dmg - a.dmg || Number(isIdle(a)) - Number(isIdle(b)));
    };
    this.uiView!.listSelf.array = rowsOf(true);
    this.uiView!.listTarget.array = rowsOf(false);
  }
}
