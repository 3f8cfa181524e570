/** Strengthens a cube level by level. */

import { classOf } from '#classes';
import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalData } from '#logic/data/GlobalData';
import type { CubeEntry } from '#logic/entity/cubeBag';
import { levelOf } from '#logic/entity/cubes';
import { IntPair } from '#logic/tables/IntPair';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';
import { attrsOf, largeOf, nameOf, risingRows } from './entry';
import { CubeWindow, LayCubeTips } from './LayCubeTips';

const STRENGTHEN = 100527;
const IS_HIGHEST = 100528;

export class LayCubeUp extends TipsCmn<Views['mofangshengji'], CubeEntry> {
  override readonly opensWith = FunctionID.FID_Cube;

  constructor() {
    super(view('mofangshengji'));
  }

  /**
   * Also called by `redrawWindows` while the window is open, to show the cube's new state after a
   * change.
   */
  OpenLay(entry: CubeEntry) {
    LayCubeTips.getMe().TurnOff();
    this.open(entry);
  }
  override Draw() {
    const entry = this.m_Data!;
    const { info, orderinfo, qhinfo } = entry;
    const lay = this.uiView!;
    const level = info.lev ?? 0;
    // Looks up the level data for a copy of the cube one level higher. No result means that the
    // cube is at its highest level, which hides the cost and disables the button.
    const next = levelOf({ ...info, lev: level + 1 });
    lay.boxEquip.dataSource = { ctn: largeOf(entry) };
    const { text, color } = nameOf(entry, true);
    lay.labName.text = text;
    lay.labName.color = color;
    lay.NowLev.text = StrUtils.ToLev(level);
    lay.NextLev.text = StrUtils.ToLev(level + 1);
    lay.NextLev.visible = lay.NextImg.visible = lay.boxcost.visible = !!next;
    lay.btnUP.disabled = !next;
    lay.btnUP.label = LT(next ? STRENGTHEN : IS_HIGHEST);
    // Combines the current order with the next level's data, so the rows show only what the level
    // adds.
    const then = next && attrsOf({ orderinfo, qhinfo: next });
    lay.listWuJiang.array = risingRows(attrsOf(entry), then);

    // The cost stands in the data of the current level, not of the next one, and only its first
    // pair is used.
    const [cost] = IntPair.parseToArray(qhinfo?.qhdec ?? '');
    // Switched off first, since the return below would otherwise leave the hint of an earlier draw
    // visible.
    lay.imgTip.visible = false;
    if (!next || !cost) return;
    const have = GlobalData.data.GetBag.GetItemCnt(cost.first);
    lay.imgcost.itemID = cost.first;
    lay.labcost.text = `${have}/${cost.second}`;
    lay.labcost.color = have >= cost.second ? '#151515' : '#cb192b';
    // Enough material is not sufficient: the level must also be below the limit of the current
    // order. With a `maxLev` of 10, a cube at level 10 shows no hint however much the player owns.
    lay.imgTip.visible = have >= cost.second && level < (orderinfo?.maxLev ?? 0);
  }

  protected override taps(): Taps<'mofangshengji'> {
    return {
      boxEquip: () => LayCubeTips.getMe().OpenLay(CubeWindow.view, this.m_Data!),
      btnUP: this.raise,
    };
  }
  private raise() {
    // A negative `currID` is sent as 0.
    const parm1 = Math.max(0, classOf('MgrHeroLay').getMe().currID);
    const parm2 = this.m_Data!.info.oid!;
    // Nothing is redrawn here. The new level appears when the changed cube arrives and
    // `redrawWindows` opens this window again with it.
    this.send2svr('2.7', { thequerytype: QueryType.QT_Cube_Inten, parm1, parm2 });
  }
}
