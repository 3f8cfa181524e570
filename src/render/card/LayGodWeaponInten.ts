/** Strengthens an artifact level by level. */

import type { Takes } from '#frame/Notice';
import { itemNow } from '#logic/data/owned';
import type { EntityItem } from '#logic/entity/EntityItem';
import { artifactStep } from '#logic/entity/gearAttrs';
import type { pbXQQueryRet } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { untilAnswered } from '../RequestLock';
import { nameIn } from '../tips/itemName';
import { TipsCmn } from '../tips/TipsCmn';
import { ArtifactWork, requestWork } from './artifactWork';

export class LayGodWeaponInten extends TipsCmn<Views['xianqiqianghua'], EntityItem> {
  constructor() {
    super(view('xianqiqianghua'));
  }

  /**
   * Besides the answer to the request, changes to items trigger a redraw, since they can bring a
   * new object for the same artifact.
   */
  protected override takes(): Takes {
    return {
      '3.175': this.answered,
      equipBagRefresh: this.refresh,
      itemCmdUpdateBagItem: this.refresh,
    };
  }

  protected override taps(): Taps<'xianqiqianghua'> {
    return { btnIntens: this.strengthen };
  }

  /**
   * The button is locked before the request goes out, so that a second tap can't send another one.
   * `Draw` is handed over because it enables the button again.
   */
  private strengthen() {
    untilAnswered(this.uiView!.btnIntens, this, this.Draw);
    requestWork(ArtifactWork.strengthen, this.m_Data!);
  }
  private answered({ querytype }: pbXQQueryRet) {
    // The answer names the kind of work it belongs to. Answers to other work, such as recasting,
    // are ignored.
    if (this.isOpen && querytype === ArtifactWork.strengthen) this.Draw();
  }

  private refresh() {
    if (!this.isOpen) return;
    // Replaces the artifact by its present state, from which `Draw` reads the level. If it can't
    // be found, the last known state stays.
    this.m_Data = itemNow(this.m_Data!.i64Id) ?? this.m_Data;
    this.Draw();
  }

  override Draw() {
    const artifact = this.m_Data!;
    const { dwBaseId, param1: level } = artifact;
    const { boxItem, labLev, labLev2, imgArrow, listAttrs, listCost, btnIntens, labFull } =
      this.uiView!;
    // Without a step for the following level, `next` is undefined, which means that the artifact
    // has reached its highest level.
    const [now, next] = [artifactStep(dwBaseId, level), artifactStep(dwBaseId, level + 1)];
    boxItem.dataSource = artifact;
    nameIn(boxItem.getChildByName('name')!, artifact.baseInfo!);
    labLev.text = StrUtils.ToLev(level);
    labLev2.text = StrUtils.ToLev(level + 1);
    const attrs = now?.attr ?? [];
    listAttrs.array = attrs.map(({ type, value }) => {
      // A value of 120 that rises to 150 shows a gain of 30. A type that the next step lacks keeps
      // its value, so its gain is 0.
      const risen = next?.attr.find((one) => one.type === type)?.value ?? value;
      return { first: type, second: value, three: risen - value };
    });
    // The cost is stored with the level to be reached, not with the present one.
    listCost.array = (next?.intenCost ?? []).map(({ dwBaseId: type, dwCount: value }) => ({
      type,
      value,
    }));
    labFull.visible = !next;
    for (const part of [labLev2, imgArrow, listCost, btnIntens]) part.visible = !!next;
    btnIntens.disabled = false;
  }
}
