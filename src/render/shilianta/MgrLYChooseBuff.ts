/**
 * Preparation for a floor of the purgatory tower: the player selects one or both of its handicaps.
 * A floor won with one handicap can be repeated with both.
 */

import { handler } from '#engine';
import type { Results } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { handicapsOf } from '#logic/entity/handicaps';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Row } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { floorName } from '../runtime/towers/TowerFloor';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';
import { describe } from './handicapWords';
import { MgrLyFormation } from './MgrLyFormation';

/**
 * Lets the player pick handicaps for a floor and then start the fight, either directly or through
 * the line-up editor. `OpenLay` sets the initial choice, `choose` changes it, and `drawChosen`
 * shows it. Both ways to fight go through `prepared`, which passes the choice to the shared
 * `MgrLyFormation`, and end in `fight`, which sends the floor and the chosen indices.
 */
interface Choice {
  floor: Row<'shiliantaH_cp'>;
  isRepeated: boolean;
}

export class MgrLYChooseBuff extends TipsCmn<Views['lianyuzhita1'], Choice> {
  /** Indices of the selected handicaps. */
  private buffIDX: number[] = [];

  constructor() {
    super(view('lianyuzhita1'));
  }

  OpenLay(floor: Row<'shiliantaH_cp'>, isRepeated = false) {
    // Set before opening, so that nothing remains from the previous floor. A repeat starts with
    // both handicaps, and `choose` then refuses changes.
    this.buffIDX = isRepeated ? [0, 1] : [];
    this.open({ floor, isRepeated });
  }

  protected override results(): Results {
    return {
      '16.65': ({ dwRet }) => {
        // Zero means success; otherwise the window stays open with its choice intact.
        if (!dwRet) this.TurnOff();
      },
    };
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { hideSheildTip: true });
    StageMgr.GetMe().UnMutex(MgrLyFormation.getMe(), this);
  }

  override Draw() {
    const lay = this.uiView!;
    const { floor, isRepeated } = this.m_Data!;
    lay.TitleFloor.text = floorName(floor.floor);
    lay.labHint.text = isRepeated ? '两道难题都带上，做完这一层' : '带上至少一道难题，再进厨房';
    const { lowRwd, highRwd } = floor;
    // A repeat lists only the high rewards, while a first attempt lists both sets, joined with the
    // separator between things.
    lay.listPrivRwd.array = thingsOf(isRepeated ? highRwd : `${lowRwd}|${highRwd}`);
    // The view has places 0 and 1 only, so a floor must not have more than two handicaps.
    for (const [i, handicap] of handicapsOf(floor).entries()) {
      const { name, desc, icon } = describe(handicap);
      const place = i as 0 | 1;
      lay[`BuffName${place}`].text = `【${name}】`;
      lay[`BuffDesc${place}`].innerHTML = desc;
      lay[`Icon${place}`].skin = icon;
    }
    this.drawChosen();
  }
  private drawChosen() {
    const lay = this.uiView!;
    for (const index of [0, 1] as const) {
      const isChosen = this.buffIDX.includes(index);
      lay[`imgsel${index}`].visible = isChosen;
      lay[`SelectBox${index}`].selected = isChosen;
    }
    // Without a handicap neither button works, so an empty choice never reaches `fight`.
    lay.BtnTiaoZhan.disabled = lay.BtnBuZhen.disabled = !this.buffIDX.length;
  }

  protected override taps(): Taps<'lianyuzhita1'> {
    return {
      Box0: () => this.choose(0),
      Box1: () => this.choose(1),
      BtnBuZhen: this.arrange,
      BtnTiaoZhan: () => {
        // Reading `prepared` applies the current handicaps to the editor first, so the formation
        // is used under the right restrictions.
        this.prepared.UseOKFormation();
        this.fight();
      },
    };
  }
  private choose(index: number) {
    if (this.m_Data!.isRepeated) return;
    const others = this.buffIDX.filter((one) => one !== index);
    // Toggles the index: if filtering shortened the list, it was selected and is dropped,
    // otherwise it is added. From [1], choosing 0 gives [0, 1], and choosing 0 again gives [1].
    // Sorting keeps the order independent of the clicks.
    this.buffIDX = others.length < this.buffIDX.length ? others : [...others, index].sort();
    this.drawChosen();
  }

  /** The line-up editor with the restrictions of the selected handicaps. */
  private get prepared(): MgrLyFormation {
    const formation = MgrLyFormation.getMe();
    // Runs at each read of the getter, because the editor is a shared instance that may still hold
    // the handicaps of an earlier choice.
    formation.setBuff(this.m_Data!.floor, this.buffIDX);
    return formation;
  }
  private arrange() {
    const { prepared } = this;
    // Passed to the editor as its callback: it closes the editor before the fight is requested.
    const fight = () => {
      prepared.TurnOff();
      this.fight();
    };
    prepared.OpenFor(handler(null, fight));
  }
  private fight() {
    GlobalRef.m_TowerLianYu.fight(this.m_Data!.floor.floor, this.buffIDX);
  }
}
