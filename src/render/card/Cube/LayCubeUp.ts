/** Strengthens a cube, level by level. */

import { classOf } from '#classes';
import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import type { Results } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { levelOf } from '#logic/entity/cubes';
import { IntPair } from '#logic/tables/IntPair';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { Patience } from '../../Patience';
import { attrsOf, type CubeEntry, largeOf, nameOf, risingRows } from './entry';
import { CubeWindow, LayCubeTips } from './LayCubeTips';

const STRENGTHEN = 100527;
const IS_HIGHEST = 100528;
const LEVEL = 101841;

export class LayCubeUp extends MgrCmn<Views['mofangshengji']> {
  override leavesOthers = true;

  private entry: CubeEntry | undefined;
  private readonly patience = new Patience();

  constructor() {
    super(view('mofangshengji'));
  }

  get data(): CubeEntry | undefined {
    return this.entry;
  }
  OpenLay(entry: CubeEntry) {
    LayCubeTips.getMe().TurnOff();
    this.entry = entry;
    if (this.isOpen) this.draw();
    else this.TurnOn();
  }
  protected override results(): Results {
    return { '2.181': () => this.patience.answered() };
  }
  override CanOpen(): boolean {
    return !!this.entry && GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_Cube);
  }

  override BeforeTurnOn() {
    this.draw();
  }

  private draw() {
    const entry = this.entry!;
    const { info, orderinfo, qhinfo } = entry;
    const lay = this.uiView!;
    const level = info.lev ?? 0;
    const next = levelOf({ ...info, lev: level + 1 });
    lay.boxEquip.dataSource = { ctn: largeOf(entry) };
    const { text, color } = nameOf(entry, true);
    lay.labName.text = text;
    lay.labName.color = color;
    lay.NowLev.text = `${level}${LT(LEVEL)}`;
    lay.NextLev.text = `${level + 1}${LT(LEVEL)}`;
    lay.NextLev.visible = lay.NextImg.visible = lay.boxcost.visible = !!next;
    lay.btnUP.disabled = !next;
    lay.btnUP.label = LT(next ? STRENGTHEN : IS_HIGHEST);
    const then = next && attrsOf({ orderinfo, qhinfo: next });
    lay.listWuJiang.array = risingRows(attrsOf(entry), then);

    const [cost] = IntPair.parseToArray(qhinfo?.qhdec ?? '');
    lay.imgTip.visible = false;
    if (!next || !cost) return;
    const have = GlobalData.data.GetBag.GetItemCnt(cost.first);
    lay.imgcost.itemID = cost.first;
    lay.labcost.text = `${have}/${cost.second}`;
    lay.labcost.color = have >= cost.second ? '#151515' : '#cb192b';
    lay.imgTip.visible = have >= cost.second && level < (orderinfo?.maxLev ?? 0);
  }

  protected override taps(): Taps<'mofangshengji'> {
    return {
      boxEquip: () => LayCubeTips.getMe().OpenLay(CubeWindow.view, this.entry!),
      btnUP: this.raise,
    };
  }
  private raise() {
    if (this.patience.ask()) {
      const parm1 = Math.max(0, classOf('MgrHeroLay').getMe().currID);
      const thequerytype = QueryType.QT_Cube_Inten;
      this.send2svr('2.7', { thequerytype, parm1, parm2: this.entry!.info.oid! });
    }
  }
}
